/*
 * Gives the columns for a table of payout reversals, so that the lists showing them look alike.
 * The caller chooses how the first column behaves in a card and adds its own actions.
 */
import { inject } from '@angular/core';
import { paymentPayoutEStatus } from '@app/features/payments/api/payment-payout-labels';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { type Column, drawnBy } from '@app/ui/patterns/table/column';
import { ProviderDashboardService } from '../../payments/api/provider-dashboard.service';
import { ProviderLinkComponent } from '../../payments/shared/provider-link.component';
import type { PayoutReversal } from '../api/dispute';
import { reversalBalanceEStatus } from '../api/dispute-labels';
import { ChargedPaymentsComponent } from '../shared/charged-payments.component';

/**
 * The columns never read an id, so rows without one can be shown too.
 */
type Shown = Omit<PayoutReversal, 'id'>;

/** Of money that a bank shall give back. For a component's field. */
export function reversalColumns(card: 'line' | 'title'): readonly Column<Shown>[] {
  const dashboard = inject(ProviderDashboardService);
  // In the first column, a reversal the gateway has no id for reads as not begun and gets no link,
  // since the empty id itself is passed on as href.
  return [
    {
      title: $localize`Reversal`,
      cell: drawnBy(ProviderLinkComponent, ({ gateway_reversal_id: id }: Shown) => ({
        text: id ?? $localize`Not begun`,
        href: id && dashboard.payout(id),
      })),
      card,
    },
    { title: $localize`Date`, day: ({ created_at }) => created_at },
    { title: $localize`Status`, status: ({ status }) => status, options: paymentPayoutEStatus, tooltip: ({ message }) => message },
    {
      title: $localize`Balance`,
      // A failed reversal brings no money back, so its balance is left blank even when
      // balance_status holds a value.
      status: ({ balance_status, status }) => (status === PaymentPayoutStatus.Failed ? null : balance_status),
      options: reversalBalanceEStatus,
    },
    { title: $localize`Amount`, amount: ({ amount, currency }) => ({ amount, currency }) },
    {
      title: $localize`Reattempts`,
      cell: drawnBy(ChargedPaymentsComponent, ({ reattempts }: Shown) =>
        reattempts.length ? { name: $localize`Reattempts`, payments: reattempts } : null,
      ),
      // Meant for a reversal without reattempts, for which the cell gives null.
      none: () => $localize`N/A`,
      width: '110px',
    },
  ];
}
