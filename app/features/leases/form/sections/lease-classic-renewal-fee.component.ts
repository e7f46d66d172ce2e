/*
 * Shows the switch for the renewal fee and, while it is on, the type and amount. The fields come
 * and go with the same switch that enables and disables their controls in the form. Limits and
 * required fields are the form's business; this component picks the matching input.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FeeType } from '@app/features/properties/api/ownership';
import { feeTypeI18n } from '@app/features/properties/api/ownership-labels';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { LeaseClassicRenewalFeeForm } from '../models/lease-classic-renewal-fee.form';

/** What the owner pays once for the renewal. */
@Component({
  selector: 'lease-classic-renewal-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <div class="grid-form" [formGroup]="parentFormGroup()">
      <pickline-switch class="g-col-24" data-test="renewal-fee" formControlName="is_enabled" i18n>One-time renewal fee</pickline-switch>
      @if (value().is_enabled) {
        <pickline-select
          class="g-col-md-12"
          data-test="renewal-fee-type"
          formControlName="amount_type"
          i18n-label
          label="Type of fee"
          name="renewal_fee.amount_type"
          validationField
          [options]="types"
        />
        @if (value().amount_type === FeeType.Percent) {
          <pickline-number
            class="g-col-md-12"
            data-test="renewal-fee-amount"
            formControlName="amount"
            i18n-label
            label="Amount in %"
            name="renewal_fee.amount"
            placeholder="0"
            validationField
          />
        } @else {
          <pickline-amount
            class="g-col-md-12"
            data-test="renewal-fee-amount"
            formControlName="amount"
            i18n-label
            label="Amount"
            name="renewal_fee.amount"
            placeholder="0.00"
            validationField
            [currency]="currency()"
          />
        }
      }
    </div>
  `,
})
export class LeaseClassicRenewalFeeComponent {
  readonly currency = input.required<string>();
  /**
   * The form's own group, not a copy, so its subscriptions react to what is entered here.
   */
  readonly parentFormGroup = input.required<LeaseClassicRenewalFeeForm['formGroup']>();

  /**
   * Needed by the template. Percent gets a number field; a fixed fee, or no type yet, gets one
   * with the currency. Both are bound to the same control, so 150 entered as a fixed amount is
   * still there after a change to Percent, where the form rejects it.
   */
  protected readonly FeeType = FeeType;
  protected readonly types = transMapper(feeTypeI18n);
  /**
   * Lets the template follow the switch and the type as they change.
   */
  protected readonly value = controlValueSignal(this.parentFormGroup);
}
