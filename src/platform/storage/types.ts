/** Texts by key, stored on the device. Every call may reject: the disk can be full or the store locked. */
export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}
