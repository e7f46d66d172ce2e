/*
 * Lists payments in the currency of the open report's bank, under two tabs: linked to that bank,
 * or to none. The bank_account_id among the filter values decides which tab is open, and the row
 * actions and the ticking follow from it. A linked payment is let go by the action of its row; the
 * others are ticked and linked together after a confirmation. Both the list and the report are
 * then read again, because the balance depends on what is linked.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { Payment, PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import { PaymentApi } from '@app/features/accounting/transaction/api/payment.api';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { TransactionAccountSelectComponent } from '@app/features/accounting/transaction/shared/transaction-account-select.component';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { InfoType } from '@app/ui/display/info-type.options';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { FilterComponent } from '@app/ui/patterns/list/filter/filter.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListRowsComponent } from '@app/ui/patterns/list/list-rows.component';
import { Selection } from '@app/ui/patterns/list/selection';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { TabActionDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { ReconciliationBankAccountApi } from '../api/reconciliation-bank-account.api';
import { editRight } from '../reconciliation-access';
import { since } from '../selection/since';
import { OpenReport } from '../shared/open-report';
import { registryFilter } from './registry.filter';
import { registryTable } from './registry-table';

/** The payments since the start of a report: those that count as its bank's, and those of no bank. */
@Component({
  selector: 'reconciliation-report-registry',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    FilterComponent,
    FilterLimitDirective,
    FilterTemplateDirective,
    LinkDirective,
    ListRowsComponent,
    PermissionTooltipDirective,
    PropertyFilterElementComponent,
    ReactiveFormsModule,
    TabActionDirective,
    TabsComponent,
    TransactionAccountSelectComponent,
    UserClientSelectComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './reconciliation-report-registry.component.html',
  styles: `
    .filters {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-4);
      align-items: start;
      padding: var(--space-3) var(--space-4) 0;
    }

    filter {
      flex: 1 1 400px;
    }

    .ticked {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-4);
      align-items: center;
      min-height: 52px;
      padding-inline: var(--space-4);
    }

    @media (max-width: 767.98px) {
      .filters,
      .ticked {
        padding-inline: 0;
      }
    }
  `,
})
export class ReconciliationReportRegistryComponent {
  private readonly bankAccountApi = inject(ReconciliationBankAccountApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly paymentApi = inject(PaymentApi);
  /**
   * Gets a function instead of the list itself: `list` is set further down and is still undefined
   * here, while its own `load` needs `report`.
   */
  protected readonly report = new OpenReport(() => this.list);

  protected readonly right = editRight;
  protected readonly texts = {
    icon: 'ri-money-dollar-circle-line',
    empty: $localize`No payments`,
    description: $localize`There are no payments on this page`,
    failed: $localize`The payments could not be loaded`,
  };
  /**
   * The type is written out because `list` and `isLinked` refer to each other, and TypeScript
   * can't infer either from such a circle.
   */
  protected readonly list: ListPage<Payment, PaymentRecord> = new ListPage<Payment, PaymentRecord>({
    filter: registryFilter,
    take: 25,
    follows: TransactionEvent.Changed,
    // Bank and date are taken out of the filter, to be sent in their own way. The default for the
    // bank steps in only when it is undefined, so the request carries the key on the tab of no
    // bank too. Without a chosen sort, the latest date comes first.
    load: ({ filter: { bank_account_id = '', date, ...filter }, sort = '-date', custom }) => {
      // Precondition: the report has to be there before the list loads, for its bank gives the
      // currency and its start date goes into the date range.
      const { bank, date_start } = this.report.record()!;
      return this.paymentApi.getList({
        filter: { ...filter, with_child_accounts: true, currency: bank.currency, bank_account_id, date: since(date_start, date ?? {}) },
        // Rows that are equal otherwise keep their order from page to page.
        sort: [sort, '-id'],
        custom,
        include: ['client', 'transaction', 'transaction.account', 'transaction.client', 'transaction.property', 'transaction.unit'],
      });
    },
    table: registryTable({
      // Wrapped in functions because `isLinked` and `bankId` are fields declared below this one:
      // they don't exist yet while the table is built, only when it asks later.
      isLinked: () => this.isLinked(),
      refusal: () => this.report.refusal(),
      // The api takes a list of numeric ids, so the one payment goes as a list of one. A falsy
      // answer counts as not done.
      unlink: async ({ id }) => !!(await this.bankAccountApi.unassign(this.bankId(), [Number(id)])),
    }),
  });
  protected readonly selection = new Selection(this.list);
  /**
   * Ticking serves linking, so it is offered only on the tab of no bank, and only while nothing
   * stands against changing the report.
   */
  protected readonly mayTick = computed(() => !this.isLinked() && !this.report.refusal());

  /**
   * Worked out on first reading, not at construction: it throws as long as there is no report.
   */
  private readonly bankId = computed(() => this.report.record()!.bank_id);
  /**
   * With ?bank_account_id=1 in the address this is true; without a value it is false.
   */
  protected readonly isLinked = computed(() => !!this.list.value()['bank_account_id']);
  /**
   * The key of a tab is the value that bank_account_id has on it: the id of the bank, or null for
   * no bank.
   */
  protected readonly tabs = computed(() => [
    { key: this.bankId(), isLinked: true, test: 'linked', label: $localize`Linked` },
    { key: null, isLinked: false, test: 'not-linked', label: $localize`Not linked` },
  ]);

  protected async link(): Promise<void> {
    // Taken before the question is asked, so the payments that are sent are the very ones that
    // were counted in its text, even if the ticks change meanwhile.
    const payments = this.selection.rows().map(({ id }) => Number(id));
    const { name, last4 } = this.report.record()!.bank;
    const isDone = await this.confirmAction.run({
      type: InfoType.Warning,
      title: $localize`Link payments`,
      description: $localize`Are you sure you want to link ${payments.length}:count: payment records to the Bank account ${name}:bank: | •••• ${last4}:last4:? You can change it later.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Link payments`,
      btnConfirmColor: 'primary',
      success: '',
      send: () => this.bankAccountApi.assign(this.bankId(), payments),
    });
    // Without a positive result nothing was linked, so the list and the figures can stay as they
    // are.
    if (!isDone) return;
    // The payments just linked no longer belong on this tab, and the balance of the report changes
    // with them.
    this.list.reload();
    this.report.reload();
  }
}
