/*
 * Builds the form for the person whose rent is reported, with the name filled in from the user. A
 * lease has to be chosen just when the caller says that one is needed.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { User } from '@app/core/user/user';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';

const { required, maxLength, minLength } = Validators;
/**
 * A missing name becomes an empty text, which required then refuses. A reset returns to the
 * starting value and not to null.
 */
const text = (value: string | null | undefined, ...validators: (typeof required)[]) =>
  new FormControl(value ?? '', { nonNullable: true, validators });

/** For whom the bureau keeps the history. Nothing of it stays in the browser. */
export const creditBureauUserForm = ({ firstName, lastName }: Pick<User, 'firstName' | 'lastName'>, needsLease: boolean) =>
  new FormGroup({
    lease_id: new FormControl<number | null>(null, needsLease ? required : []),
    first_name: text(firstName, required, minLength(2), maxLength(20), FormValidators.alpha),
    middle_name: text('', maxLength(20)),
    last_name: text(lastName, required, minLength(2), maxLength(25)),
    ssn: text('', required, FormValidators.ssn()),
    birthday: text('', required),
    agree: new FormControl(false, { nonNullable: true, validators: FormValidators.accepted }),
  });

/**
 * Derived from the function, so a new field shows up in the type by itself.
 */
export type CreditBureauUserForm = ReturnType<typeof creditBureauUserForm>;
