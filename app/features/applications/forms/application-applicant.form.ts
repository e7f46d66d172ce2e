/*
 * Holds what applicants say about themselves, filled from a renter profile and, where there is
 * one, the preferred move-in date. The rules here limit length and format, and an empty field
 * passes them. Which fields must be filled is decided where the form is drawn, since that depends
 * on the landlord's rules and on whether a company applies.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { Application } from '../api/application';
import type { RenterProfile } from '../api/renter-profile';

/**
 * Missing values become null, so that an untouched field and an absent one look the same to the
 * form.
 */
const text = (value: string | null | undefined, ...rules: ValidatorFn[]) => new FormControl(value ?? null, rules);

/** Drawn by `application-main-applicant-form`, which says what is required. */
export class ApplicationApplicantForm extends FormModel {
  override readonly formGroup;

  /**
   * Without a profile the text fields start as null and the applicant counts as a person.
   */
  constructor(profile?: Partial<RenterProfile & Pick<Application, 'preferred_move_in_date'>> | null) {
    super();
    const { first, middle, last, company, is_company = false } = profile?.name ?? {};
    this.formGroup = new FormGroup({
      avatar: new FormControl(profile?.avatar ?? null),
      name: new FormGroup({
        first: text(first, Validators.maxLength(64)),
        middle: text(middle, Validators.maxLength(64)),
        last: text(last, Validators.maxLength(64)),
        company: text(company, Validators.maxLength(127)),
        is_company: new FormControl(is_company, { nonNullable: true }),
      }),
      birthday: text(profile?.birthday),
      email: text(profile?.email, Validators.email, Validators.maxLength(128)),
      phone: text(profile?.phone, FormValidators.phoneNumber()),
      about: text(profile?.about, Validators.maxLength(1000)),
      preferred_move_in_date: text(profile?.preferred_move_in_date),
    });
  }
}
