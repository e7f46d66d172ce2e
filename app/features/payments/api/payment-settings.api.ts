/*
 * Saves which payment methods are blocked for one contact, as a single PUT to the API host.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { BlockedPayments } from './blocked-payment-method.helper';

/** With what a single contact may pay online. */
@Injectable({ providedIn: 'root' })
export class PaymentSettingsApi {
  private readonly apiService = inject(ApiService);

  update(contactId: number, settings: { blocked_payments: BlockedPayments }): Promise<unknown> {
    // `firstValueFrom` subscribes at once, so the caller gets a promise that rejects if the
    // request fails.
    return firstValueFrom(this.apiService.put(`/landlord/contacts/${contactId}/payment_settings`, settings));
  }
}
