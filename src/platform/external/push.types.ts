/** What the backend pushes: strings, never a ready-made notification. */
export type PushMessage = Record<string, string>;

export interface Push {
  subscribe(topics: string[]): Promise<void>;
  onForegroundMessage(listener: (message: PushMessage) => void): () => void;
  /** Register it once, in the entry point: the process may have been started for the message alone. */
  handleInBackground(handler: (message: PushMessage) => Promise<void>): void;
}
