/*
 * Turns the server's list of rules for a field into Angular validators. Whether the list holds
 * `string` decides how a limit is read: `min:3` then asks for three characters, otherwise for a
 * value of at least 3. Rules that are objects or have no counterpart here add no validator.
 */
import { type ValidatorFn, Validators } from '@angular/forms';
import { FormValidators } from './form-validators';

const generalValidationMap: Record<string, ValidatorFn> = {
  required: Validators.required,
  email: Validators.email,
  accepted: FormValidators.accepted,
  url: FormValidators.url,
  alpha: FormValidators.alpha,
};

/** The rules that the server gives for a field, as far as the client can check them. */
export class BackendValidationMapper {
  static mapBackendValidation(rules: readonly unknown[]): ValidatorFn[] {
    const isText = rules.includes('string');
    return rules.flatMap((rule) => (typeof rule === 'string' ? (toValidator(rule, isText) ?? []) : []));
  }
}

function toValidator(rule: string, isText: boolean): ValidatorFn | undefined {
  // `max:5` gives the kind `max` and the limit `5`; without a match both stay undefined, and the
  // whole rule is looked up by name.
  const [, kind, limit] = rule.match(/(min|max):(\d+(?:\.\d+)?)/) ?? [];
  switch (kind) {
    case 'min':
      return isText ? Validators.minLength(Number(limit)) : Validators.min(Number(limit));
    case 'max':
      return isText ? Validators.maxLength(Number(limit)) : Validators.max(Number(limit));
    default:
      return generalValidationMap[rule];
  }
}
