import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';

/**
 * Holds the user on a screen: back key, pop and swipe ask `onAttempt` instead, which may call `leave` to go after
 * all. A reset of the whole app always passes.
 */
export function useLeaveGuard(isHolding: boolean, onAttempt: (leave: () => void) => void) {
  const navigation = useNavigation();
  usePreventRemove(isHolding, ({ data }: { data: { action: NavigationAction } }) => {
    const leave = () => navigation.dispatch(data.action);
    if (data.action.type === 'RESET') leave();
    else onAttempt(leave);
  });
}
