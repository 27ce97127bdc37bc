/** Secrets of this installation. "None stored" answers null; "cannot be read" rejects. */
export interface SecureStorePort {
  /** Opens the store ahead of its first use, where that takes time. */
  prepare(): void;
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}
