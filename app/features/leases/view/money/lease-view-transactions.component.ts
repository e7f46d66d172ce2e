/*
 * Loads the money side of a lease and hands it to the sections for recurring invoices, deposits,
 * utilities and extra fees. Until there is a record, the page object goes to record-share instead,
 * so the sections never have to deal with missing transactions. Utilities and fees come from the
 * lease input and not from the request, yet they wait for it too.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import type { Lease } from '../../api/lease';
import { LeaseApi } from '../../api/lease.api';
import { LeaseViewExtraFeeComponent } from '../../shared/view/lease-view-extra-fee.component';
import { LeaseViewUtilityComponent } from '../../shared/view/lease-view-utility.component';
import { LeaseViewDepositComponent } from './lease-view-deposit.component';
import { LeaseViewRecurringTransactionComponent } from './lease-view-recurring-transaction.component';

/** What a lease costs its tenants. */
@Component({
  selector: 'lease-view-transactions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LeaseViewDepositComponent,
    LeaseViewExtraFeeComponent,
    LeaseViewRecurringTransactionComponent,
    LeaseViewUtilityComponent,
    RecordShareComponent,
  ],
  template: `
    @if (page.record(); as transactions) {
      <div class="view-sections">
        <lease-view-recurring-transaction [lease]="lease()" [transactions]="transactions" />
        <lease-view-deposit [deposits]="transactions.deposits" [lease]="lease()" />
        <lease-view-utility [utilities]="lease().options_utilities_payers" />
        <lease-view-extra-fee [currency]="currency()" [lease]="lease()" />
      </div>
    } @else {
      <record-share [page]="page" />
    }
  `,
})
export class LeaseViewTransactionsComponent {
  readonly lease = input.required<Lease>();

  private readonly leaseApi = inject(LeaseApi);
  /**
   * Taken from the route and not from the lease input, which can't be read while the class is
   * still being constructed.
   */
  private readonly leaseId = routeParamSignal<string>('lease_id');
  protected readonly page = new RecordPage({ load: () => this.leaseApi.getTransactions(this.leaseId()) });
  /** The property knows it, and may be hidden. */
  protected readonly currency = computed(() => {
    const { rent, deposits = [], additional = [] } = this.page.record() ?? {};
    return this.lease().property?.currency ?? [rent, ...deposits, ...additional].find((charge) => charge)?.currency;
  });
}
