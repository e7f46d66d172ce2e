/*
 * Loads and saves the settings for bounced bank payments at one endpoint, turning each request
 * into a promise.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutNotice } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';
import type { NsfSettings } from './nsf-settings';

@Injectable({ providedIn: 'root' })
export class NsfSettingsApi {
  static readonly SETTINGS = '/payments/nsf_settings';

  private readonly apiService = inject(ApiService);

  getSettings(): Promise<NsfSettings> {
    return firstValueFrom(this.apiService.get(NsfSettingsApi.SETTINGS, { context: withoutNotice() }));
  }

  /**
   * Takes just the fields to change; the promise carries the settings that the host answers with.
   */
  update(settings: Partial<NsfSettings>): Promise<NsfSettings> {
    return firstValueFrom(this.apiService.put(NsfSettingsApi.SETTINGS, settings));
  }
}
