import { AppState, type AppStateStatus } from 'react-native';

type ForegroundState = 'active' | 'inactive' | 'background';

const foregroundState = (status: AppStateStatus): ForegroundState =>
  status === 'active' || status === 'inactive' ? status : 'background';

export const currentAppState = (): ForegroundState => foregroundState(AppState.currentState);

export function onAppStateChange(listener: (state: ForegroundState) => void): () => void {
  const subscription = AppState.addEventListener('change', (status) => listener(foregroundState(status)));
  return () => subscription.remove();
}
