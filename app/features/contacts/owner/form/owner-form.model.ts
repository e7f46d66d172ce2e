import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { EmergencyContact } from '../../contact/api/contact-fields';
import { contactFormLimits, ownerFormLimits } from '../../contact/api/contact-form-limits';
import { ContactFormModel, businessControls, nameControls, reachControls } from '../../contact/shared/contact-form.model';
import { EmergencyContactFormModel } from '../../contact/shared/emergency-contact.form';
import type { Owner } from '../api/owner';

/** Drawn by `owner-form`, which says what is required. */
export class OwnerForm extends ContactFormModel {
  override readonly formGroup;

  constructor(owner?: Partial<Owner> | null) {
    super(owner, ownerFormLimits.address);
    this.formGroup = new FormGroup({
      ...nameControls(owner),
      ...reachControls(owner),
      ...businessControls(owner),
      avatar: new FormControl(owner?.avatar ?? null),
      middleName: new FormControl(owner?.middleName ?? null, Validators.maxLength(contactFormLimits.name)),
      files: new FormControl(owner?.files ?? [], { nonNullable: true }),
    });
    this.addAddressFields();
    if (owner?.emergency_contact) this.addEmergencyContact(owner.emergency_contact);
  }

  addEmergencyContact(contact?: EmergencyContact): void {
    this.setEmergencyContact(new EmergencyContactFormModel(contact, ownerFormLimits.emergencyDetails).formGroup);
  }

  /** It is sent as nothing. */
  removeEmergencyContact(): void {
    this.setEmergencyContact(new FormControl(null));
  }

  private setEmergencyContact(control: FormControl | FormGroup): void {
    (this.formGroup as FormGroup).setControl('emergency_contact', control);
  }
}
