/*
 * Builds the form in which one row is corrected. The kind of contact decides on the controls, and
 * each control gets the checks that its field calls for: required, a greatest length and a format.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import {
  type ContactImportEntity,
  type ContactImportField,
  contactImportFields,
  getImportLimit,
  isRequiredInImport,
} from './api/contact-import';

const { email } = Validators;
const phone = FormValidators.phoneNumber();
const rules: Partial<Record<ContactImportField, ValidatorFn>> = {
  website: FormValidators.url,
  email,
  email_2: email,
  email_3: email,
  phone,
  phone_2: phone,
};

/** For one row. What a service pro works in is one choice there, of two columns. */
export function getImportContactForm(
  entity: ContactImportEntity,
  data: Readonly<Record<string, unknown>>,
): FormGroup<Record<string, FormControl<unknown>>> {
  // Without its own control, a missing sub-category cannot make the form invalid; `category` stays
  // required.
  const fields = contactImportFields[entity].filter((field) => field !== 'sub_category');
  const toControl = (field: ContactImportField) => {
    const most = getImportLimit(entity, field);
    const rule = rules[field];
    // A missing value becomes null, while false and an empty text stay as they are. The length and
    // email checks let empty values pass, so an optional field may stay blank.
    return new FormControl<unknown>(data[field] ?? null, [
      ...(isRequiredInImport(field) ? [Validators.required] : []),
      ...(most ? [Validators.maxLength(most)] : []),
      ...(rule ? [rule] : []),
    ]);
  };
  const controls = fields.map((field): [string, FormControl<unknown>] => [field, toControl(field)]);
  // `import_to_existing` is added for each kind and has no checks; null means that the row says
  // nothing about it.
  return new FormGroup(
    Object.fromEntries([...controls, ['import_to_existing', new FormControl<unknown>(data['import_to_existing'] ?? null)]]),
  );
}
