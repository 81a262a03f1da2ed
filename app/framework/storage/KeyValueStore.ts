import AsyncStorage from '@react-native-async-storage/async-storage';

interface StoredRecord {
  value?: unknown;
  /** Milliseconds since 1970; without it the record lives until it is removed. */
  expiresAt?: number;
}

const PREFIX = 'record/';
const addressOf = (key: string, id?: string): string =>
  PREFIX +
  [key, id]
    .filter((part) => part !== undefined)
    .map(encodeURIComponent)
    .join('/');

/** Small records that outlive the app's run. Reads never fail, writes are not waited for. */
export class KeyValueStore {
  private static instance: KeyValueStore | undefined;

  /** What was read or written, as text, so that nobody can change a stored record by accident. */
  private readonly cache = new Map<string, string | null>();
  private lastWrite: Promise<unknown> = Promise.resolve();

  static getInstance(): KeyValueStore {
    KeyValueStore.instance ??= new KeyValueStore();
    return KeyValueStore.instance;
  }

  setValue(key: string, data: unknown): void {
    this.store(addressOf(key), { value: data });
  }

  getValue<T>(key: string): Promise<T | null> {
    return this.load<T>(addressOf(key));
  }

  /** `expires` is a time span in milliseconds. */
  saveKeyId(key: string, id: string, data: unknown, expires?: number): void {
    this.store(addressOf(key, id), {
      value: data,
      expiresAt: expires === undefined ? undefined : Date.now() + expires,
    });
  }

  loadDataKeyId<T>(key: string, id: string): Promise<T | null> {
    return this.load<T>(addressOf(key, id));
  }

  remove(key: string): void {
    this.removeRecord(addressOf(key));
  }

  cleanAll(): void {
    this.cache.clear();
    this.write(async () => {
      const keys = await AsyncStorage.getAllKeys();
      await AsyncStorage.multiRemove(keys.filter((key) => key.startsWith(PREFIX)));
    });
  }

  private store(address: string, record: StoredRecord): void {
    const text = JSON.stringify(record);
    this.cache.set(address, text);
    this.write(() => AsyncStorage.setItem(address, text));
  }

  private removeRecord(address: string): void {
    this.cache.set(address, null);
    this.write(() => AsyncStorage.removeItem(address));
  }

  private write(change: () => Promise<unknown>): void {
    this.lastWrite = this.lastWrite
      .then(change)
      .catch((error: unknown) => Logger.info('The key-value store could not be written.', error));
  }

  private async load<T>(address: string): Promise<T | null> {
    try {
      const record = JSON.parse((await this.loadText(address)) ?? '{}') as StoredRecord;
      if (record.expiresAt === undefined || record.expiresAt > Date.now()) return (record.value as T) ?? null;
      this.removeRecord(address);
    } catch (error) {
      Logger.info('The key-value store could not be read.', error);
    }
    return null;
  }

  private async loadText(address: string): Promise<string | null> {
    const known = this.cache.get(address);
    if (known !== undefined) return known;
    await this.lastWrite;
    const text = await AsyncStorage.getItem(address);
    // The record may have been written in the meantime.
    if (!this.cache.has(address)) this.cache.set(address, text);
    return this.cache.get(address) ?? null;
  }
}
