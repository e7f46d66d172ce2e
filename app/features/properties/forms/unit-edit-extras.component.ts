/*
 * Lays out the features and the description of a unit as page sections, both bound to the form
 * group handed in by the parent. The features section depends on the type of the unit, while the
 * description is there for every type.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { UnitEditFeaturesComponent } from '../shared/unit-edit-features.component';
import { unitFieldCheck } from './unit-field-check';

/** What makes a unit worth living in, as sections of a page. Phones show it in dialogs. */
@Component({
  selector: 'unit-edit-extras',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormSectionComponent, PicklineFormsModule, UnitEditFeaturesComponent, VellumEditorComponent],
  template: `
    @if (has('features')) {
      <form-section heading="Features" i18n-heading><unit-edit-features [unitFormGroup]="unitFormGroup()" /></form-section>
    }
    <form-section heading="Description" i18n-heading>
      <ng-container [formGroup]="unitFormGroup()"
        ><vellum-editor formControlName="description" type="light" validationField
      /></ng-container>
    </form-section>
  `,
})
export class UnitEditExtrasComponent {
  readonly unitFormGroup = input.required<FormGroup>();

  /**
   * Each call looks at the type anew, so the features section comes and goes as the type changes.
   * The input has to be declared above, since it is passed on during initialisation.
   */
  protected readonly has = unitFieldCheck(this.unitFormGroup);
}
