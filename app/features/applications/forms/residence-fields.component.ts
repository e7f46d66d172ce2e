/*
 * Joins a residence form group from the parent to an HTML template, together with a currency and a
 * signal made from the group's value. It creates no controls itself.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RequireFieldsDirective } from '@app/ui/forms/guard/require-fields.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ResidenceFormModel } from './residence.form';

/** Where somebody lives or has lived, and whom to ask about it. */
@Component({
  selector: 'residence-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  hostDirectives: [{ directive: RequireFieldsDirective, inputs: ['parentFormGroup', 'requireFields'] }],
  host: { class: 'grid-form' },
  templateUrl: './residence-fields.component.html',
})
export class ResidenceFieldsComponent {
  readonly parentFormGroup = input.required<ResidenceFormModel['formGroup']>();
  /** Of the home that somebody applies for. */
  readonly currency = input<string>();

  /**
   * The group is handed over as a function, since reading a required input while the fields are
   * being initialised would throw.
   */
  protected readonly value = controlValueSignal(() => this.parentFormGroup());
}
