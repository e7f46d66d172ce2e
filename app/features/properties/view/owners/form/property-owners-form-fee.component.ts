/*
 * Renders one fee of either form class: a switch, and below it the kind and the amount while the
 * switch is on. The host passes the form itself, so whatever is typed lands directly in the host's
 * form group. Two signals drive the template: one follows the value of the switch, the other the
 * value of the whole fee, whose kind decides between a percent field and a currency field. Both
 * fields are bound to the same amount control, so a typed number survives a change of kind.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { FeeType } from '../../../api/ownership';
import { feeTypeI18n } from '../../../api/ownership-labels';
import { PropertyFeeForm, type PropertyManagementFeeForm } from './property-fee.form';

/** The switch of a fee, which is its content, and what is charged once it is on. */
@Component({
  selector: 'property-owners-form-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <pickline-switch [attr.data-test]="test()" [formControl]="toggle()"><ng-content /></pickline-switch>
    @if (isOn()) {
      <div class="grid-form">
        <pickline-select
          class="g-col-sm-12"
          i18n-label
          label="Type of fee"
          validationField
          [attr.data-test]="typeTest() ?? test() + '-type'"
          [formControl]="fee().controls.amount_type"
          [name]="path() + '.amount_type'"
          [options]="types"
        />
        @if (value().amount_type === FeeType.Percent) {
          <pickline-number
            class="g-col-sm-12"
            i18n-label
            label="Amount in %"
            placeholder="0"
            validationField
            [attr.data-test]="test() + '-amount'"
            [formControl]="fee().controls.amount"
            [name]="path() + '.amount'"
          />
        } @else {
          <pickline-amount
            class="g-col-sm-12"
            i18n-label
            label="Amount"
            placeholder="0.00"
            validationField
            [attr.data-test]="test() + '-amount'"
            [currency]="currency()"
            [formControl]="fee().controls.amount"
            [name]="path() + '.amount'"
          />
        }
      </div>
    }
  `,
  styleUrl: './switched-fields.css',
})
export class PropertyOwnersFormFeeComponent {
  readonly fee = input.required<PropertyFeeForm | PropertyManagementFeeForm>();
  readonly currency = input.required<string>();
  /** As the host calls it. */
  readonly path = input.required<string>();
  readonly test = input.required<string>();
  /**
   * Replaces the test name of the kind field. Without it the name comes from `test`: "renewal"
   * would give "renewal-type".
   */
  readonly typeTest = input<string>();

  protected readonly FeeType = FeeType;
  protected readonly types = transMapper(feeTypeI18n);
  /**
   * The two form classes name their switch differently, so the class decides which control is
   * bound. A further form class would need its own case here, since everything that is not a
   * PropertyFeeForm is read as having `activate`.
   */
  protected readonly toggle = computed(() => {
    const fee = this.fee();
    return fee instanceof PropertyFeeForm ? fee.controls.isActive : fee.controls.activate;
  });
  protected readonly value = controlValueSignal(this.fee);
  /**
   * Built on the computed control, not on a fixed one, so it has to come after `toggle` in the
   * class.
   */
  protected readonly isOn = controlValueSignal(this.toggle);
}
