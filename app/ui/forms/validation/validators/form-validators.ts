/*
 * Builds the validators for the application's forms from plain yes-or-no rules. `textRule` and
 * `valueRule` wrap such a rule: they let an empty value pass and put the error under the given
 * key. Rules that must refuse an empty value, such as `accepted` and `requiredSize`, are written
 * without these wrappers. Members that need no settings are validators themselves, while the
 * others are called first and return one. The card rules hand the control's value to
 * `CreditCardValidators`.
 */
import type { AbstractControl, ValidationErrors, ValidatorFn } from '@angular/forms';
import { Country } from '@app/core/model/country';
import { isSameValue } from '../../../services/is-same-value';
import { CreditCardValidators } from './credit-card-validators';
import { isPhoneNumber, isPhoneOf } from './phone-rules';
import {
  hasOnlyLetters,
  hasOnlyNameCharacters,
  isEin,
  isPersonName,
  isProfileOn,
  isSin,
  isSiteAddress,
  isSsn,
  isYoutubeVideo,
} from './text-rules';

/** Judges texts and numbers; an empty value is the business of `required`, any other kind that of nobody. */
const textRule =
  (key: string, isValid: (text: string) => boolean, parameters: unknown = true): ValidatorFn =>
  ({ value }) => {
    // A number is judged by its digits, so 123456789 passes as an EIN just as the text does.
    const text = typeof value === 'number' ? String(value) : value;
    return typeof text !== 'string' || text === '' || isValid(text) ? null : { [key]: parameters };
  };

/**
 * 0 and false are values, not gaps, so `valueRule` does judge them.
 */
const isEmpty = (value: unknown) => value == null || value === '' || (Array.isArray(value) && !value.length);

/** The order of chosen items is no difference. */
const isSameChoice = (one: unknown, other: unknown): boolean =>
  Array.isArray(one) && Array.isArray(other)
    ? one.length === other.length && one.every((item) => other.some((another) => isSameValue(item, another)))
    : isSameValue(one, other);

/**
 * Unlike `textRule` this judges values of every kind, and it also lets an empty list pass.
 * `parameters` becomes the content of the error.
 */
const valueRule =
  (key: string, isValid: (value: unknown) => boolean, parameters: unknown = true): ValidatorFn =>
  ({ value }) =>
    isEmpty(value) || isValid(value) ? null : { [key]: parameters };

/** The rules of the application's forms, beside those of the forms library. */
export class FormValidators {
  static readonly alpha = textRule('alpha', hasOnlyLetters);
  static readonly alphaNumDashDots = textRule('alphaNumDashDots', hasOnlyNameCharacters);
  static readonly personName = textRule('personName', isPersonName);
  static readonly url = textRule('url', isSiteAddress);
  static readonly facebook = textRule('facebook', isProfileOn('facebook.com', 'fb.com'));
  static readonly twitter = textRule('twitter', isProfileOn('twitter.com', 'x.com'));
  static readonly linkedin = textRule('linkedin', isProfileOn('linkedin.com'));
  static readonly youtube = textRule('youtube', isYoutubeVideo);
  static readonly ein = textRule('ein', isEin);

  /**
   * Only true and the number 1 count; the text `1` is refused, and so is a missing value.
   */
  static accepted({ value }: AbstractControl): ValidationErrors | null {
    return value === true || value === 1 ? null : { accepted: true };
  }

  /** An area of nothing is none. */
  static requiredSize({ value }: AbstractControl): ValidationErrors | null {
    // `Number` turns null and an empty text into 0 and an unreadable text into NaN, and none of
    // these is above 0. The text `20` passes.
    return Number(value) > 0 ? null : { requiredSize: true };
  }

  static phoneNumber(): ValidatorFn {
    return textRule('phoneNumber', isPhoneNumber);
  }

  static phoneCountry(country: Country): ValidatorFn {
    return textRule('phoneCountry', (phone) => isPhoneOf(phone, country), { country });
  }

  /**
   * The error key changes with the country: `sin` for Canada, `ssn` for any other.
   */
  static ssn(country = Country.USA): ValidatorFn {
    return country === Country.Canada ? textRule('sin', isSin) : textRule('ssn', isSsn);
  }

  static fullName(): ValidatorFn {
    return ({ value }) => {
      // Blanks at either end leave an empty part: `Anna ` gives `Anna` and an empty text, so the
      // last name is reported.
      const [first, last] = String(value ?? '').split(/\s+/);
      return !value || (first && last)
        ? null
        : { ...(!first && { fullNameFirstNameRequired: true }), ...(!last && { fullNameLastNameRequired: true }) };
    };
  }

  /** Reports under the key of the caller, who also names its text. */
  static customPattern(pattern: RegExp, key: string): ValidatorFn {
    // `search` starts from the beginning each time, even for a pattern with the `g` flag. `test`
    // would go on from its last match and could refuse the same text on the next call.
    return textRule(key, (text) => text.search(pattern) >= 0);
  }

  static equal(value: unknown): ValidatorFn {
    return valueRule('equal', (current) => isSameChoice(current, value), { value });
  }

  static notEqual(value: unknown): ValidatorFn {
    return valueRule('notEqual', (current) => !isSameChoice(current, value), { value });
  }

  /**
   * The initial value is fixed when the rule is made. For a list of 1 and 2, the same items in
   * reverse are still unchanged and refused; clearing the field passes.
   */
  static notInitValue(initial: unknown): ValidatorFn {
    return valueRule('notInitValue', (current) => !isSameChoice(current, initial));
  }

  static includedIn(values: readonly unknown[]): ValidatorFn {
    return valueRule('includedIn', (current) => values.some((value) => isSameChoice(current, value)), { values });
  }

  static notIncludedIn(values: readonly unknown[]): ValidatorFn {
    return valueRule('notIncludedIn', (current) => !values.some((value) => isSameChoice(current, value)), { values });
  }

  static arrayMinLength(count: number): ValidatorFn {
    // A missing value has no length, so the comparison fails and the error gives 0 as the actual
    // length.
    return ({ value }) => (value?.length >= count ? null : { arrayMinLength: { requiredLength: count, actualLength: value?.length ?? 0 } });
  }

  /** For the group that holds the boxes, among other fields. */
  static requireCheckboxesToBeChecked(count = 1): ValidatorFn {
    // The value of a group is a record of its fields. Only a strict true counts, so texts and
    // numbers beside the boxes do not matter.
    return ({ value }) =>
      Object.values(value).filter((field) => field === true).length >= count ? null : { requireCheckboxesToBeChecked: true };
  }

  static validateCCNumber(): ValidatorFn {
    return ({ value }) => CreditCardValidators.ccNumberValidator(value);
  }

  static validateExpDate(): ValidatorFn {
    return ({ value }) => CreditCardValidators.expDateValidator(value);
  }

  static validateCvc(): ValidatorFn {
    return ({ value }) => CreditCardValidators.cvcValidator(value);
  }
}
