/*
 * Shows the reports and the waiting bank accounts in one table, with a lane for each legal entity.
 * bankLines does the loading and ListPage holds the state, while this component says how a row is
 * drawn and which button stands on top. Reading goes from the filter through load and by into the
 * columns. Whether the user may see the banks is settled once, at the start, and decides both the
 * filter and the right to add.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { AccountingHeaderPageNavComponent } from '@app/features/accounting/shared/accounting-header-page-nav.component';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalService } from '@app/ui/modal/modal.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { ReconciliationRecord } from '../api/reconciliation';
import { ReconciliationBalanceHelper } from '../api/reconciliation-balance.helper';
import { ReconciliationBankHelper } from '../api/reconciliation-bank.helper';
import { ReconciliationEvent } from '../api/reconciliation-event';
import { ReconciliationRoute } from '../api/reconciliation-route';
import { editRight } from '../reconciliation-access';
import { ReconciliationBankComponent } from '../shared/reconciliation-bank.component';
import { type BankLine, bankLines, banksRight } from './bank-line';
import { ReconciliationBankFilterComponent } from './reconciliation-bank-filter.component';
import { ReconciliationListCardFooterComponent } from './reconciliation-list-card-footer.component';
import { reconciliationListFilter, reportListFilter } from './reconciliation-list.filter';
import { SetupOnlinePaymentsModalComponent } from './setup-online-payments-modal.component';

/**
 * The two amounts of meta that have a column of their own; balance reads them by this name.
 */
type Balance = 'statement_balance' | 'accounting_balance';

/** The bank accounts of each legal entity, and by how much their statements differ from the books. */
@Component({
  selector: 'reconciliation-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountingHeaderPageNavComponent,
    BtnDirective,
    ListPageModule,
    PermissionTooltipDirective,
    ReconciliationBankFilterComponent,
    RouterLinkDirective,
  ],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      <accounting-header-page-nav listHeading [title]="heading" />
      <ng-template listActions>
        @if (isNew()) {
          <button btn data-test="set-up" i18n type="button" (click)="explain()">Setup Online Payments</button>
        } @else {
          <a *permissionTooltip="addRight" btn data-test="add-report" i18n icon="ri-add-line" [routerLink]="addLink">Add report</a>
        }
      </ng-template>
      <ng-template filterContent="account_id" let-form="form"><reconciliation-bank-filter [form]="form" /></ng-template>
    </list-page>
  `,
})
export class ReconciliationListComponent {
  private readonly modalService = inject(ModalService);

  protected readonly heading = $localize`Reconciliation`;
  /**
   * The wizard without a source id, unlike the link in a row, which brings its bank along.
   */
  protected readonly addLink = ReconciliationRoute.Wizard;
  protected readonly texts = {
    icon: 'ri-scales-3-line',
    empty: $localize`No reconciliation`,
    description: $localize`There are no reconciliation on this page.`,
    failed: $localize`The reports could not be loaded`,
  };
  /**
   * Has to stay above addRight and list, as both read it while the fields are being set. Further
   * down it would still be undefined for them.
   */
  private readonly lines = bankLines();
  /** It begins with the choice of a bank. */
  protected readonly addRight = this.lines.maySeeBanks ? editRight : banksRight;

  /**
   * Gets both halves of bankLines: load for the rows, and by for the lanes. The columns take a
   * BankLine, which may have no report, so each one that needs the report has to check for it.
   */
  protected readonly list = new ListPage<BankLine, ReconciliationRecord>({
    filter: this.lines.maySeeBanks ? reconciliationListFilter : reportListFilter,
    follows: ReconciliationEvent.StatementRecordsImported,
    load: this.lines.load,
    lanes: { by: this.lines.by, noun: { single: $localize`Report`, plural: $localize`Reports` } },
    table: {
      columns: [
        { title: $localize`Bank name`, key: 'bank-name', text: ({ item }) => ReconciliationBankHelper.getBank(item).bank_name },
        {
          title: $localize`Bank account`,
          key: 'bank-account',
          width: '2fr',
          cell: drawnBy(ReconciliationBankComponent, ({ item }: BankLine) => ({ item })),
        },
        this.balance($localize`Statement balance`, 'statement-balance', 'statement_balance'),
        this.balance($localize`Accounting balance`, 'account-balance', 'accounting_balance'),
        {
          title: $localize`Difference`,
          key: 'difference',
          // Needs meta, which is missing for a waiting bank and for a report whose balances
          // failed; the cell then stays empty instead of showing a difference of 0.
          amount: ({ report }) =>
            report?.meta && { amount: ReconciliationBalanceHelper.diffBalance(report), currency: report.bank.currency },
          none: () => '',
          // Whatever isn't 0 is marked, above or below. A difference of 0 is falsy and gets no
          // tone, the same as a row without a report.
          tone: ({ report }) => (report && ReconciliationBalanceHelper.diffBalance(report) ? 'bad' : null),
        },
        {
          title: $localize`Report`,
          key: 'action',
          width: '140px',
          card: 'corner',
          cell: drawnBy(ReconciliationListCardFooterComponent, (line: BankLine) => ({ line })),
        },
      ],
      key: () => 'reconciliation-item',
      // Only a row with a report leads somewhere. A waiting bank has the button in its last cell
      // instead.
      link: ({ report }) => (report ? ReconciliationRoute.ToStatement(report.id) : null),
    },
  });

  /** Without a legal entity there is no bank to begin with. */
  protected readonly isNew = computed(() => this.list.lanes()?.length === 0 && !this.list.isFiltered());

  /**
   * Offered only while isNew holds, that is when the lanes have arrived empty and no filter is
   * set. Before they arrive, the comparison with 0 fails and Add report is shown.
   */
  protected explain(): void {
    this.modalService.open(SetupOnlinePaymentsModalComponent, { id: 'setup-online-payments' });
  }

  /**
   * Makes the column for one of the two balances, so that they treat missing values alike. For
   * statement_balance, a meta with 1200 there gives the amount 1200 in the currency of the
   * report's bank.
   */
  private balance(title: string, key: string, name: Balance) {
    return {
      title,
      key,
      // meta is checked as well as report, because toLine leaves it out when its request fails.
      amount: ({ report }: BankLine) => report?.meta && { amount: report.meta[name], currency: report.bank.currency },
      // Without a report there is nothing to be told.
      none: () => '',
    };
  }
}
