/*
 * Shows two amount fields, one for the lowest and one for the highest rent, bound to a form group
 * that the parent owns. The component keeps no amounts of its own and doesn't compare the two, so
 * a rule such as `min` not exceeding `max` has to sit on the group.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { PicklineAmountComponent } from '@app/ui/forms/controls/pickline-amount.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';

/** The rent that somebody would pay: a group with `min` and `max`. */
@Component({
  selector: 'range-price',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineAmountComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <div class="grid-form" [formGroup]="parentFormGroup()">
      <pickline-amount
        class="g-col-12"
        data-test="min-price"
        formControlName="min"
        i18n-label
        i18n-placeholder
        label="Rent from"
        name="min_price"
        placeholder="No minimum"
        validationField
        [max]="max()"
      />
      <pickline-amount
        class="g-col-12"
        data-test="max-price"
        formControlName="max"
        i18n-label
        i18n-placeholder
        label="Rent up to"
        name="max_price"
        placeholder="No maximum"
        validationField
        [max]="max()"
      />
    </div>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: 20px;
    }
  `,
})
export class RangePriceComponent {
  /**
   * Needs controls named `min` and `max`: the template binds them by name.
   */
  readonly parentFormGroup = input.required<FormGroup>();
  /**
   * One ceiling for both fields, not a limit for the upper one alone.
   */
  readonly max = input<number>();
}
