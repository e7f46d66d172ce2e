/*
 * Passes a row's control, currency, name and messages on to a money input, so that a table cell
 * can show it; the control stays with whoever made it, and no value is kept here.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ValidationMessageTable } from '@app/ui/forms/validation/validation-messages';

/** The amount of a row. It stands above the row's link. */
@Component({
  selector: 'amount-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <pickline-amount
      placeholder="0.00"
      [currency]="currency()"
      [formControl]="control()"
      [label]="label()"
      [name]="name()"
      [validationField]="messages()"
    />
  `,
})
export class AmountFieldComponent {
  /**
   * Null stands for an empty field, which differs from an amount of 0.
   */
  readonly control = input.required<FormControl<number | null>>();
  readonly currency = input.required<string>();
  readonly label = input.required<string>();
  /** By which the host refuses it. */
  readonly name = input.required<string>();
  readonly messages = input.required<ValidationMessageTable>();
}
