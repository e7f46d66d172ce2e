/*
 * Lists the payments that may belong to one statement line and lets the user tick them. The list
 * loads by the id of the line, Selection holds the ticked rows, and an effect copies them into the
 * control that the parent has passed in. The parent reaches in through reload and choose. The
 * latter only notes an id, and a second effect then searches the list for it, load after load,
 * until the row is ticked or there is nowhere left to look.
 */
import { ChangeDetectionStrategy, Component, effect, inject, input, signal, untracked } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import type { FormControl } from '@angular/forms';
import type { Payment, PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import { PaymentApi } from '@app/features/accounting/transaction/api/payment.api';
import { FilterComponent } from '@app/ui/patterns/list/filter/filter.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListRowsComponent } from '@app/ui/patterns/list/list-rows.component';
import { Selection } from '@app/ui/patterns/list/selection';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { first, switchMap } from 'rxjs';
import type { Reconciliation } from '../api/reconciliation';
import type { StatementLine } from '../api/statement-record';
import { incomePaymentInclude, incomePaymentSelectionTable } from '../selection/income-payment-selection-table';
import { matchFilter } from './match.filter';

/** What may stand behind a line, the likeliest first. The ticked payments are the value of its control. */
@Component({
  selector: 'reconciliation-wizard-payments',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, DateFormatPipe, FilterComponent, ListRowsComponent],
  template: `
    @let line = record();
    <header data-test="record">
      <i aria-hidden="true" class="ri-bank-line"></i>
      <div>
        <strong>{{ line.description }}</strong>
        <span i18n>{{ line.date | dateFormat: 'date' }} on •••• {{ reconciliation().bank.last4 }}</span>
      </div>
      <b>{{ line.amount | currencyFormat: line.currency }}</b>
    </header>
    <filter [list]="list" />
    <list-rows [list]="list" [selection]="selection" [texts]="texts" />
  `,
  styleUrl: './reconciliation-wizard-payments.component.css',
})
export class ReconciliationWizardPaymentsComponent {
  readonly reconciliation = input.required<Reconciliation>();
  readonly record = input.required<StatementLine>();
  readonly payments = input.required<FormControl<Payment[]>>();

  private readonly paymentApi = inject(PaymentApi);
  /** The list asks before the inputs are there. */
  private readonly record$ = toObservable(this.record);
  /**
   * Id of the payment that is still to be ticked; undefined when none is being searched for.
   */
  private readonly wanted = signal<string | undefined>(undefined);

  protected readonly texts = {
    icon: 'ri-money-dollar-circle-line',
    empty: $localize`No payments`,
    description: $localize`All payments of this bank account are matched. Link others to it, or add what your books lack.`,
    failed: $localize`The payments could not be loaded`,
  };
  protected readonly list = new ListPage<Payment, PaymentRecord>({
    filter: matchFilter,
    appends: true,
    // Taking only the first record ends each load with its own request; a later change of the line
    // starts none inside it. The id of the line comes after the spread, so no filter of the same
    // name can replace it.
    load: ({ filter, sort, custom }) =>
      this.record$.pipe(
        first(),
        switchMap(({ id }) =>
          this.paymentApi.getList({
            filter: { ...filter, statement_record_id: Number(id) },
            sort,
            custom,
            include: [...incomePaymentInclude],
          }),
        ),
      ),
    table: incomePaymentSelectionTable(),
  });
  protected readonly selection = new Selection(this.list);

  constructor() {
    // The control is written from the selection and not read back: a value set on it elsewhere
    // would tick no row, and the next change of the selection would overwrite it.
    effect(() => {
      const rows = this.selection.rows();
      this.payments().setValue(rows);
      // setValue does not make a control dirty, as only input by the user does, so this is kept by
      // hand: dirty with rows ticked, pristine with none.
      this.payments()[rows.length ? 'markAsDirty' : 'markAsPristine']();
    });
    // Depends on wanted and on what find reads before its untracked part, so the search resumes
    // when a load has ended.
    effect(() => this.find(this.wanted()));
  }

  reload(): void {
    this.list.reload();
  }

  /** One that was just added. */
  choose(id: string): void {
    this.wanted.set(id);
    this.list.reload();
  }

  /** It may stand further down, or outside the filter. */
  private find(id: string | undefined): void {
    if (!id || this.list.isLoading()) return;
    const row = this.list.items()?.find((payment) => payment.id === id);
    // Untracked, so that ticking a row or asking for the next page does not add dependencies that
    // would run the effect again.
    untracked(() => {
      // The order runs from cheap to intrusive: tick the row if it is loaded, else fetch the next
      // page, and only after the last page drop the filter of the user. Both of the latter return
      // early and keep wanted, so the search goes on with the next rows. It is cleared once the
      // row is ticked or nothing is left to try, which ends the search.
      if (row) this.selection.tick(row, true);
      else if (this.list.hasNext()) return this.list.showNext();
      else if (this.list.isFiltered()) return this.list.clearFilter();
      this.wanted.set(undefined);
    });
  }
}
