/*
 * Draws five inputs for one reference inside a form group that the parent hands in. The component
 * holds no form state of its own: the names in the template have to match the controls built by
 * ReferenceFormModel, whose validators decide what counts as valid.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RequireFieldsDirective } from '@app/ui/forms/guard/require-fields.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ReferenceFormModel } from './reference.form';

/** Who can say something about the applicant. */
@Component({
  selector: 'reference-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  hostDirectives: [{ directive: RequireFieldsDirective, inputs: ['parentFormGroup', 'requireFields'] }],
  host: { class: 'grid-form' },
  template: `
    <ng-container [formGroup]="parentFormGroup()">
      <pickline-input data-test="name" formControlName="name" i18n-label label="Name" validationField />
      <pickline-input
        class="g-col-md-12"
        data-test="relationship"
        formControlName="relationship"
        i18n-label
        label="Relationship"
        validationField
      />
      <pickline-number class="g-col-md-12" data-test="years" formControlName="years" i18n-label label="Years known" validationField />
      <pickline-input class="g-col-md-12" data-test="email" formControlName="email" i18n-label label="Email" type="email" validationField />
      <pickline-phone class="g-col-md-12" data-test="phone" formControlName="phone" i18n-label label="Phone" validationField />
    </ng-container>
  `,
})
export class ReferenceFieldsComponent {
  /**
   * Required, so reading it before the parent has bound it throws. The host directive exposes an
   * input of the same name, so a single binding in the parent's template feeds both.
   */
  readonly parentFormGroup = input.required<ReferenceFormModel['formGroup']>();
}
