import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { PetFormModel, VehicleFormModel } from '@app/features/applications/shared/belongings';
import type { EmergencyContact } from '../../contact/api/contact-fields';
import { contactFormLimits, tenantFormLimits } from '../../contact/api/contact-form-limits';
import { ContactFormModel, nameControls, reachControls } from '../../contact/shared/contact-form.model';
import { EmergencyContactFormModel } from '../../contact/shared/emergency-contact.form';
import type { TenantRecord } from '../api/tenant';

/** Drawn by `tenant-form`, which says what is required. */
export class TenantFormModel extends ContactFormModel {
  override readonly formGroup;

  constructor(tenant?: Partial<TenantRecord> | null) {
    super(tenant, tenantFormLimits.address);
    this.formGroup = new FormGroup({
      ...nameControls(tenant),
      ...reachControls(tenant),
      avatar: new FormControl(tenant?.avatar ?? null),
      middleName: new FormControl(tenant?.middleName ?? null, Validators.maxLength(contactFormLimits.name)),
      birthday: new FormControl(tenant?.birthday ?? null, Validators.maxLength(10)),
      emergency_contacts: new FormArray((tenant?.emergency_contacts ?? []).map(this.addEmergencyContactFormGroup)),
      pets: new FormArray((tenant?.pets ?? []).map((pet) => new PetFormModel(pet).formGroup)),
      vehicles: new FormArray((tenant?.vehicles ?? []).map((vehicle) => new VehicleFormModel(vehicle).formGroup)),
      files: new FormControl(tenant?.files ?? [], { nonNullable: true }),
    });
    if (this.hasAddress) this.addAddressFields();
  }

  readonly addEmergencyContactFormGroup = (contact?: Partial<EmergencyContact>) =>
    new EmergencyContactFormModel(contact, tenantFormLimits.emergencyDetails).formGroup;
}
