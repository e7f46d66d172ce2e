/*
 * Holds the details of one person who lives with the applicant or applies as well. Names, contact
 * data and relation are checked for length or format, and empty fields pass.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { Applicant } from '../api/application';

/** Drawn by `dependent-fields`. */
export class DependentFormModel extends FormModel {
  override readonly formGroup;

  /**
   * Without an applicant the form starts blank and with no invitation, so inviting somebody takes
   * a deliberate switch.
   */
  constructor(applicant?: Pick<Applicant, 'profile' | 'relation' | 'send_invitation'> | null) {
    super();
    // The fallback to an empty object lets an applicant without a profile through.
    const { name, birthday, email, phone } = applicant?.profile ?? {};
    this.formGroup = new FormGroup({
      name: new FormGroup({
        first: new FormControl(name?.first ?? null, Validators.maxLength(64)),
        last: new FormControl(name?.last ?? null, Validators.maxLength(64)),
      }),
      birthday: new FormControl(birthday ?? null),
      email: new FormControl(email ?? null, [Validators.email, Validators.maxLength(128)]),
      phone: new FormControl(phone ?? null, FormValidators.phoneNumber()),
      relation: new FormControl(applicant?.relation ?? null, Validators.maxLength(64)),
      send_invitation: new FormControl(applicant?.send_invitation ?? false, { nonNullable: true }),
    });
  }
}
