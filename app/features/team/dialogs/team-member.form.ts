/*
 * Builds the form for a team member, blank for a new one and filled from `member` for an existing
 * one. The email can be edited until the member is confirmed.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { TeamMember } from '../api/team-member';

/**
 * Makes a text control that must be filled in and that goes back to its starting value on reset.
 * Further validators run beside the required check.
 */
const required = (value = '', ...validators: (typeof Validators.required)[]) =>
  new FormControl(value, { nonNullable: true, validators: [Validators.required, ...validators] });

export class TeamMemberForm extends FormModel {
  override readonly formGroup;

  constructor(member?: TeamMember) {
    super();
    // The office phone may stay empty and is null when the member has none.
    this.formGroup = new FormGroup({
      allowedProperties: new FormControl<readonly number[]>(member?.allowedProperties ?? [], { nonNullable: true }),
      firstName: required(member?.firstName, Validators.maxLength(32)),
      lastName: required(member?.lastName, Validators.maxLength(32)),
      email: required(member?.email, Validators.email),
      phone: required(member?.phone, FormValidators.phoneNumber()),
      office_phone: new FormControl(member?.office_phone ?? null, FormValidators.phoneNumber()),
    });
    // It is how the member signs in.
    this.toggleEnable('email', !member?.is_confirmed);
  }
}
