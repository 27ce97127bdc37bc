/** What the backend pushes: fields of texts, never a ready notification. */
export type PushMessage = Record<string, string>;

export interface Push {
  subscribe(topics: string[]): Promise<void>;
  onForegroundMessage(listener: (message: PushMessage) => void): () => void;
  /** Registered once by the entry point: the process may have been started for the message alone. */
  handleInBackground(handler: (message: PushMessage) => Promise<void>): void;
}
