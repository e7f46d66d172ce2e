/*
 * Reads and changes the settings of the payout account at one address. Both methods give the
 * settings as the API returns them, so after an update the caller can use the answer without
 * reading again.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutNotice } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';
import type { ConnectAccountSettings } from './connect-account-settings';
import type { FeeSettings } from './payment-fee';

@Injectable({ providedIn: 'root' })
export class StripeConnectAccountSettingsApi {
  static readonly SETTINGS = '/payments/stripe_connect/settings';

  private readonly apiService = inject(ApiService);

  getSettings(): Promise<ConnectAccountSettings> {
    return firstValueFrom(this.apiService.get(StripeConnectAccountSettingsApi.SETTINGS, { context: withoutNotice() }));
  }

  /**
   * Takes just the two choices of who bears the fees. Either can be sent alone: `{ ach_responsible
   * }` leaves `charge_responsible` out of the request.
   */
  update(fees: Partial<Pick<FeeSettings, 'charge_responsible' | 'ach_responsible'>>): Promise<ConnectAccountSettings> {
    return firstValueFrom(this.apiService.patch(StripeConnectAccountSettingsApi.SETTINGS, fees));
  }
}
