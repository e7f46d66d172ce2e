/*
 * Renders the transaction of an application fee as a status line with an icon and a list of facts
 * below it. The parent hands in the transaction, and both parts read that one signal input, so a
 * newly bound transaction updates them together. Nothing is fetched or changed here.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { Transaction } from '@app/features/accounting/transaction/api/transaction';
import { TransactionStatusComponent } from '@app/features/accounting/transaction/shared/transaction-status.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';

/** What has become of the fee. */
@Component({
  selector: 'application-view-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, TransactionStatusComponent],
  template: `
    <transaction-status isIcon [meta]="transaction().meta" [status]="transaction().status" />
    <facts [facts]="facts()" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      justify-items: start;
    }

    facts {
      width: 100%;
    }
  `,
})
export class ApplicationViewFeeComponent {
  readonly transaction = input.required<Transaction>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  /**
   * Recomputes when the transaction input changes, since that is the signal it reads. A
   * transaction without a client leaves the contact's value undefined instead of throwing. Total
   * and paid are both formatted in the transaction's own currency, so the two rows can be
   * compared.
   */
  protected readonly facts = computed((): Fact[] => {
    const { amount, client, created_at, currency, paid } = this.transaction();
    return [
      { label: $localize`Date`, value: this.dateFormatService.format(created_at, 'date'), test: 'item-date' },
      { label: $localize`Contact`, value: client?.name },
      { label: $localize`Total`, value: this.currencyService.getAmount(amount, currency), isStrong: true, test: 'application-fee-amount' },
      { label: $localize`Paid`, value: this.currencyService.getAmount(paid, currency) },
    ];
  });
}
