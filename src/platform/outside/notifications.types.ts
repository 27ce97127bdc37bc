export interface PressedNotification {
  id: string;
  data: Record<string, unknown>;
}

/** A kind of notification that the user can silence in the phone's settings. */
export interface NotificationChannel {
  id: string;
  name: string;
}

export interface LocalNotification {
  /** A notification takes the place of an earlier one with the same id. */
  id: string;
  title: string;
  body: string;
  data: Record<string, string>;
  /** Lies in the tray without asking for attention. */
  isCasual?: boolean;
}

export interface Notifications {
  isPermitted(): Promise<boolean>;
  /** Android shows the question only where a channel exists already. What the user answers, `isPermitted` tells. */
  askPermission(channel: NotificationChannel): Promise<void>;
  /** Where the user can permit what they refused before. */
  openSystemSettings(): Promise<void>;
  /** Must be there before the first notification of its kind; doing it again changes nothing. */
  prepareChannel(channel: NotificationChannel): Promise<void>;
  show(notification: LocalNotification, channel: NotificationChannel): Promise<void>;
  onPressedInForeground(listener: (pressed: PressedNotification) => void): () => void;
  onPressedInBackground(listener: (pressed: PressedNotification) => void): () => void;
  /** The notification whose press started the app, if one did. */
  launchedBy(): Promise<PressedNotification | null>;
  /** Takes a notification off the tray. */
  cancel(id: string): Promise<void>;
}
