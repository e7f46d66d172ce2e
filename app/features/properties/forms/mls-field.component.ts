/*
 * Shows a number field for the MLS number, bound to a control that the parent creates and passes
 * in.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';

/** The number under which brokers find a home. */
@Component({
  selector: 'mls-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `<pickline-number
    data-test="mls"
    i18n-label
    isWhole
    label="MLS number"
    [formControl]="control()"
    [validationField]="messages"
  />`,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class MlsFieldComponent {
  readonly control = input.required<FormControl<number | null | undefined>>();

  /**
   * The min text belongs to the error of Validators.min. The limits themselves sit on the control,
   * not here.
   */
  protected readonly messages = { whole: $localize`Must be an integer`, min: $localize`Must be greater than 0` };
}
