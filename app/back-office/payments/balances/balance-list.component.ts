import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SortDirection } from '@app/core/model/sort-direction';
import { SortDirectionHelper } from '@app/core/model/sort-direction.helper';
import { UserRoleI18nPipe } from '@app/core/user/user-role-i18n.pipe';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import {
  TableAmountTitleDirective,
  TableCellAlignDirective,
  TableInfoDirective,
  TableInfoTitleDirective,
  TableSubtitleDirective,
  TableTitleDirective,
} from '@app/ui/lists/table/table-pieces';
import { TableSortDirective } from '@app/ui/lists/table/table-sort';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { PaymentBalance } from '../api/payment-balance';
import { balanceEStatus, paymentAccountEStatus, securityStatusOf } from '../api/payment-balance-labels';
import { PaymentBalanceApi, type PaymentBalanceParams } from '../api/payment-balance.api';
import { balanceListFilter } from './balance-list.filter';

/** Whose money lies with the payment provider, and how much of it. */
@Component({
  selector: 'payment-balance-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    EStatusComponent,
    ListPageModule,
    TableAmountTitleDirective,
    TableCellAlignDirective,
    TableComponent,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableSortDirective,
    TableSubtitleDirective,
    TableTitleDirective,
    UserRoleI18nPipe,
  ],
  templateUrl: './balance-list.component.html',
})
export class BalanceListComponent {
  private readonly balanceApi = inject(PaymentBalanceApi);

  protected readonly highestFirst = SortDirection.DESC;
  protected readonly accountStatuses = paymentAccountEStatus;
  protected readonly securityStatuses = balanceEStatus;
  protected readonly securityStatusOf = securityStatusOf;
  protected readonly texts = {
    icon: 'ri-wallet-3-line',
    empty: $localize`No balances`,
    description: $localize`Nobody has an account for online payments yet.`,
    failed: $localize`The balances could not be loaded`,
  };
  protected readonly list = new ListPage<PaymentBalance>({
    filter: balanceListFilter,
    load: ({ filter, sort, custom }) => {
      const { balance: balance_order } = SortDirectionHelper.getSortDirection(sort);
      return this.balanceApi.getPaymentsList({ ...(filter as PaymentBalanceParams), ...custom, balance_order });
    },
  });
}
