/*
 * Lists the charges beside rent and deposits as rows of the transaction form, and supplies the
 * choices for their fields. For the invoice date of a row it goes back to the stored lease,
 * because the next invoice depends on what is saved there as well as on the day now entered.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { dueWithin, hasDueDay } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionAccountSelectComponent } from '@app/features/accounting/transaction/shared/transaction-account-select.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { PicklineTooltipComponent } from '@app/ui/display/tooltip/pickline-tooltip.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { LeaseConfig } from '../../api/lease-config';
import { LeaseOptionService } from '../../api/lease-option.service';
import type { LandlordLease, LeaseTenant } from '../../api/lease-write';
import { LeaseWizardSplitListComponent } from '../../shared/lease-wizard-split-list.component';
import { nextInvoice, setAccount, termOf } from '../models/charge';
import type { LeaseClassicOtherTransactionGroup } from '../models/lease-classic-other-transaction.form';
import type { LeaseClassicTransactionForm } from '../models/lease-classic-transaction.form';

/** What is charged beside rent and deposits, once or again and again. */
@Component({
  selector: 'lease-classic-other-transaction',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormListComponent,
    FormListItemDirective,
    LeaseWizardSplitListComponent,
    PicklineFormsModule,
    PicklineInputStubComponent,
    PicklineTooltipComponent,
    TransactionAccountSelectComponent,
  ],
  templateUrl: './lease-classic-other-transaction.component.html',
  styleUrl: './charge-section.css',
})
export class LeaseClassicOtherTransactionComponent {
  readonly data = input.required<LandlordLease>();
  readonly clients = input.required<readonly LeaseTenant[]>();
  readonly currency = input.required<string>();
  readonly parentForm = input.required<LeaseClassicTransactionForm>();

  protected readonly charges = computed(() => this.parentForm().formGroup.controls.additional);
  protected readonly most = LeaseConfig.TRANSACTIONS_LIMIT;
  protected readonly accounts = { section: TransactionAccountSection.PropertyIncome };
  /**
   * One-time has the key 0, which counts as no period wherever the code tests for one.
   */
  protected readonly periods = [{ key: 0, value: $localize`One-time` }, ...transMapper(recurrenceFrequencyLabels)];
  protected readonly days = inject(LeaseOptionService).dueDayOptions;
  /**
   * This and setAccount are plain functions, made fields so that the template can call them.
   */
  protected readonly hasDueDay = hasDueDay;
  protected readonly setAccount = setAccount;
  private readonly dateFormatService = inject(DateFormatService);
  /**
   * Read once, when the component is created. It needs dateFormatService, so it has to stay below
   * it.
   */
  private readonly today = this.dateFormatService.today();

  /** Of one that is posted: the next, where there will be another. */
  protected invoiceDateOf({ controls: { id, day, invoice_date } }: LeaseClassicOtherTransactionGroup): string {
    // A charge that isn't in the lease yet finds nothing here and ends up with the date in its
    // form.
    const stored = this.data().lease_transactions.additional.find((charge) => charge.id === id.value);
    // Turns the 0 of a one-time charge into null, so no next invoice is looked for.
    const period = stored?.period || null;
    // The period is the stored one, but the day is the one in the form, so a changed due day shows
    // in the date at once.
    const next = period && nextInvoice(stored, { day: day.value, period }, this.today);
    // Expects a date in the form: the exclamation mark silences the compiler and checks nothing.
    if (!next) return this.dateFormatService.format(invoice_date.value!, 'date');
    // The next invoice may lie beyond the lease's term. Then there is no date, and a dash is
    // shown.
    const date = dueWithin(termOf(this.data()), next, period);
    return date ? $localize`Next ${this.dateFormatService.format(date, 'date')}:date:` : '—';
  }
}
