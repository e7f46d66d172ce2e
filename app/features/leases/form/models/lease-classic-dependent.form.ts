/*
 * Builds the form group for one additional occupant, filled with what is known or empty when
 * nothing is passed. Only the two names are required.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { LeaseDependent } from '../../api/lease';

/**
 * The default stands in for a missing name, so a new row starts with empty text, which the
 * required check refuses.
 */
const nameControl = (value = '') =>
  new FormControl(value, { nonNullable: true, validators: [Validators.required, Validators.maxLength(128)] });

/** Somebody who lives there without being a tenant. */
export class LeaseClassicDependentForm extends FormModel {
  override readonly formGroup;

  /**
   * A stored birthday is put into the date format of the form, and a missing one stays null.
   */
  constructor({ firstName, lastName, relation, birthday, email, phone }: Partial<LeaseDependent> = {}) {
    super();
    this.formGroup = new FormGroup({
      firstName: nameControl(firstName),
      lastName: nameControl(lastName),
      relation: new FormControl(relation ?? null, Validators.maxLength(256)),
      birthday: new FormControl(birthday ? DateTime.from(birthday).format() : null),
      email: new FormControl(email ?? null, Validators.email),
      phone: new FormControl(phone ?? null),
    });
  }
}

export type LeaseClassicDependentGroup = LeaseClassicDependentForm['formGroup'];
