/*
 * Lists the management fees that still have a balance, of all contacts or of one, and hands the
 * list to `BulkInvoices` for the amounts to pay. `list` and `bulk` are tied as on the bulk payment
 * page: the table reaches `bulk.amounts` through a function when a cell is drawn, and `bulk` is
 * built from `list`. No contact has to be chosen here, so `load` asks the host each time, with or
 * without filters.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { UserClientRole } from '@app/core/user/user-role';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { AccountingHeaderPageNavComponent } from '../../shared/accounting-header-page-nav.component';
import { AmountsPageComponent } from '../../shared/amounts/amounts-page.component';
import type { Transaction } from '../api/transaction';
import { TransactionAccount } from '../api/transaction-account';
import { ManagementFeeRoute } from '../api/transaction-route';
import { TransactionFilterStatus } from '../api/transaction-status';
import { TransactionApi } from '../api/transaction.api';
import { bulkRights, managementFeeFilter } from '../bulk/bulk-filters';
import { BulkInvoices } from '../bulk/bulk-invoices';
import { BulkPayOnlineComponent } from '../bulk/bulk-pay-online.component';
import { bulkTable } from '../bulk/bulk-table';

/** What owners still have to pay their manager. */
@Component({
  selector: 'management-fee-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountingHeaderPageNavComponent,
    AmountsPageComponent,
    BtnDefaultDirective,
    BulkPayOnlineComponent,
    ListPageModule,
    PicklineFormsModule,
    PropertySelectComponent,
    UserClientSelectComponent,
  ],
  templateUrl: './management-fee-list.component.html',
})
export class ManagementFeeListComponent {
  private readonly transactionApi = inject(TransactionApi);

  protected readonly addLink = ManagementFeeRoute.Add;
  protected readonly rights = bulkRights;
  protected readonly owners = { roles: [UserClientRole.Owner] };
  /**
   * The `true` for `bulkTable` marks a list of several contacts: the status column appears, the
   * note under the category names the client, and row keys get the prefix `transaction-id-`.
   */
  protected readonly list: ListPage<Transaction> = new ListPage({
    filter: managementFeeFilter,
    take: 20,
    load: ({ filter, custom }) => {
      const { client_id, property_id } = filter as Partial<Record<'client_id' | 'property_id', string>>;
      // Both filters may be missing: NaN and 0 become null through `|| null`, while '204' becomes
      // 204. The fields and includes have to cover what the columns read, such as `meta` for the
      // status and `client` for the note; a column that reads more needs its field added here.
      return this.transactionApi.getList({
        filter: {
          client_id: Number(client_id) || null,
          property_id: Number(property_id) || null,
          account_id: TransactionAccount.ExpenseManagementFee,
          with_child_accounts: true,
          status: TransactionFilterStatus.WithBalance,
        },
        sort: ['date', 'id'],
        custom,
        fields: {
          transaction: ['date', 'balance', 'currency', 'status', 'category', 'user_id', 'user_payer_id'],
          transaction_meta: ['is_latefee', 'is_overdue', 'is_management_fee'],
          transaction_account: ['name'],
          userClient: ['name', 'role'],
          property: ['name', 'type'],
          units: ['name'],
        },
        include: ['meta', 'account', 'account.parent', 'client', 'property', 'unit'],
      });
    },
    table: bulkTable(() => this.bulk.amounts, true),
  });
  /**
   * The cast holds only as long as `managementFeeFilter` has controls under these two names.
   */
  protected readonly whose = this.list.form.controls as Record<'client_id' | 'property_id', FormControl>;
  /**
   * Has to stay below `list`, which must exist when it is passed.
   */
  protected readonly bulk = new BulkInvoices(this.list);
}
