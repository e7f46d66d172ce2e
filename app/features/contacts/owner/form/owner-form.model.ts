/*
 * Holds the controls of the full owner form, filled from an owner or left empty. The emergency
 * contact is the one part that changes its shape: under the key `emergency_contact` stands either
 * a group of fields or a single control holding null, and both go through `setEmergencyContact`.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { EmergencyContact } from '../../contact/api/contact-fields';
import { contactFormLimits, ownerFormLimits } from '../../contact/api/contact-form-limits';
import { addressControls, businessControls, nameControls, reachControls } from '../../contact/shared/contact-form.model';
import { type EmergencyContactFormGroup, EmergencyContactFormModel } from '../../contact/shared/emergency-contact.form';
import type { Owner } from '../api/owner';

/** Drawn by `owner-form`, which says what is required. */
export class OwnerForm extends FormModel {
  override readonly formGroup;

  constructor(owner?: Partial<Owner> | null) {
    super();
    this.formGroup = new FormGroup({
      ...nameControls(owner),
      ...reachControls(owner),
      ...addressControls(owner, ownerFormLimits.address),
      ...businessControls(owner),
      avatar: new FormControl(owner?.avatar ?? null),
      middleName: new FormControl(owner?.middleName ?? null, Validators.maxLength(contactFormLimits.name)),
      files: new FormControl(owner?.files ?? [], { nonNullable: true }),
    });
    // Either branch sets the control, so the key exists from the start.
    if (owner?.emergency_contact) this.addEmergencyContact(owner.emergency_contact);
    else this.removeEmergencyContact();
  }

  /** A group while there is one. */
  get emergencyContact(): EmergencyContactFormGroup | null {
    const control = this.formGroup.get('emergency_contact');
    // The kind of control is the only record of whether there is a contact; no separate flag has
    // to be kept in step.
    return control instanceof FormGroup ? (control as EmergencyContactFormGroup) : null;
  }

  addEmergencyContact(contact?: EmergencyContact): void {
    this.setEmergencyContact(new EmergencyContactFormModel(contact, ownerFormLimits.emergencyDetails).formGroup);
  }

  /** It is sent as nothing. */
  removeEmergencyContact(): void {
    // A control with null and not a missing one, so that the key stays in the form's value and a
    // removal can reach the server.
    this.setEmergencyContact(new FormControl(null));
  }

  private setEmergencyContact(control: FormControl | FormGroup): void {
    // The cast is needed because the group's inferred type has no such key. `setControl` replaces
    // whatever stood there and reports a change of value, on which `owner-form` relies.
    (this.formGroup as FormGroup).setControl('emergency_contact', control);
  }
}
