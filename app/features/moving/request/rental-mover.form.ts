/*
 * Builds the form of a moving request. Its controls are named like the fields of PaidServiceItem,
 * so an item can fill the form and the form's value can be spread over an item.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { MoveWeight } from '../api/moving';

const { required, email, minLength } = Validators;
const text = (...validators: (typeof required)[]) => new FormControl('', { nonNullable: true, validators });

/**
 * Only the email may stay empty, since Validators.email accepts an empty string.
 */
export const rentalMoverForm = () =>
  new FormGroup({
    zip_from: text(required, minLength(5)),
    zip_to: text(required, minLength(5)),
    date: text(required),
    weight: new FormControl<MoveWeight | null>(null, required),
    first_name: text(required),
    last_name: text(required),
    email: text(email),
    phone: text(required, FormValidators.phoneNumber()),
  });

export type RentalMoverForm = ReturnType<typeof rentalMoverForm>;
