/*
 * Edits the features of a unit in a dialog. The form model turns the given data into a group, and
 * that one group goes both to the dialog's form and to the features fields, so they work on the
 * same controls.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { FormPartComponent } from '@app/ui/patterns/form/form-part.component';
import { UnitEditFeaturesComponent } from '../../shared/unit-edit-features.component';
import { type UnitFeatures, UnitFeaturesFormModel } from '../unit-features-form.model';

@Component({
  selector: 'unit-features-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPartComponent, PicklineFormsModule, UnitEditFeaturesComponent],
  template: `<form formPart heading="Unit features" i18n-heading [formGroup]="form"><unit-edit-features [unitFormGroup]="form" /></form>`,
})
export class UnitFeaturesModalComponent extends ModalBase<UnitFeatures, UnitFeatures> {
  /**
   * Used whole, while the details dialog picks a single control out of its model.
   */
  protected readonly form = new UnitFeaturesFormModel(this.modalRef.data).formGroup;
}
