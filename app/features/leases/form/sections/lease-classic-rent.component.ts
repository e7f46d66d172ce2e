/*
 * Works out what the rent part of a lease form shows. The parent form owns the rent group, and
 * `value` follows it as a signal. The due-day flag, the next invoice and the latest start are
 * computed from that value, the latter two together with the lease. `toggle` is the one method
 * that writes, and it goes through the parent's `rentForm`.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, untracked } from '@angular/core';
import { addDays, dueWithin, hasDueDay, invoiceOn } from '@app/features/accounting/recurring/api/recurrence-dates';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { PicklineTooltipComponent } from '@app/ui/display/tooltip/pickline-tooltip.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { LeaseOptionService } from '../../api/lease-option.service';
import type { LandlordLease, LeaseTenant } from '../../api/lease-write';
import { LeaseRentRecurringExplanationComponent } from '../../shared/lease-rent-recurring-explanation.component';
import { LeaseWizardSplitListComponent } from '../../shared/lease-wizard-split-list.component';
import { LeaseClassicActionService } from '../lease-classic-action.service';
import { nextInvoice, termOf } from '../models/charge';
import type { LeaseClassicTransactionForm } from '../models/lease-classic-transaction.form';

/** The rent that the system invoices by itself, or none. */
@Component({
  selector: 'lease-classic-rent',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LeaseRentRecurringExplanationComponent,
    LeaseWizardSplitListComponent,
    PicklineFormsModule,
    PicklineTooltipComponent,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    TooltipDirective,
  ],
  templateUrl: './lease-classic-rent.component.html',
  styleUrl: './charge-section.css',
})
export class LeaseClassicRentComponent {
  readonly data = input.required<LandlordLease>();
  readonly clients = input.required<readonly LeaseTenant[]>();
  readonly currency = input.required<string>();
  readonly parentForm = input.required<LeaseClassicTransactionForm>();
  readonly note = input('');

  private readonly leaseClassicActionService = inject(LeaseClassicActionService);
  /**
   * Read once when the component is created, so a page left open past midnight goes on reckoning
   * with the earlier day.
   */
  private readonly today = inject(DateFormatService).today();

  protected readonly rent = computed(() => this.parentForm().formGroup.controls.rent);
  protected readonly value = controlValueSignal(this.rent);
  /**
   * The bare name in the arrow is the imported function, not this field, which needs `this`.
   */
  protected readonly hasDueDay = computed(() => hasDueDay(this.value().period));
  protected readonly periods = transMapper(recurrenceFrequencyLabels);
  protected readonly days = inject(LeaseOptionService).dueDayOptions;

  protected readonly posted = computed(() => {
    const { rent } = this.data().lease_transactions;
    const next = nextInvoice(rent, this.value(), this.today);
    // The assertions hold only as long as `nextInvoice` gives nothing for a lease without a posted
    // rent. The result is the posted rent with `next` added, or the empty result as it came.
    return next && { ...rent!.posted!, next };
  });

  protected readonly term = computed(() => termOf(this.data()));

  /** A date that stands there already may be later: the host then asks for another end of the lease. */
  protected readonly lastStart = computed(() => {
    const { to } = this.term();
    const { invoice_date } = untracked(this.value);
    // A lease without an end sets no limit to the start.
    if (!to) return null;
    // When no due date fits the term, the day before the end is the limit: an end on 30 June gives
    // 29 June.
    const last = dueWithin(this.term(), invoiceOn(to, null), this.value().period) ?? addDays(to, -1);
    // With a limit of 1 June, a stored 15 June is given back itself, while 20 May or an empty date
    // gives 1 June.
    return invoice_date && DateTime.from(invoice_date).isAfter(last) ? invoice_date : last;
  });

  protected async toggle(on: boolean): Promise<void> {
    this.rent().markAsDirty();
    // Switched off at once, before the question, so the form shows the choice while the dialog is
    // open. The answer then sets it again: a yes leaves the rent at zero, a no brings it back.
    // Switching on asks nothing.
    this.parentForm().rentForm.toggleIsZero(!on);
    if (!on) this.parentForm().rentForm.toggleIsZero(await this.leaseClassicActionService.confirmDisableRent());
  }
}
