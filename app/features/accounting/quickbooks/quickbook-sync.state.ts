import { Injectable, signal } from '@angular/core';
import { QUICKBOOK_SYNC } from '@app/core/auth/session-keys';

interface SyncData {
  new_connection?: boolean;
}

/** Marks a company that has just been connected, until its first synchronisation. It outlives a reload. */
@Injectable({ providedIn: 'root' })
export class QuickbookSyncState {
  private readonly data = signal<SyncData>({});

  initData(): void {
    this.data.set(JSON.parse(localStorage.getItem(QUICKBOOK_SYNC) ?? '{}'));
  }

  setData(new_connection: boolean): void {
    localStorage.setItem(QUICKBOOK_SYNC, JSON.stringify({ new_connection }));
    this.data.set({ new_connection });
  }

  clearSync(): void {
    localStorage.removeItem(QUICKBOOK_SYNC);
    this.data.set({});
  }

  readonly newConnection = () => !!this.data().new_connection;
}
