/*
 * Edits the rent amount and the invoice schedule, and hands the same rent group on to the duration
 * fields, so amount, period and dates form one value. From that value it draws an explanation of
 * the recurring rent, but only once the whole group is valid and has an amount and a start. An
 * invalid date therefore hides the explanation too, and so does an amount of 0.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { LeaseRentRecurringExplanationComponent } from '../shared/lease-rent-recurring-explanation.component';
import { LeaseWizardDurationComponent } from './lease-wizard-duration.component';
import type { LeaseWizardForm } from './lease-wizard.form';

/** The rent, which is due from the first day of the lease on. */
@Component({
  selector: 'lease-wizard-rent-recurring',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseRentRecurringExplanationComponent, LeaseWizardDurationComponent, PicklineFormsModule],
  template: `
    <div class="fields">
      <div class="grid-form" [formGroup]="rent()">
        <pickline-amount
          class="g-col-12"
          data-test="rent-amount"
          formControlName="amount"
          i18n-label
          label="Rent amount"
          name="lease_transactions.rent.amount"
          placeholder="0.00"
          validationField
          [currency]="currency()"
        />
        <pickline-select
          class="g-col-12"
          data-test="rent-period"
          formControlName="period"
          i18n-label
          label="Invoice schedule"
          name="lease_transactions.rent.period"
          validationField
          [options]="periods"
        />
      </div>
      <lease-wizard-duration [rent]="rent()" />
    </div>
    @let filled = value();
    @if (rent().valid && filled.amount && filled.rent_from) {
      <lease-rent-recurring-explanation
        [amount]="filled.amount"
        [currency]="currency()"
        [hasDateField]="false"
        [invoiceDate]="filled.rent_from"
        [period]="filled.period"
        [rentFrom]="filled.rent_from"
        [rentTo]="filled.is_month_to_month ? null : filled.rent_to"
      />
    }
  `,
  styleUrl: './with-note.css',
})
export class LeaseWizardRentRecurringComponent {
  /**
   * The field names in the template follow the path of the rent in the transactions body,
   * lease_transactions.rent, so keep them in line with LeaseWizardDataMapper.
   */
  readonly rent = input.required<LeaseWizardForm['rent']>();
  readonly currency = input<string>();

  /**
   * The template reads the value through this signal, so the explanation follows the fields. An
   * end date left over from a fixed lease is passed on as null while month-to-month is on.
   */
  protected readonly value = controlValueSignal(this.rent);
  protected readonly periods = transMapper(recurrenceFrequencyLabels);
}
