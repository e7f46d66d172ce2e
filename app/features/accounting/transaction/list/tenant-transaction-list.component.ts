/*
 * Shows tenants and owners their invoices by month, with balances above and a way to pay several
 * at once. The list comes first, as the rest hangs on it: the selection takes its rows, and the
 * payment, its refusal and the totals follow from what is ticked. Each finished load of the list
 * also reads the balances again, from one source for tenants and another for owners. A payment
 * that went through reloads the list, and so renews rows, selection and balances together.
 */
import { ChangeDetectionStrategy, Component, type Signal, computed, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { totalsOf } from '@app/core/model/money';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { UserService } from '@app/core/user/user.service';
import { RentalApi } from '@app/features/leases/api/rental.api';
import { OwnerPropertyApi } from '@app/features/owner-home/api/owner-property.api';
import { type PayOnlineCode, PayOnlineService, payOnlineCodeI18n } from '@app/features/payments/api/pay-online.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { TooltipWrapperComponent } from '@app/ui/display/tooltip/tooltip-wrapper.component';
import { type ListFigure, ListFiguresComponent } from '@app/ui/patterns/list/list-figures.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { Selection } from '@app/ui/patterns/list/selection';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import { type Observable, catchError, filter, of, switchMap } from 'rxjs';
import type { Transaction, TransactionRecord } from '../api/transaction';
import { TransactionEvent } from '../api/transaction-event';
import { TransactionListQuery } from '../api/transaction-queries';
import { TransactionFilterStatus } from '../api/transaction-status';
import { TransactionSort } from '../api/transaction-terms';
import { TransactionApi } from '../api/transaction.api';
import { transactionTable } from '../shared/transaction-table';
import { tenantTransactionListFilter } from './transaction-list.filter';

/** What a tenant or an owner owes and has paid, month by month. */
@Component({
  selector: 'tenant-transaction-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, CurrencyFormatPipe, ListFiguresComponent, ListPageModule, TooltipWrapperComponent],
  templateUrl: './tenant-transaction-list.component.html',
  styleUrl: './tenant-transaction-list.component.css',
})
export class TenantTransactionListComponent {
  private readonly currencyService = inject(CurrencyService);
  private readonly payOnlineService = inject(PayOnlineService);
  private readonly ownerPropertyApi = inject(OwnerPropertyApi);
  private readonly rentalApi = inject(RentalApi);
  private readonly transactionApi = inject(TransactionApi);

  /**
   * Read once when the component is made; the texts, the source of the balances and the figures
   * all follow from it.
   */
  protected readonly isOwner = inject(UserService).isOwner();
  protected readonly heading = this.isOwner ? $localize`Accounting` : $localize`Rent`;
  protected readonly texts = {
    icon: 'ri-money-dollar-circle-line',
    empty: $localize`No invoices`,
    description: this.isOwner
      ? $localize`What your property managers share of your homes will appear here.`
      : $localize`Your rent and all else that your landlord asks for will appear here.`,
    failed: $localize`The invoices could not be loaded`,
  };
  /**
   * The type is written out because the heading of the table refers to `this.list` inside its own
   * initializer, where TypeScript could not infer it. At run time that is no problem: the heading
   * is worked out per row, after the field is set. Sorted by amount, it returns null, so the
   * months are not torn into many small groups.
   */
  protected readonly list: ListPage<Transaction, TransactionRecord> = new ListPage({
    filter: tenantTransactionListFilter,
    // Also when somebody can be paid online from now on.
    follows: [TransactionEvent.Changed, SocketEvent.UpdateSingleAuthData],
    load: ({ filter: asked, sort = '-date', custom }) =>
      this.transactionApi.getList(new TransactionListQuery({ filter: asked, sort, custom })),
    table: transactionTable({
      // The largest amounts stand below each other, of whatever month they are.
      heading: ({ date }) => (this.list.sorted()[TransactionSort.Amount] ? null : DateTime.from(date).format('MMMM yyyy')),
      ticksAll: true,
    }),
  });

  /** All that can be paid is paid together, unless the tenant thinks otherwise. */
  protected readonly selection = new Selection(
    this.list,
    (transaction) => this.payOnlineService.canPayOnlineItem(transaction).allowed,
    true,
    (transaction) => payOnlineCodeI18n[this.payOnlineService.canPayOnlineItem(transaction).code as PayOnlineCode],
  );
  /**
   * Undefined when no row can be paid online, so that no empty column of ticks has to be shown.
   */
  protected readonly selectable = computed(() => (this.selection.selectable().length ? this.selection : undefined));
  /**
   * Worked out again whenever the ticks change, since what can be paid together depends on the
   * rows chosen.
   */
  protected readonly payment = computed(() => this.payOnlineService.actionFor(this.selection.rows()));
  /**
   * A reason from the service comes first. Without one, a payment that is shown needs no word, and
   * otherwise the user is asked to tick something.
   */
  protected readonly refusal = computed(
    () => this.payment().refusal ?? (this.payment().isShown ? undefined : $localize`Tick what you would like to pay.`),
  );
  /**
   * Adds up balances, not amounts: an invoice of 100 with 40 paid counts as 60.
   */
  protected readonly totals = computed(() => totalsOf(this.selection.rows(), ({ balance }) => balance));

  /**
   * Both fields must stand below `list`, because `anew` reads it at once. An owner gets null here
   * without a request.
   */
  private readonly balances = this.anew(() => (this.isOwner ? of(null) : this.rentalApi.getBalance()));
  /**
   * The counterpart for owners: a tenant gets null without a request.
   */
  private readonly ownerBalances = this.anew(() => (this.isOwner ? this.ownerPropertyApi.getBalances() : of(null)));
  /**
   * Only one branch is read, so the figures of the other role are not even computed.
   */
  protected readonly figures = computed((): ListFigure[] => (this.isOwner ? this.ownerFigures() : this.tenantFigures()));
  private readonly ownerFigures = computed((): ListFigure[] => {
    const told = this.ownerBalances();
    // Undefined before the first answer and null after a failed one are handed on as they are, so
    // no amount is made up.
    const tell = (amount?: number) => told && this.currencyService.getAmount(amount, told.currency);
    return [
      { key: 'contribution', label: $localize`You owe`, value: tell(told?.contribution) },
      { key: 'distribution', label: $localize`To be paid to you`, value: tell(told?.distribution) },
    ];
  });
  private readonly tenantFigures = computed((): ListFigure[] => {
    const answer = this.balances();
    const { outstanding, deposits, credits } = answer?.balances ?? {};
    // The default stands in only for a balance that is undefined: once an answer is there, a
    // missing part is shown as 0. Without an answer, the null or undefined passes through.
    const tell = (balance = { total: 0, currency: '' }) => answer && this.currencyService.getAmount(balance.total, balance.currency);
    // Taken from the filter of the list, so the figure is marked as active also when the status
    // was set elsewhere.
    const isOpenShown = this.list.value()['status'] === TransactionFilterStatus.WithBalance;
    return [
      {
        key: 'outstanding',
        label: $localize`Outstanding`,
        value: tell(outstanding),
        isShown: isOpenShown,
        // Works as a switch: a first click narrows the list to invoices with a balance, a second
        // one sets the status to null and shows the others again.
        show: () => this.list.form.patchValue({ status: isOpenShown ? null : TransactionFilterStatus.WithBalance }),
      },
      { key: 'deposits', label: $localize`Deposits`, value: tell(deposits) },
      { key: 'credits', label: $localize`Credits`, value: tell(credits) },
    ];
  });

  /** With every answer of the list, which may follow a payment; null when it could not be read. */
  private anew<Answer>(read: () => Observable<Answer>): Signal<Answer | null | undefined> {
    // `toObservable` and `toSignal` need an injection context, so `anew` can be called from field
    // initializers but not from a later event. `switchMap` drops a reading that is still under way
    // when the next load ends. The error is caught inside it, so one failure gives null and the
    // next load reads again.
    return toSignal(
      toObservable(this.list.isLoading).pipe(
        filter((isLoading) => !isLoading),
        switchMap(() => read().pipe(catchError(() => of(null)))),
      ),
    );
  }

  protected async payOnline(): Promise<void> {
    // Without a `run`, or when it ends with a falsy result, nothing was paid: the ticks stay as
    // the user set them and nothing is loaded.
    if (!(await this.payment().run?.())) return;
    // Goes back to everything being ticked, as at the start, so the choice made for this payment
    // doesn't carry over to the next.
    this.selection.tickAll(true);
    // Also brings new balances, since these are read whenever a load has ended.
    this.list.reload();
  }
}
