import { InjectionToken } from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { pluralForm } from '../../services/text/plural-form';

/** A text, or a function of the error's parameters and the field's value. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each error key has parameters of its own
export type ValidationMessage = string | ((parameters: any, value?: unknown) => string);
export type ValidationMessageTable = Record<string, ValidationMessage>;

/** Texts for the fields below the place where they are provided. */
export const VALIDATION_MESSAGE = new InjectionToken<ValidationMessageTable>('VALIDATION_MESSAGE');
/** Said of an error that no table knows. */
export const VALIDATION_FALLBACK = new InjectionToken<ValidationMessage>('VALIDATION_FALLBACK');

const invalidValue = $localize`Invalid value`;
const required = $localize`Required field`;
const characters = (count: number) => pluralForm(count, { single: $localize`character`, plural: $localize`characters` });
const atLeast = (count: number) => $localize`Must be at least ${count}:count: ${characters(count)}:characters:.`;
const lessThan = (count: number) => $localize`Must be less than ${count}:count: ${characters(count)}:characters:.`;
/** A year has no comma. */
const inFull = (number: number) => number.toLocaleString('en-US', { maximumFractionDigits: 10, useGrouping: number >= 10_000 });
const website = (example: string) => $localize`Format is invalid. Website format is ${example}:example:`;

export const ValidationMessages: ValidationMessageTable = {
  email: $localize`Email is not valid`,
  // Fields that make something of a text say why they can't.
  pattern: (parameters) => parameters?.reason ?? invalidValue,
  required,
  accepted: $localize`Must be accepted`,
  requiredSize: required,
  alpha: $localize`May only contain letters.`,
  personName: $localize`Must be a name, without digits and signs.`,
  alphaNumDashDots: $localize`May only contain latin characters, numeric, dash, dots, apostrophe.`,
  // Dates come as they are written.
  min: ({ min }) =>
    typeof min === 'string' ? $localize`Choose ${min}:day: or a later day` : $localize`Must be at least ${inFull(min)}:min:`,
  max: ({ max }) =>
    typeof max === 'string' ? $localize`Choose ${max}:day: or an earlier day` : $localize`Must be at most ${inFull(max)}:max:`,
  whole: $localize`Must be a whole number`,
  maxlength: ({ requiredLength }) => lessThan(requiredLength),
  minlength: ({ requiredLength }) => atLeast(requiredLength),
  minCharacters: ({ minLength }) => atLeast(minLength),
  maxCharacters: ({ maxLength }) => lessThan(maxLength),
  filterLimit: ({ most }) => $localize`Choose ${most}:count: at most`,
  arrayMinLength: ({ requiredLength }) => {
    const items = pluralForm(requiredLength, { single: $localize`item`, plural: $localize`items` });
    return $localize`Must be at least ${requiredLength}:count: ${items}:items:.`;
  },
  notInitValue: $localize`Value has not changed`,
  notIncludedIn: ({ values }) => $localize`Value shouldn't be one of ${values.join(', ')}:values:`,
  includedIn: ({ values }) => $localize`Value should be one of ${values.join(', ')}:values:`,
  equal: ({ value }) => $localize`Value should be ${value}:value:`,
  notEqual: ({ value }) => $localize`Value can't be ${value}:value:`,
  url: website('https://www.example.com'),
  facebook: website('https://www.facebook.com/example'),
  twitter: website('https://twitter.com/example'),
  linkedin: website('https://www.linkedin.com/in/example'),
  youtube: $localize`Must be valid YouTube video URL`,
  ein: $localize`Must be a valid EIN`,
  poBox: $localize`PO Boxes are not allowed`,
  ssn: $localize`Must be a valid SSN`,
  sin: $localize`Must be a valid SIN`,
  fullNameFirstNameRequired: $localize`First name is required`,
  fullNameLastNameRequired: $localize`Last name is required`,
  phoneNumber: $localize`Phone is invalid or requires a country code`,
  phoneCountry: ({ country }) => $localize`Phone must be from ${country}:country:`,
  passwordSpecial: $localize`At least 1 number`,
  passwordRegister: $localize`Both upper & lowercase letters`,
  passwordMatch: $localize`The password confirmation does not match`,
  vellumMaxCharacters: ({ requiredLength }) => lessThan(requiredLength),
  vellumMinCharacters: ({ requiredLength }) => atLeast(requiredLength),
};

/** The one text for a field's errors: a missing value comes first, the others in the order of their validators. */
export const getErrorMessage = (
  errors: ValidationErrors | null | undefined,
  messages: ValidationMessageTable = {},
  value?: unknown,
  fallback: ValidationMessage = invalidValue,
): string => {
  const [first] = Object.keys(errors ?? {});
  if (!errors || first === undefined) {
    return '';
  }
  // An empty value fits every pattern: a field that reports both holds a text that it can't read, such as an impossible date.
  const key = !('required' in errors) ? first : 'pattern' in errors ? 'pattern' : 'required';
  const message = messages[key] ?? ValidationMessages[key] ?? fallback;
  return typeof message === 'function' ? message(errors[key], value) : message;
};
