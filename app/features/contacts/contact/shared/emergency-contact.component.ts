/*
 * Draws the inputs for one emergency contact inside a form group that the parent owns. The host
 * directive takes the same parentFormGroup binding, together with requireFields, so the guard and
 * the inputs work on one group. Each formControlName in the template has to match a key of the
 * group built in EmergencyContactFormModel, since a key that isn't there fails only when the form
 * is drawn.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RequireFieldsDirective } from '@app/ui/forms/guard/require-fields.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import type { EmergencyContactFormGroup } from './emergency-contact.form';

/** Whom to call. */
@Component({
  selector: 'emergency-contact',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, VellumEditorComponent],
  hostDirectives: [{ directive: RequireFieldsDirective, inputs: ['parentFormGroup', 'requireFields'] }],
  template: `
    <ng-container [formGroup]="parentFormGroup()">
      <pickline-input class="g-col-md-12" formControlName="name" i18n-label label="Name" validationField />
      <pickline-input class="g-col-md-12" formControlName="relationship" i18n-label label="Relationship" validationField />
      <pickline-input class="g-col-md-12" formControlName="email" i18n-label label="Email" type="email" validationField />
      <pickline-phone class="g-col-md-12" formControlName="phone" i18n-label label="Phone" validationField />
      <vellum-editor formControlName="details" i18n-label label="Details" type="light" validationField />
    </ng-container>
  `,
  host: { class: 'grid-form' },
})
export class EmergencyContactComponent {
  /**
   * Required, so reading it before the parent has bound it throws; no group is created here as a
   * fallback.
   */
  readonly parentFormGroup = input.required<EmergencyContactFormGroup>();
}
