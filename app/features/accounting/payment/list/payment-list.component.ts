import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FiltersOf } from '@app/core/http/api-record';
import { ObjectHelper } from '@app/core/model/object.helper';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { reconciliationTarget } from '@app/features/reconciliation/api/reconciliation-target';
import { ReconciliationBankSelectComponent } from '@app/features/reconciliation/pickers/reconciliation-bank-select.component';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { filter, map } from 'rxjs';
import { AccountingHeaderPageNavComponent } from '../../shared/accounting-header-page-nav.component';
import { AccountingTabsComponent } from '../../shared/accounting-tabs.component';
import { type Payment, type PaymentRecord, type PaymentSort } from '../../transaction/api/payment';
import { PaymentApi } from '../../transaction/api/payment.api';
import { TransactionEvent } from '../../transaction/api/transaction-event';
import { TransactionListActionComponent } from '../../transaction/list/transaction-list-action.component';
import { TransactionAccountSelectComponent } from '../../transaction/shared/transaction-account-select.component';
import { paymentListFilter, reconciledPaymentListFilter } from './payment-list.filter';
import { type PaymentTab, PaymentTabHelper, paymentTabs } from './payment-tab';
import { paymentTable } from './payment-table';
import { PaymentWidgetStatsListComponent } from './payment-widget-stats-list.component';

/** All money that has come in, gone out or gone back, whatever it was for. */
@Component({
  selector: 'payment-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountingHeaderPageNavComponent,
    AccountingTabsComponent,
    FilterLimitDirective,
    ListPageModule,
    PaymentWidgetStatsListComponent,
    PropertyFilterElementComponent,
    ReconciliationBankSelectComponent,
    TransactionAccountSelectComponent,
    TransactionListActionComponent,
    UserClientSelectComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './payment-list.component.html',
})
export class PaymentListComponent {
  private readonly paymentApi = inject(PaymentApi);

  protected readonly tabs = paymentTabs;
  protected readonly texts = {
    icon: 'ri-money-dollar-circle-line',
    empty: $localize`No payments`,
    description: $localize`There are no payments on this page`,
    next: $localize`Record a payment at its invoice, or write both at once.`,
    failed: $localize`The payments could not be loaded`,
  };
  protected readonly list = new ListPage<Payment, PaymentRecord>({
    filter: inject(NavigationService).isOpen(reconciliationTarget) ? reconciledPaymentListFilter : paymentListFilter,
    follows: TransactionEvent.Changed,
    take: 20,
    right: { section: PermissionSection.Accounting, action: PermissionAction.View },
    load: ({ filter: asked, sort = '-date', custom }) =>
      this.paymentApi.getList({
        filter: { ...asked, with_child_accounts: true },
        // Rows that are equal otherwise keep their order from page to page.
        sort: [sort, '-id'].flat() as PaymentSort[],
        custom,
        include: [
          ...(['rules', 'client', 'transaction', 'transaction.account', 'transaction.client', 'transaction.clients'] as const),
          ...(['transaction.meta', 'transaction.property', 'transaction.unit'] as const),
        ],
      }),
    table: paymentTable(),
  });

  private readonly value = controlValueSignal(() => this.list.form);
  protected readonly tab = computed(() => PaymentTabHelper.getTabByCategories(this.filter().category));
  private readonly filter = computed(() => {
    const { sort: _sort, ...value } = this.value();
    return ObjectHelper.getObjectWithoutNulls(value) as FiltersOf<PaymentRecord>;
  });
  /** Anew with every answer of the list, which may follow a change. The tabs are the figures' own parts. */
  protected readonly statisticFilters = toSignal(
    toObservable(this.list.isLoading).pipe(
      filter((isLoading) => !isLoading),
      map(() => {
        const { category: _tab, ...others } = this.filter();
        return { ...others, with_child_accounts: true };
      }),
    ),
  );

  protected show(tab: PaymentTab): void {
    this.list.form.patchValue({ category: PaymentTabHelper.getCategoriesByTab(tab) ?? null });
  }
}
