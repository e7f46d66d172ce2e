/*
 * Builds the controls of a lead, filled from a given lead or from defaults, and ties two of them
 * together: the phone is required for as long as the email is blank.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { Lead } from '../api/lead';
import { LeadCategory, LeadType } from '../api/lead-terms';

/** One way to reach somebody is enough. */
export class LeadForm extends FormModel {
  override readonly formGroup;

  constructor(lead?: Partial<Lead>) {
    super();
    this.formGroup = new FormGroup({
      name: new FormControl(lead?.name ?? null, [Validators.required, Validators.maxLength(50)]),
      email: new FormControl(lead?.email ?? null, [Validators.email, Validators.maxLength(255)]),
      phone: new FormControl(lead?.phone ?? null, FormValidators.phoneNumber()),
      category: new FormControl(lead?.category ?? LeadCategory.Tenant, { nonNullable: true }),
      /** What they have asked about. */
      listing_ids: new FormControl(lead?.homes?.map(({ id }) => String(id)) ?? [], { nonNullable: true }),
      type: new FormControl(lead?.type ?? LeadType.Hot, { nonNullable: true }),
    });
    const { email, phone } = this.formGroup.controls;
    const demandPhone = (address: string | null) => {
      this.toggleRequiredValidator('phone', !address?.trim());
      phone.updateValueAndValidity();
    };
    email.valueChanges.subscribe(demandPhone);
    // valueChanges says nothing of the value a control starts with, so the rule is applied once by
    // hand.
    demandPhone(email.value);
  }
}
