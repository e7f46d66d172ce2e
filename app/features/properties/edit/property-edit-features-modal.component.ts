/*
 * Lets the features of a unit be changed in a dialog, with a form built from the values that were
 * handed to it.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { FormPartComponent } from '@app/ui/patterns/form/form-part.component';
import { UnitEditFeaturesComponent } from '../shared/unit-edit-features.component';
import { type UnitFeatures, UnitFeaturesFormModel } from '../forms/unit-features-form.model';

@Component({
  selector: 'property-edit-features-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPartComponent, PicklineFormsModule, UnitEditFeaturesComponent],
  template: `<form formPart heading="Property features" i18n-heading [formGroup]="form">
    <unit-edit-features [unitFormGroup]="form" />
  </form>`,
})
export class PropertyEditFeaturesModalComponent extends ModalBase<UnitFeatures, UnitFeatures> {
  /**
   * The base class is constructed before this field is set, which is why modalRef can be read
   * here. Unlike its sibling dialogs, it uses the whole group of its model.
   */
  protected readonly form = new UnitFeaturesFormModel(this.modalRef.data).formGroup;
}
