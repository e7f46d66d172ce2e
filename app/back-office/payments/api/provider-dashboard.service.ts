/*
 * Builds addresses in the payment provider's dashboard and a menu action that opens one. Callers
 * first make the address for their kind of record, then pass it to the action.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { ExternalHrefActionService } from '@app/ui/display/external-link/external-href-action.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';

/** The payment provider's own pages: each address names one record. */
@Injectable({ providedIn: 'root' })
export class ProviderDashboardService {
  private readonly address = inject(AppConfigService).paymentsDashboardUrl ?? '';
  private readonly externalHrefActionService = inject(ExternalHrefActionService);

  readonly payment = (token: string) => `${this.address}/payments/${token}`;
  readonly dispute = (id: string) => `${this.address}/disputes/${id}`;
  readonly transfer = (id: string) => `${this.address}/connect/transfers/${id}`;
  readonly payout = (id: string) => `${this.address}/payouts/${id}`;
  /**
   * Accounts are found by a search for the email. Only the email is encoded here: a plus sign
   * becomes %2B, while the suffix is already encoded and would be garbled by a second pass.
   */
  readonly account = (email: string) => `${this.address}/search?query=${encodeURIComponent(email)}%20is%3Aaccount`;

  /** For the menu of a row. */
  view(href: string): Action {
    return {
      label: $localize`View on Stripe`,
      icon: 'ri-external-link-line',
      type: 'provider',
      // Opened only when the action is run, not when the menu is built.
      run: () => this.externalHrefActionService.open(href),
    };
  }
}
