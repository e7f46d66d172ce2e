/*
 * Maps the connection, its settings and its synchronisation to requests, where the HTTP method
 * tells starting from ending: a post to the sync address begins a run, a delete there cancels it.
 * Reading gives an observable, while the changes give promises. firstValueFrom subscribes at once,
 * so that a change is sent even when the caller doesn't wait for it, and a failed request rejects
 * the promise.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Quickbook, QuickbookSettings } from './quickbook';

export class QuickbookApiConfig {
  static readonly MAIN = '/landlord/quickbooks';
  static readonly SETTINGS = '/landlord/quickbooks/settings';
  static readonly SYNC = '/landlord/quickbooks/sync';
  static readonly REAL_TIME = '/landlord/quickbooks/sync/real_time';
}

/** The books of the account at QuickBooks Online, which the API host alone talks to. */
@Injectable({ providedIn: 'root' })
export class QuickbookApi {
  private readonly apiService = inject(ApiService);

  /** On the way back from there, the parameters connect the company. */
  getQuickbook(params: object = {}): Observable<Quickbook> {
    return this.apiService.get(QuickbookApiConfig.MAIN, { params });
  }

  deactivate(): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(QuickbookApiConfig.MAIN));
  }

  updateSettings(settings: Partial<QuickbookSettings>): Promise<Quickbook> {
    return firstValueFrom(this.apiService.put<Quickbook>(QuickbookApiConfig.SETTINGS, settings));
  }

  /**
   * The flag is in the body even when the caller leaves it out, then as false.
   */
  sync(real_time_mode = false): Promise<unknown> {
    return firstValueFrom(this.apiService.post(QuickbookApiConfig.SYNC, { real_time_mode }));
  }

  cancelSync(): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(QuickbookApiConfig.SYNC));
  }

  /**
   * Only flips the real time switch. The settings form calls sync as well, after this.
   */
  setRealTime(): Promise<unknown> {
    return firstValueFrom(this.apiService.post(QuickbookApiConfig.REAL_TIME));
  }

  deleteRealTime(): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(QuickbookApiConfig.REAL_TIME));
  }
}
