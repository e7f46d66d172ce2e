import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { Application } from '../api/application';

/** Drawn by `application-property-form`, which chooses the unit of a property that has only one. */
export class ApplicationPropertyForm extends FormModel {
  override readonly formGroup;

  constructor(application?: Partial<Pick<Application, 'property_id' | 'unit_id'>>) {
    super();
    this.formGroup = new FormGroup({
      property_id: new FormControl(application?.property_id ?? null, Validators.required),
      unit_id: new FormControl(application?.unit_id ?? null),
    });
  }
}
