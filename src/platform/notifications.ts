import * as Service from 'expo-notifications';
import { currentAppState } from './appState';

export interface PressedNotification {
  id: string;
  data: Record<string, unknown>;
}

export interface Notifications {
  onPressedInForeground(listener: (pressed: PressedNotification) => void): () => void;
  onPressedInBackground(listener: (pressed: PressedNotification) => void): () => void;
  /** The notification whose press started the app, if one did. */
  launchedBy(): Promise<PressedNotification | null>;
  /** Takes a notification off the tray. */
  cancel(id: string): Promise<void>;
}

const read = ({ notification }: Service.NotificationResponse): PressedNotification => ({
  id: notification.request.identifier,
  data: notification.request.content.data ?? {},
});

const onPressed = (isWanted: () => boolean) => (listener: (pressed: PressedNotification) => void) => {
  const subscription = Service.addNotificationResponseReceivedListener((response) => {
    const isPress = response.actionIdentifier === Service.DEFAULT_ACTION_IDENTIFIER;
    if (isPress && isWanted()) listener(read(response));
  });
  return () => subscription.remove();
};

export const notifications: Notifications = {
  onPressedInForeground: onPressed(() => currentAppState() === 'active'),
  onPressedInBackground: onPressed(() => currentAppState() !== 'active'),
  launchedBy: async () => {
    const response = Service.getLastNotificationResponse();
    return response && read(response);
  },
  cancel: (id) => Service.dismissNotificationAsync(id),
};
