import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { RequireControlDirective } from '@app/ui/forms/guard/require-control.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import type { EmergencyContactFormGroup } from './emergency-contact.form';

/** Whom to call. */
@Component({
  selector: 'emergency-contact',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, RequireControlDirective, VellumEditorComponent],
  template: `
    <ng-container [formGroup]="parentFormGroup()">
      <pickline-input class="g-col-md-12" formControlName="name" i18n-label label="Name" validationField [requireControl]="isRequired()" />
      <pickline-input class="g-col-md-12" formControlName="relationship" i18n-label label="Relationship" validationField />
      <pickline-input
        class="g-col-md-12"
        formControlName="email"
        i18n-label
        label="Email"
        type="email"
        validationField
        [requireControl]="isRequired()"
      />
      <pickline-phone
        class="g-col-md-12"
        formControlName="phone"
        i18n-label
        label="Phone"
        validationField
        [requireControl]="isRequired()"
      />
      <vellum-editor formControlName="details" i18n-label label="Details" type="light" validationField />
    </ng-container>
  `,
  host: { class: 'grid-form' },
})
export class EmergencyContactComponent {
  readonly parentFormGroup = input.required<EmergencyContactFormGroup>();
  /** All but the relationship and the details. */
  readonly isRequired = input(false, { transform: booleanAttribute });
}
