import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { RentalApi } from '@app/features/leases/api/rental.api';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { type ListFigure, ListFiguresComponent } from '@app/ui/patterns/list/list-figures.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { catchError, filter, of, switchMap } from 'rxjs';
import type { Transaction, TransactionRecord } from '../api/transaction';
import { TransactionListQuery } from '../api/transaction-queries';
import { TransactionRoute } from '../api/transaction-route';
import { TransactionFilterStatus } from '../api/transaction-status';
import { TransactionSort } from '../api/transaction-terms';
import { TransactionApi } from '../api/transaction.api';
import { TransactionService } from '../api/transaction.service';
import { TransactionTableHeadComponent } from '../shared/transaction-table-head.component';
import { TransactionTableRowComponent } from '../shared/transaction-table-row.component';
import { TransactionTableMonthPipe } from '../shared/transaction.pipes';
import { tenantTransactionListFilter } from './transaction-list.filter';

/** What a tenant owes and has paid, month by month. */
@Component({
  selector: 'tenant-transaction-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ListFiguresComponent,
    ListPageModule,
    TableComponent,
    TableRowLinkDirective,
    TransactionTableHeadComponent,
    TransactionTableMonthPipe,
    TransactionTableRowComponent,
  ],
  templateUrl: './tenant-transaction-list.component.html',
  styleUrl: './tenant-transaction-list.component.css',
})
export class TenantTransactionListComponent {
  private readonly currencyService = inject(CurrencyService);
  private readonly rentalApi = inject(RentalApi);
  private readonly transactionApi = inject(TransactionApi);
  private readonly transactionService = inject(TransactionService);

  protected readonly viewLink = TransactionRoute.Details;
  protected readonly texts = {
    icon: 'ri-money-dollar-circle-line',
    empty: $localize`No invoices`,
    description: $localize`Your rent and all else that your landlord asks for will appear here.`,
    failed: $localize`The invoices could not be loaded`,
  };
  protected readonly list = new ListPage<Transaction, TransactionRecord>({
    filter: tenantTransactionListFilter,
    load: ({ filter: asked, sort = '-date', custom }) =>
      this.transactionApi.getList(new TransactionListQuery({ filter: asked, sort, custom })),
  });

  /** Anew with every answer of the list, which may follow a payment; null when they could not be read. */
  private readonly balances = toSignal(
    toObservable(this.list.isLoading).pipe(
      filter((isLoading) => !isLoading),
      switchMap(() => this.rentalApi.getBalance().pipe(catchError(() => of(null)))),
    ),
  );
  protected readonly figures = computed((): ListFigure[] => {
    const answer = this.balances();
    const { outstanding, deposits, credits } = answer?.balances ?? {};
    const tell = (balance = { total: 0, currency: '' }) => answer && this.currencyService.getAmount(balance.total, balance.currency);
    const isOpenShown = this.list.value()['status'] === TransactionFilterStatus.WithBalance;
    return [
      {
        key: 'outstanding',
        label: $localize`Outstanding`,
        value: tell(outstanding),
        isShown: isOpenShown,
        show: () => this.list.form.patchValue({ status: isOpenShown ? null : TransactionFilterStatus.WithBalance }),
      },
      { key: 'deposits', label: $localize`Deposits`, value: tell(deposits) },
      { key: 'credits', label: $localize`Credits`, value: tell(credits) },
    ];
  });

  /** The largest amounts stand below each other, of whatever month they are. */
  protected group(transactions: readonly Transaction[]): readonly (readonly Transaction[])[] {
    return this.isByAmount() ? [transactions] : this.transactionService.groupByDate(transactions);
  }

  protected readonly isByAmount = computed(() => !!this.list.sorted()[TransactionSort.Amount]);
}
