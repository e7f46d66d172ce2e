/*
 * Runs a wizard with a single step, in which payments are ticked until they add up to the amount
 * of a statement line, and then sends the match. WizardPage loads the line together with its
 * report and begins the Wizard from them. The payments control is the state they share: the step
 * component writes the ticked payments into it, its validator judges them, and computed signals
 * derive what is missing. A refused match reloads the list of the step; a successful one leads
 * back to the statement.
 */
import { ChangeDetectionStrategy, Component, computed, inject, viewChild } from '@angular/core';
import { FormControl } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { WayBack } from '@app/core/router/way-back';
import type { Payment } from '@app/features/accounting/transaction/api/payment';
import { InvoicePaymentService } from '@app/features/accounting/transaction/shared/invoice-payment.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { KsWizardExtraDirective, KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { forkJoin } from 'rxjs';
import type { Reconciliation } from '../api/reconciliation';
import { ReconciliationRoute, reconciliationList } from '../api/reconciliation-route';
import { ReconciliationStatementRecordApi } from '../api/reconciliation-statement-record.api';
import { ReconciliationApi, reconciliationItemQuery } from '../api/reconciliation.api';
import type { StatementLine } from '../api/statement-record';
import { missingOf } from './missing';
import { ReconciliationWizardPaymentsComponent } from './reconciliation-wizard-payments.component';

/** Finds the payments that make up one line of a bank's statement. */
@Component({
  selector: 'reconciliation-match-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    CurrencyFormatPipe,
    KsWizardExtraDirective,
    KsWizardStepDirective,
    PermissionTooltipDirective,
    ReconciliationWizardPaymentsComponent,
    WizardLayoutComponent,
  ],
  templateUrl: './reconciliation-match-wizard.component.html',
  styles: `
    /* Before the button that waits for it. */
    p {
      display: flex;
      order: -1;
      gap: var(--space-2);
      align-items: center;
      margin: 0;
      color: var(--muted);
    }

    strong {
      margin-inline-start: auto;
      color: var(--danger-ink);
      font-size: var(--text-lg);
    }

    .is-done,
    .is-done strong {
      color: var(--brand-word);
    }

    @media (max-width: 767.98px) {
      button {
        width: 100%;
      }
    }
  `,
})
export class ReconciliationMatchWizardComponent {
  private readonly invoicePaymentService = inject(InvoicePaymentService);
  private readonly reconciliationApi = inject(ReconciliationApi);
  private readonly statementRecordApi = inject(ReconciliationStatementRecordApi);
  /**
   * Read once, when the component is created. It stands above exitLink because fields are
   * initialised in order and that one uses it.
   */
  private readonly reportId = inject(UIRouter).globals.params['reconciliationId'] as number;
  private readonly wayBack = inject(WayBack);
  /**
   * Undefined as long as the step is not rendered, hence the optional calls in match and create.
   */
  private readonly step = viewChild(ReconciliationWizardPaymentsComponent);

  protected readonly right = { section: PermissionSection.Accounting, action: PermissionAction.Create };
  protected readonly exitLink = ReconciliationRoute.ToStatement(this.reportId);
  protected readonly payments: FormControl<Payment[]> = new FormControl<Payment[]>([], {
    nonNullable: true,
    // Valid when something is ticked and nothing is missing: for a line of 500, payments of 300
    // and 200 give 0 and pass, 300 alone leaves 200 and fails. The test of the length must come
    // first. Angular runs the validator while the control is being constructed, when the amount
    // field further down is not assigned yet; the empty value ends the expression before it is
    // read.
    validators: ({ value }) => (value.length && !missingOf(this.amount(), value) ? null : { missing: true }),
  });
  /**
   * Computed signals do not notice changes of a form control, so its value is mirrored in a
   * signal; otherwise missing and sum would not follow the ticks.
   */
  private readonly chosen = controlValueSignal(() => this.payments);
  protected readonly page = new WizardPage<{ record: StatementLine; reconciliation: Reconciliation }>({
    list: reconciliationList,
    // Both requests run side by side, and forkJoin emits once both have completed. If either
    // fails, the whole load fails, so begin never gets half a record.
    load: (id) =>
      forkJoin({
        record: this.statementRecordApi.getItem(id, { include: ['meta', 'bank'] }, withoutNotice()),
        reconciliation: this.reconciliationApi.getItem(this.reportId, reconciliationItemQuery, withoutNotice()),
      }),
    begin: ({ record }) =>
      new Wizard({
        categories: { payments: $localize`Payments` },
        steps: [
          {
            id: 'payments',
            category: 'payments',
            title: record.amount > 0 ? $localize`Which payments make up this deposit?` : $localize`Which payments make up this withdrawal?`,
            control: this.payments,
            isNextHeld: true,
          },
        ],
        finishText: $localize`Match`,
        send: () => this.match(record),
        sent: () => this.wayBack.go(this.exitLink),
      }),
  });
  /**
   * Counts as 0 until the page has its record, which lets the values derived from it be computed
   * early.
   */
  private readonly amount = computed(() => this.page.record()?.record.amount ?? 0);
  protected readonly missing = computed(() => missingOf(this.amount(), this.chosen()));
  /**
   * Compares signs to name the difference. For a deposit of 500, 300 ticked leaves 200, still
   * missing; 600 ticked leaves -100, which is too much. For a withdrawal of -180 with nothing
   * ticked, -180 is missing, and as both are below zero it is still missing.
   */
  protected readonly sum = computed(() => {
    const [amount, missing] = [this.amount(), this.missing()];
    if (!missing) return { label: $localize`Adds up`, amount };
    // Further payments would make it worse.
    const isTooMuch = missing > 0 !== amount > 0;
    return { label: isTooMuch ? $localize`Too much` : $localize`Still missing`, amount: Math.abs(missing) };
  });

  private async match({ id }: StatementLine): Promise<unknown> {
    try {
      // The await matters: if the promise were returned directly, its rejection would pass by the
      // catch below and the list would not be reloaded.
      return await this.statementRecordApi.match(
        id,
        this.payments.value.map((payment) => Number(payment.id)),
      );
    } catch (error) {
      // Another window may have taken some of them.
      this.step()?.reload();
      // Thrown on so that the caller sees the failure; otherwise the promise would resolve as if
      // the match had been made.
      throw error;
    }
  }

  /** The books may lack what the bank has. */
  protected async create(): Promise<void> {
    const { record, reconciliation } = this.page.record()!;
    // If the ticked payments already add up, 0 is missing and the whole amount of the line is
    // proposed instead. With -180 missing, the new payment starts as an expense of 180: the sign
    // goes into isExpense, the size into amount.
    const missing = this.missing() || record.amount;
    const payment = await this.invoicePaymentService.create({
      isExpense: missing < 0,
      amount: Math.abs(missing),
      date: record.date,
      since: reconciliation.date_start,
      bank: reconciliation.bank,
    });
    // Without a result there is nothing to tick, and the selection stays as it was.
    if (payment) this.step()?.choose(payment);
  }
}
