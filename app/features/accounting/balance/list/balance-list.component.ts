/*
 * Shows the balances as a paged table, with tabs for the periods and figures for the totals. The
 * filter form of the list holds the state: a tab only writes dates into it, the list loads through
 * OutstandingBalanceApi, and the active period and the totals are computed from its value and
 * meta. Nothing is stored twice, so tabs, address and request can't name different periods. From a
 * row, links lead on to its invoices and to the screen that applies held money.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { canGetNotice } from '@app/features/leases/api/notice';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { type ListFigure, ListFiguresComponent } from '@app/ui/patterns/list/list-figures.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { AccountingHeaderPageNavComponent } from '../../shared/accounting-header-page-nav.component';
import { AccountingTabsComponent } from '../../shared/accounting-tabs.component';
import { DepositRoute, TransactionRoute } from '../../transaction/api/transaction-route';
import { TransactionFilterStatus } from '../../transaction/api/transaction-status';
import { TransactionCategory } from '../../transaction/api/transaction-terms';
import { BalancePeriod, BalancePeriodHelper, balancePeriods } from '../api/balance-period';
import type { OutstandingBalance, OutstandingBalanceRecord } from '../api/outstanding-balance';
import { OutstandingBalanceApi, OutstandingBalanceQuery } from '../api/outstanding-balance.api';
import { balanceListFilter } from './balance-list.filter';
import { BalanceNoticeComponent } from './balance-notice.component';

/** Who owes what, by how long it has been open. */
@Component({
  selector: 'balance-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountingHeaderPageNavComponent,
    AccountingTabsComponent,
    FilterLimitDirective,
    ListFiguresComponent,
    ListPageModule,
    PropertyFilterElementComponent,
    UserClientSelectComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './balance-list.component.html',
})
export class BalanceListComponent {
  private readonly balanceApi = inject(OutstandingBalanceApi);
  private readonly currencyService = inject(CurrencyService);

  protected readonly periods = balancePeriods;
  protected readonly texts = {
    icon: 'ri-scales-3-line',
    empty: $localize`No balances`,
    description: $localize`Nobody owes you anything that was due then.`,
    failed: $localize`The balances could not be loaded`,
  };
  /**
   * The link callback reaches period, which is set up after this field, so it mustn't run while
   * the ListPage is being built.
   */
  protected readonly list: ListPage<OutstandingBalance, OutstandingBalanceRecord> = new ListPage({
    filter: balanceListFilter,
    take: 20,
    right: { section: PermissionSection.Accounting, action: PermissionAction.View },
    // The wrapping turns single statuses into lists and asks for the clients' emails and leases,
    // without which the notice column couldn't decide.
    load: (query) => this.balanceApi.getList(new OutstandingBalanceQuery(query)),
    table: {
      columns: [
        { title: $localize`Contact`, key: 'client-name', person: ({ clients }) => clients, none: () => $localize`Hidden contact` },
        { title: $localize`Outstanding balance`, key: 'outstanding-amount', width: '1fr', amount: (balance) => balance, card: 'corner' },
        {
          title: $localize`Notice`,
          key: 'notice',
          width: '150px',
          cell: drawnBy(BalanceNoticeComponent, ({ clients: [client, ...others] }: OutstandingBalance) =>
            client && !others.length && canGetNotice(client.email, client.leases) ? { tenantId: client.id } : null,
          ),
          // For rows where the cell gives null: no client, several clients, or one whom
          // canGetNotice turns down.
          none: () => '',
        },
      ],
      link: (balance) => ({ path: TransactionRoute.List, queryParams: this.openInvoices(balance) }),
      actions: (balance) => this.actionsFor(balance),
    },
  });

  /**
   * Worked out from the dates in the filter: a start 60 days back gives Prev60, no dates at all
   * give All.
   */
  protected readonly period = computed(() => BalancePeriodHelper.transformToKey(this.list.value()['date'] as object | null));
  /** One for each currency: they can't be added. */
  protected readonly totals = computed((): ListFigure[] => {
    // Before the first answer there is no meta, and the totals fall back to an empty list.
    const { totals = [] } = (this.list.meta() ?? {}) as Partial<OutstandingBalanceRecord['meta']>;
    const label = $localize`Outstanding`;
    // Failure is checked first, so totals of an earlier answer don't stay on show. It gives null,
    // while missing totals give undefined; either way one labelled figure remains.
    if (this.list.hasFailed() || !totals.length) return [{ key: 'total', label, value: this.list.hasFailed() ? null : undefined }];
    // Totals of 100 EUR and 50 USD make two figures, "total-EUR" and "total-USD". The keys differ
    // only as long as the host sends one total for each currency.
    return totals.map(({ amount, currency }) => ({
      key: `total-${currency}`,
      label,
      value: this.currencyService.getAmount(amount, currency),
    }));
  });

  /**
   * Patches the date alone, so the other filters stay. Prev60 becomes the range from 60 to 30 days
   * back; All has no bounds and becomes two nulls, which clear the range.
   */
  protected onTabChange(period: BalancePeriod): void {
    this.list.form.patchValue({ date: BalancePeriodHelper.transformToDate(period) });
  }

  /** In the ledger: the invoices of which a balance consists. */
  protected openInvoices({ clients }: OutstandingBalance) {
    // For All the form holds a range of two nulls; null is passed on instead, so the ledger gets
    // no date filter.
    const date = this.period() === BalancePeriod.All ? null : this.list.value()['date'];
    // Only the first client is passed on, even for a balance of several.
    return { client_id: clients[0]?.id, category: TransactionCategory.Income, status: TransactionFilterStatus.WithBalance, date };
  }
  /**
   * Both actions open the same screen for the first client and differ in label, icon and type.
   * They need the right to edit, whereas the list itself asks only for the right to view.
   */
  private actionsFor({ clients: [client] }: OutstandingBalance): Action[] {
    const to = {
      link: DepositRoute.Apply,
      queryParams: { client_id: client?.id },
      right: { section: PermissionSection.Accounting, action: PermissionAction.Edit },
    };
    return [
      { label: $localize`Apply deposits`, icon: 'ri-safe-line', type: 'apply-deposits', ...to },
      { label: $localize`Apply credits`, icon: 'ri-hand-coin-line', type: 'apply-credits', ...to },
    ];
  }
}
