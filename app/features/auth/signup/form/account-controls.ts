/*
 * Builds the controls shared by the forms that open an account and ties the business fields to the
 * chosen role. A form model spreads `accountControls` into its own group and then passes the
 * controls to `requireBusinessOfLandlords`, which follows the role for as long as the form lives.
 */
import { FormControl, Validators } from '@angular/forms';
import { type UserLandlordMode, type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { toggleRequired } from '@app/ui/forms/model/toggle-required';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { type Observable, distinctUntilChanged, map, startWith } from 'rxjs';
import { AuthTermsForm } from './auth-terms-form';

/** What is known of a new account before its owner has filled anything in. */
export interface AccountData {
  firstName?: string;
  lastName?: string;
  role?: UserRole;
  mode?: UserLandlordMode | string;
  email?: string;
  phone?: string;
  company?: string;
  number_of_units?: number;
}

/**
 * `minLength` lets an empty value pass, so `required` has to stand beside it. "A" fails, "Al"
 * passes, and 33 letters are too many.
 */
const name = [Validators.required, Validators.minLength(2), Validators.maxLength(32)];

/** The fields of every form that opens an account. What a landlord has to say besides depends on the role. */
export const accountControls = (data: AccountData) => ({
  firstName: new FormControl(data.firstName, name),
  lastName: new FormControl(data.lastName, name),
  mode: new FormControl(data.mode),
  role: new FormControl(data.role),
  email: new FormControl(data.email, [Validators.required, Validators.email]),
  phone: new FormControl(data.phone, FormValidators.phoneNumber()),
  company: new FormControl(data.company),
  number_of_units: new FormControl(data.number_of_units),
  ...new AuthTermsForm().formGroup.controls,
});

export type AccountControls = ReturnType<typeof accountControls>;

/**
 * Emits at once for the current role, then on changes. Roles are compared before the mapping, so a
 * change between two roles with the same answer emits that answer again.
 */
export const isLandlord$ = ({ role }: Pick<AccountControls, 'role'>): Observable<boolean> =>
  role.valueChanges.pipe(
    startWith(role.value),
    distinctUntilChanged(),
    map((value) => UserRoleHelper.isLandlordRole(value ?? undefined)),
  );

export function requireBusinessOfLandlords(controls: AccountControls): void {
  isLandlord$(controls).subscribe((isLandlord) => {
    toggleRequired(controls.phone, isLandlord);
    toggleRequired(controls.number_of_units, isLandlord);
  });
}
