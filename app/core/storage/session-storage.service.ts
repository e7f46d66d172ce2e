/*
 * Binds the shared key-value store to sessionStorage, separate from what localStorage holds.
 */
import { Injectable } from '@angular/core';
import { BrowserStorage, StorageType } from './browser-storage';

@Injectable({ providedIn: 'root' })
export class SessionStorageService extends BrowserStorage {
  constructor() {
    super(StorageType.SessionStorage);
  }
}
