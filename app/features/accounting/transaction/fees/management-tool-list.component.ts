/*
 * Lists the open invoices of one management tool, either fees or distributions, a page of twenty
 * at a time. The route data names the tool, whose account narrows the request, and the filter form
 * supplies contact, property and month. Each answer passes through `PreviousInvoices` before it
 * reaches the table, so the extra column finds its texts ready. The list is built first and the
 * bulk actions on top of it, while the table reads the bulk amounts through a callback.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { UserClientRole } from '@app/core/user/user-role';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { switchMap } from 'rxjs';
import { AccountingHeaderPageNavComponent } from '../../shared/accounting-header-page-nav.component';
import { AmountsPageComponent } from '../../shared/amounts/amounts-page.component';
import type { Transaction } from '../api/transaction';
import { TransactionFilterStatus } from '../api/transaction-status';
import { TransactionApi } from '../api/transaction.api';
import { bulkRights, managementToolFilter } from '../bulk/bulk-filters';
import { BulkInvoices } from '../bulk/bulk-invoices';
import { BulkPayOnlineComponent } from '../bulk/bulk-pay-online.component';
import { bulkTable } from '../bulk/bulk-table';
import { type ManagementTool, daysOf, managementTools, monthOptions, ownerDistributionTool } from './management-tools';
import { PreviousInvoices } from './previous-invoices';

/**
 * The filter fields that this page uses itself; they type both the filter values and the form
 * controls.
 */
type Whose = 'client_id' | 'property_id' | 'month';

/** What is still open between a manager and the owners: the fees that they owe, or what they get. */
@Component({
  selector: 'management-fee-list, owner-distribution-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountingHeaderPageNavComponent,
    AmountsPageComponent,
    BtnDefaultDirective,
    BulkPayOnlineComponent,
    ListPageModule,
    PicklineFormsModule,
    PropertySelectComponent,
    TabLinkDirective,
    TabsComponent,
    UserClientSelectComponent,
  ],
  templateUrl: './management-tool-list.component.html',
})
export class ManagementToolListComponent {
  private readonly previousInvoices = inject(PreviousInvoices);
  private readonly transactionApi = inject(TransactionApi);

  /**
   * Has to stand above `list`, whose table compares it with `ownerDistributionTool` while the
   * fields are initialised.
   */
  protected readonly tool = inject(HybridActivatedRoute).snapshot.data['tool'] as ManagementTool;
  protected readonly tools = managementTools;
  protected readonly months = monthOptions();
  protected readonly rights = bulkRights;
  protected readonly owners = { roles: [UserClientRole.Owner] };
  /**
   * The previous invoices get a column for distributions only, though they are looked up for fees
   * too. `this.bulk` is still undefined when this field is built, so the table gets a function
   * that reads it later.
   */
  protected readonly list: ListPage<Transaction> = new ListPage({
    filter: managementToolFilter,
    take: 20,
    load: ({ filter, custom }) => {
      // The values are typed as text. "12" becomes 12 below, while an empty or missing id becomes
      // 0 or NaN and so null.
      const { client_id, property_id, month } = filter as Partial<Record<Whose, string>>;
      return this.transactionApi
        .getList({
          filter: {
            client_id: Number(client_id) || null,
            property_id: Number(property_id) || null,
            date: daysOf(month),
            account_id: this.tool.account,
            with_child_accounts: true,
            status: TransactionFilterStatus.WithBalance,
          },
          sort: ['date', 'id'],
          custom,
          fields: {
            transaction: ['date', 'balance', 'currency', 'status', 'category', 'client_id', 'user_id', 'user_payer_id', 'recurring_id'],
            transaction_meta: ['is_latefee', 'is_overdue', 'is_management_fee', 'account_section'],
            transaction_account: ['name'],
            userClient: ['name', 'role'],
            realUser: ['name'],
            user_meta: ['payments'],
            property: ['name', 'type'],
            units: ['name'],
          },
          include: ['meta', 'account', 'account.parent', 'client', 'client.real_user', 'client.real_user.meta', 'property', 'unit'],
        })
        .pipe(switchMap((answer) => this.previousInvoices.findFor(answer)));
    },
    table: bulkTable(() => this.bulk.amounts, true, this.tool === ownerDistributionTool ? this.previousInvoices.column : undefined),
  });
  /**
   * A typed view of the controls which the list made from the filter, not a copy.
   */
  protected readonly whose = this.list.form.controls as Record<Whose, FormControl>;
  /**
   * Needs the finished `list`, so it stays below it.
   */
  protected readonly bulk = new BulkInvoices(this.list);
}
