import { notifications } from '@/platform/outside/notifications';
import { reminderChannel } from './decideNotifications';

/** What the user can be told of, by the names of the stored preferences. */
export const notificationKinds = [
  {
    id: 'dailyLearning',
    title: 'notifications.dailyLearning',
    description: 'notifications.dailyLearningDescription',
  },
  {
    id: 'streakProtection',
    title: 'notifications.streakProtection',
    description: 'notifications.streakProtectionDescription',
  },
  { id: 'events', title: 'notifications.events', description: 'notifications.eventsDescription' },
] as const;

/** Shows the system's question, unless the user has answered it for good. */
export const askToNotify = () => notifications.askPermission(reminderChannel());
