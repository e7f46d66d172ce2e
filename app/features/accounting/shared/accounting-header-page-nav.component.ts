/*
 * Shows the given title together with links to the other lists of accounting. The pages are the
 * same wherever it is used; just the title differs.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { reconciliationTarget } from '@app/features/reconciliation/api/reconciliation-target';
import { HeaderPageNavComponent } from '@app/shell/sidebar/header-page-nav.component';
import { RecurringRoute } from '../recurring/api/recurring-route';
import { ManagementFeeRoute, PaymentRoute, TransactionRoute } from '../transaction/api/transaction-route';

/** The title of a list of the books: `<accounting-header-page-nav listHeading title="Payments" />`. */
@Component({
  selector: 'accounting-header-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavComponent],
  template: '<header-page-nav [pages]="pages" [title]="title()" />',
})
export class AccountingHeaderPageNavComponent {
  /**
   * Must be translated by the caller, as it is passed on unchanged.
   */
  readonly title = input.required<string>();

  /**
   * The order here is the order handed to the navigation. The const keeps isForPM as the literal
   * true, where it would otherwise widen to boolean. The last entry takes its fields from the
   * shared target, spread after the label.
   */
  protected readonly pages = [
    { label: $localize`Transactions`, route: TransactionRoute.List },
    { label: $localize`Payments`, route: PaymentRoute.List },
    { label: $localize`Balances`, route: '/balances' },
    { label: $localize`Recurring`, route: RecurringRoute.List },
    { label: $localize`Management tools`, route: ManagementFeeRoute.List, isForPM: true as const },
    { label: $localize`Reconciliation`, ...reconciliationTarget },
  ];
}
