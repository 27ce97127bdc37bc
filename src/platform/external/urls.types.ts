export interface Urls {
  /** Hands an address to the system, which opens a browser, a store or this app. */
  open(url: string): Promise<void>;
  /** The address that started the app, if one did. */
  launchUrl(): Promise<string | null>;
  onOpened(listener: (url: string) => void): () => void;
}
