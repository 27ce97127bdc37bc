/** The device's persistent texts under text keys. A missing key reads as null; any other failure rejects. */
export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  /** Stores all of them, or none when that fails. */
  setAll(entries: readonly (readonly [key: string, value: string])[]): Promise<void>;
  remove(key: string): Promise<void>;
  clear(): Promise<void>;
}
