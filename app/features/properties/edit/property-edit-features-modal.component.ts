import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { FormPartComponent } from '@app/ui/patterns/form/form-part.component';
import { UnitEditFeaturesComponent } from '../forms/unit-edit-features.component';
import { type UnitFeatures, UnitFeaturesFormModel } from '../forms/unit-features-form.model';

@Component({
  selector: 'property-edit-features-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPartComponent, UnitEditFeaturesComponent],
  template: `<form-part heading="Property features" i18n-heading [form]="form"><unit-edit-features [unitFormGroup]="form" /></form-part>`,
})
export class PropertyEditFeaturesModalComponent extends ModalBase<UnitFeatures, UnitFeatures> {
  protected readonly form = new UnitFeaturesFormModel(this.modalRef.data).formGroup;
}
