/*
 * Edits the dates, the number and the termination fees of an agreement in the form that is passed
 * in. The fields depend on each other through the current value of the form: the start date is the
 * earliest end date on offer, and the currency can be chosen only once there is a fee. With an
 * empty or zero fee the currency select is gone, but its control stays in the form with its value.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import type { OwnerAgreementTermsForm } from './owner-agreement.form';

@Component({
  selector: 'owner-agreement-terms',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <div class="grid-form" [formGroup]="form()">
      <pickline-date-picker
        class="g-col-md-12"
        data-test="start-date"
        formControlName="start_date"
        i18n-label
        label="Start date"
        name="start_date"
        validationField
      />
      <pickline-date-picker
        class="g-col-md-12"
        data-test="end-date"
        formControlName="end_date"
        i18n-label
        label="End date"
        name="end_date"
        validationField
        [min]="value().start_date"
      />
      <pickline-input
        class="g-col-md-12"
        data-test="number"
        formControlName="number"
        i18n-label
        label="Agreement #"
        name="number"
        validationField
      />
      <pickline-amount
        class="g-col-md-12"
        data-test="termination-fees"
        formControlName="termination_fees"
        i18n-label
        label="Termination fees"
        name="termination_fees"
        validationField
        [currency]="value().currency"
      />
      @if (value().termination_fees) {
        <pickline-select
          class="g-col-md-12"
          data-test="currency"
          formControlName="currency"
          i18n-label
          label="Currency"
          name="currency"
          validationField
          [options]="currencies"
        />
      }
    </div>
  `,
})
export class OwnerAgreementTermsComponent {
  readonly form = input.required<OwnerAgreementTermsForm>();

  /**
   * The template reads this instead of the form, so that under OnPush a change in one field
   * redraws the others that depend on it.
   */
  protected readonly value = controlValueSignal(this.form);
  protected readonly currencies = inject(CurrencyService).options;
}
