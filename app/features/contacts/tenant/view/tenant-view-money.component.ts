import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { ContactStatistics } from '../../contact/api/user-client';

/** What a tenant owes, and what is held for them. */
@Component({
  selector: 'tenant-view-money',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe],
  template: `
    <dl>
      @for (figure of figures(); track figure.test) {
        <dt>{{ figure.label }}</dt>
        <dd [attr.data-test]="figure.test">{{ figure.amount.total | currencyFormat: figure.amount.currency }}</dd>
      }
    </dl>
  `,
  styles: `
    dl {
      display: grid;
      grid-template-columns: 1fr auto;
      gap: var(--space-2) var(--space-3);
      margin: var(--space-4) 0 0;
      padding: var(--space-3) var(--space-4);
      border-radius: var(--radius);
      background: var(--page);
    }

    dt {
      color: var(--muted);
      font-weight: 400;
    }

    dd {
      margin: 0;
      color: var(--ink);
      font-weight: 600;
      text-align: end;
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class TenantViewMoneyComponent {
  readonly statistics = input.required<ContactStatistics>();

  protected readonly figures = computed(() => {
    const { transactions_outstanding, transactions_deposits, transactions_credits } = this.statistics();
    return [
      { test: 'outstanding', label: $localize`Outstanding`, amount: transactions_outstanding },
      { test: 'deposits', label: $localize`Deposits`, amount: transactions_deposits },
      { test: 'credits', label: $localize`Credits`, amount: transactions_credits },
    ];
  });
}
