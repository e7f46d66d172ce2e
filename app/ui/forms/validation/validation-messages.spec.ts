/*
 * Checks which single text is chosen for a set of errors, first with the built-in table, then with
 * a field's own texts, and finally for each built-in key.
 */
import { FormControl, Validators } from '@angular/forms';
import { ValidationMessages, getErrorMessage } from './validation-messages';

describe('getErrorMessage', () => {
  // Order matters in rows with two keys: the first wins, except that `required` goes before others
  // and `pattern` before `required`. Numbers get commas from 10,000 on, so 2026 stays whole.
  it.each([
    [{ maxlength: { requiredLength: 1 } }, 'Must be less than 1 character.'],
    [{ vellumMinCharacters: { requiredLength: 20 } }, 'Must be at least 20 characters.'],
    [{ min: { min: 0.01, actual: 0 } }, 'Must be at least 0.01'],
    [{ max: { max: 1250000, actual: 1250001 } }, 'Must be at most 1,250,000'],
    [{ max: { max: 2026, actual: 2027 } }, 'Must be at most 2026'],
    [{ required: true, pattern: { reason: 'February 2027 has 28 days' } }, 'February 2027 has 28 days'],
    [{ includedIn: { values: ['a', 'b'] } }, 'Value should be one of a, b'],
    [{ email: true, required: true }, 'Required field'],
    [{ required: true, pattern: true }, 'Invalid value'],
    [{ passwordRegister: true, passwordSpecial: true }, 'Both upper & lowercase letters'],
    [{ ccNumber: true }, 'Invalid value'],
    [{}, ''],
    [null, ''],
  ])('says of %o: %s', (errors, text) => {
    expect(getErrorMessage(errors)).toBe(text);
  });

  it('prefers the texts of the field, which may depend on its value', () => {
    const control = new FormControl('Pool', Validators.maxLength(3));
    const messages = {
      maxlength: ({ requiredLength }: { requiredLength: number }, value: unknown) => `${value} is over ${requiredLength}`,
    };
    expect(getErrorMessage(control.errors, messages, control.value)).toBe('Pool is over 3');
    // A blank text is still a text: only null or undefined falls through to the next table.
    expect(getErrorMessage({ required: true }, { required: ' ' })).toBe(' ');
  });

  it('has a text for every key, whatever its parameters', () => {
    // Holds every parameter the texts read. A new text that reads another one needs it added here,
    // or "undefined" turns up in the result.
    const parameters = {
      min: 1,
      max: 1,
      actual: 1,
      requiredLength: 1,
      minLength: 1,
      maxLength: 1,
      values: [1],
      value: 1,
      most: 1,
      country: 'US',
    };
    const texts = Object.keys(ValidationMessages).map((key) => getErrorMessage({ [key]: parameters }));
    expect(texts.filter((text) => !text || /undefined|NaN|object/.test(text))).toEqual([]);
  });
});
