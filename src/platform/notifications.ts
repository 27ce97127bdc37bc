import * as Service from 'expo-notifications';
import { currentAppState } from './appState';
import type { Notifications, PressedNotification } from './ports';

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
