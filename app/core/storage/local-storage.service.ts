import { Injectable } from '@angular/core';
import { BrowserStorage, StorageType } from './browser-storage';

/** Inside the phone apps the shell's own storage takes its place, since a web view may drop what it keeps. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (window.isApp && window.mobile?.storage) || new LocalStorageService(),
})
export class LocalStorageService extends BrowserStorage {
  constructor() {
    super(StorageType.LocalStorage);
  }
}
