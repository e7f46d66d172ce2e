/*
 * Checks a password for letters of both cases, for a digit, and for agreement with its
 * confirmation.
 */
import type { AbstractControl, ValidationErrors, ValidatorFn } from '@angular/forms';

export class PasswordValidators {
  static passwordRegister({ value }: AbstractControl): ValidationErrors | null {
    // A missing password already fails the first test, so the second needs no fallback. Only the
    // letters a to z count, in either case.
    return /[a-z]/.test(value ?? '') && /[A-Z]/.test(value) ? null : { passwordRegister: true };
  }

  static passwordSpecial({ value }: AbstractControl): ValidationErrors | null {
    return /[0-9]/.test(value ?? '') ? null : { passwordSpecial: true };
  }

  /** For the group that holds both fields. */
  static passwordMatch(passwordName = 'password', confirmationName = 'password_confirmation'): ValidatorFn {
    return (group) => {
      // A field that is not in the group reads as undefined, so two absent fields agree.
      const password = group.get(passwordName)?.value;
      const confirmPassword = group.get(confirmationName)?.value;
      return password === confirmPassword ? null : { passwordMatch: { password, confirmPassword } };
    };
  }
}
