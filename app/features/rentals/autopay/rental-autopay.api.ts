import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { AnalyticsCategory, AnalyticsEvent } from '@app/core/tracking/analytics-event';
import { firstValueFrom } from 'rxjs';
import type { Autopay, AutopayTerms } from '../api/autopay';

type Id = number | string;

export class RentalAutopayApiConfig {
  static readonly ENDPOINT = '/tenant/autopays';
  static readonly ITEM = (id: Id) => `/tenant/autopays/${id}`;
  static readonly DISABLE = (id: Id) => `/tenant/autopays/${id}/disable`;
}

@Injectable({ providedIn: 'root' })
export class RentalAutopayApi {
  private readonly apiService = inject(ApiService);

  async enable(autopay: AutopayTerms & { recurring_id: number }): Promise<Autopay> {
    const saved = await firstValueFrom(this.apiService.post<Autopay>(RentalAutopayApiConfig.ENDPOINT, autopay));
    this.sentEnableAnalytics();
    return saved;
  }

  /** Also turns one on again. `is_enabled` is what the page has shown. */
  async update(autopay: Autopay): Promise<Autopay> {
    const saved = await firstValueFrom(this.apiService.put<Autopay>(RentalAutopayApiConfig.ITEM(autopay.id), autopay));
    if (!autopay.is_enabled) this.sentEnableAnalytics();
    return saved;
  }

  disable({ id }: Pick<Autopay, 'id'>): Promise<Autopay> {
    return firstValueFrom(this.apiService.post<Autopay>(RentalAutopayApiConfig.DISABLE(id), {}));
  }

  /** Of the phone apps. */
  private sentEnableAnalytics(): void {
    window.mobile?.firebaseAnalytics.event(AnalyticsCategory.Default, { eventName: AnalyticsEvent.TTAutopaySetUp });
  }
}
