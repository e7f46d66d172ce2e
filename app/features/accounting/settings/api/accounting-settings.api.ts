/*
 * Saves accounting settings by PATCH and passes the answer on to the user state. Both public
 * methods wrap their input under the key accounting and go through send, so the state is brought
 * up to date in one place.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { AccountingSettings, UserSettings } from '@app/core/user/user';
import { UserStateService } from '@app/core/user/user-state.service';
import type { BlockedByRole, BlockedPaymentGroup } from '@app/features/payments/api/blocked-payment-method.helper';
import { firstValueFrom } from 'rxjs';

/** Defaults of the account owner, by which invoices are posted and new leases begin. */
@Injectable({ providedIn: 'root' })
export class AccountingSettingsApi {
  static readonly UPDATE = '/landlord/settings/accounting';

  private readonly apiService = inject(ApiService);
  private readonly userStateService = inject(UserStateService);

  update(accounting: Partial<AccountingSettings>, context?: HttpContext): Promise<AccountingSettings | undefined> {
    return this.send({ accounting }, context);
  }

  /** What is left out stays as it is. */
  block(blocked_payments: BlockedByRole, group: BlockedPaymentGroup): Promise<AccountingSettings | undefined> {
    return this.send({ accounting: { blocked_payments }, group });
  }

  /**
   * The answer is typed as the user's whole settings, of which the caller gets the accounting
   * part, possibly undefined.
   */
  private async send(body: object, context?: HttpContext): Promise<AccountingSettings | undefined> {
    const settings = await firstValueFrom(this.apiService.patch<UserSettings>(AccountingSettingsApi.UPDATE, body, { context }));
    // Reached just when the request succeeds; a failed one rejects the promise before this and
    // leaves the state untouched.
    this.userStateService.takeSettings(settings);
    return settings.accounting;
  }
}
