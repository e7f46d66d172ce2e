import { inject } from '@angular/core';
import { StorageSerializer } from './storage-serializer';

export enum StorageType {
  LocalStorage = 'localStorage',
  SessionStorage = 'sessionStorage',
}

/** A key-value store over one of the browser's storages. A full or forbidden storage rejects the promise. */
export abstract class BrowserStorage {
  readonly isSupported = true;

  private readonly serializer = inject(StorageSerializer);

  protected constructor(private readonly type: StorageType) {}

  async set(key: string, value: unknown): Promise<true> {
    window[this.type].setItem(key, this.serializer.serialize(value));
    return true;
  }

  async get<Value>(key: string): Promise<Value | null> {
    return this.serializer.deserialize<Value>(window[this.type].getItem(key));
  }

  async remove(key: string): Promise<true> {
    window[this.type].removeItem(key);
    return true;
  }
}
