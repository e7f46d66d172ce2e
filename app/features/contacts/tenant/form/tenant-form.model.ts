/*
 * Builds the reactive form group for a tenant, filled from a record or blank when there is none.
 * Shared contact helpers supply part of the controls; the rest is added here, with repeated parts
 * kept as rows whose factory turns one item into one form group.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormRows } from '@app/ui/forms/model/form-rows';
import { PetFormModel, VehicleFormModel } from '@app/features/applications/shared/belongings';
import type { EmergencyContact, Pet, Vehicle } from '../../contact/api/contact-fields';
import { contactFormLimits, tenantFormLimits } from '../../contact/api/contact-form-limits';
import { addressControls, nameControls, reachControls } from '../../contact/shared/contact-form.model';
import { EmergencyContactFormModel } from '../../contact/shared/emergency-contact.form';
import type { TenantRecord } from '../api/tenant';

/**
 * The argument is optional so that one factory serves both a stored contact and an empty new row.
 */
const newEmergencyContact = (contact?: EmergencyContact) =>
  new EmergencyContactFormModel(contact, tenantFormLimits.emergencyDetails).formGroup;

/** Drawn by `tenant-form`, which says what is required. */
export class TenantFormModel extends FormModel {
  /**
   * Has no type of its own: TypeScript infers it from the assignment in the constructor, which
   * keeps the type of each control.
   */
  override readonly formGroup;

  constructor(tenant?: Partial<TenantRecord> | null) {
    super();
    // Without a tenant, avatar, middleName and birthday start as null and files as an empty list.
    // A key written below a spread replaces the same key from it. As files is nonNullable, a reset
    // brings back its first value and not null.
    this.formGroup = new FormGroup({
      ...nameControls(tenant),
      ...reachControls(tenant),
      ...addressControls(tenant, tenantFormLimits.address),
      avatar: new FormControl(tenant?.avatar ?? null),
      middleName: new FormControl(tenant?.middleName ?? null, Validators.maxLength(contactFormLimits.name)),
      birthday: new FormControl(tenant?.birthday ?? null, Validators.maxLength(10)),
      emergency_contacts: new FormRows(newEmergencyContact, tenant?.emergency_contacts),
      pets: new FormRows((pet?: Pet) => new PetFormModel(pet).formGroup, tenant?.pets),
      vehicles: new FormRows((vehicle?: Vehicle) => new VehicleFormModel(vehicle).formGroup, tenant?.vehicles),
      files: new FormControl(tenant?.files ?? [], { nonNullable: true }),
    });
  }
}
