/*
 * Runs the validators on form controls and compares what they report. Two tables hold values to
 * accept and to refuse, split by whether the rule lets an empty value pass. The full name, the
 * group rules and the rich-text limits have tests of their own, because their input or their error
 * has a special shape. Two further suites check that a maximum length can be found among a
 * control's validators, and that the server's rules report the expected error keys.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { Country } from '@app/core/model/country';
import { getControlMaxLength } from '../get-control-max-length';
import { BackendValidationMapper } from './backend-validation-mapper';
import { FormValidators } from './form-validators';
import { PasswordValidators } from './password-validators';
import { RichTextValidators } from './rich-text-validators';

/**
 * A validator returns null when it has nothing to report. The rules read `value` from a control,
 * so the bare value is wrapped in one.
 */
const passes = (validator: ValidatorFn, value: unknown) => validator(new FormControl(value)) === null;
/**
 * None of these uses `this`, so they still work when taken off the class.
 */
const { alpha, alphaNumDashDots, url, facebook, twitter, linkedin, youtube, ein, accepted, requiredSize } = FormValidators;

describe('FormValidators', () => {
  // The key names the test; the lists hold what the validator must accept and what it must refuse.
  // An empty value belongs in neither, as the test below tries it on each entry.
  const cases: Record<string, [ValidatorFn, good: unknown[], bad: unknown[]]> = {
    alpha: [alpha, ['Anna', 'José'], ['Anna2', 'Mary Ann', "O'Neil"]],
    alphaNumDashDots: [alphaNumDashDots, ["Mary-Ann O'Neil Jr. 3", 'A.B.', 'O’Neil'], ['a@b', 'Анна', 'a_b']],
    personName: [FormValidators.personName, ['Mary-Ann', 'O’Neil Jr.', 'José', 'Анна '], ['Smith, Jr.', 'Robert (Bob)', '李', 'Anna2']],
    url: [
      url,
      ['example.com', 'https://www.example.com/a?b=c', 'http://sub.example.co.uk:8080', 'münchen.de'],
      ['example', 'exa mple.com', 'javascript:alert(1)', 'mailto:a@example.com', 'ftp://example.com', 'http://1.2.3', 'a..com'],
    ],
    facebook: [
      facebook,
      ['https://www.facebook.com/anna', 'm.facebook.com/profile.php?id=1'],
      ['facebook.com', 'notfacebook.com/anna', 'a.com/facebook.com'],
    ],
    twitter: [twitter, ['twitter.com/anna', 'https://x.com/anna'], ['fox.com/anna', 'x.com/']],
    linkedin: [linkedin, ['https://www.linkedin.com/in/anna'], ['linkedin.org/in/anna']],
    youtube: [
      youtube,
      ['https://www.youtube.com/watch?t=1&v=dQw4w9WgXcQ', 'youtu.be/dQw4w9WgXcQ?t=1', 'https://youtube.com/shorts/dQw4w9WgXcQ'],
      ['https://www.youtube.com/@anna', 'https://youtube.com/watch?v=short', 'vimeo.com/dQw4w9WgXcQ'],
    ],
    ein: [ein, ['12-3456789', '123456789', 123456789], ['123-45-6789', '12-345678']],
    ssn: [
      FormValidators.ssn(),
      ['123-45-6789', '123456789'],
      ['000-45-6789', '666-45-6789', '912-45-6789', '123-00-6789', '123-45-0000', '12-3456789'],
    ],
    sin: [FormValidators.ssn(Country.Canada), ['046 454 286', '046454286'], ['046 454 287', '046']],
    phoneNumber: [FormValidators.phoneNumber(), ['12133734253', '442071838750'], ['2133734253', '1213', 'phone']],
    phoneCountry: [FormValidators.phoneCountry(Country.USA), ['12133734253'], ['14165550123', '442071838750']],
    customPattern: [FormValidators.customPattern(/^[A-Z]+$/g, 'descriptorCode'), ['AB', 'CD'], ['ab']],
    equal: [FormValidators.equal('delete'), ['delete'], ['Delete']],
    notEqual: [FormValidators.notEqual(3), [4, '3'], [3]],
    includedIn: [FormValidators.includedIn([1, { id: 2 }]), [1, { id: 2 }], [2, { id: 3 }]],
    notIncludedIn: [FormValidators.notIncludedIn(['Pool']), ['Gym'], ['Pool']],
    'notInitValue of a text': [FormValidators.notInitValue('Anna'), ['Ann', ''], ['Anna']],
    'notInitValue of a list': [FormValidators.notInitValue([1, 2]), [[1], [1, 2, 3], [1, 3]], [[2, 1]]],
    'notInitValue of a date': [FormValidators.notInitValue(new Date(1)), [new Date(2)], [new Date(1)]],
  };

  it.each(Object.entries(cases))('%s tells right from wrong, and leaves an empty value alone', (_name, [validator, good, bad]) => {
    // The values judged wrongly are collected and compared with an empty list, so a failure shows
    // which ones they are.
    expect(good.filter((value) => !passes(validator, value))).toEqual([]);
    expect(bad.filter((value) => passes(validator, value))).toEqual([]);
    // Leaving these alone lets an optional field stay blank; `required` is added where it may not.
    expect([null, '', undefined].every((value) => passes(validator, value))).toBe(true);
  });

  // These rules would fail the check for empty values above, so they have a table of their own,
  // with null or an empty text among the values to refuse.
  it.each<[string, ValidatorFn, good: unknown[], bad: unknown[]]>([
    ['accepted', accepted, [true, 1], [false, 0, null]],
    ['requiredSize', requiredSize, [1, 0.5, '20'], [0, null, '']],
    ['arrayMinLength', FormValidators.arrayMinLength(1), [[1]], [[], null]],
    ['passwordRegister', PasswordValidators.passwordRegister, ['aB'], ['  ', 'ab', 'AB', null]],
    ['passwordSpecial', PasswordValidators.passwordSpecial, ['a1'], ['', 'ab', null]],
  ])('%s refuses an empty value too', (_name, validator, good, bad) => {
    expect(good.filter((value) => !passes(validator, value))).toEqual([]);
    expect(bad.filter((value) => passes(validator, value))).toEqual([]);
  });

  // `Anna` is a single part, so the last name is missing. The blank before `Smith` leaves an empty
  // first part, so there the first name is missing. Three names pass, as only the first two parts
  // are looked at.
  it.each([
    ['Anna', { fullNameLastNameRequired: true }],
    [' Smith', { fullNameFirstNameRequired: true }],
    ['Anna Maria Smith', null],
    ['', null],
  ])('asks for both names: %o', (name, errors) => {
    expect(FormValidators.fullName()(new FormControl(name))).toEqual(errors);
  });

  // `title` is a text and does not count, and `director` is checked in both groups, so `owner`
  // alone decides whether the count is 1 or 2.
  it('counts the checked boxes of a group among its other fields', () => {
    const group = (owner: boolean) =>
      new FormGroup({ title: new FormControl('CEO'), owner: new FormControl(owner), director: new FormControl(true) });
    expect(FormValidators.requireCheckboxesToBeChecked(2)(group(false))).toEqual({ requireCheckboxesToBeChecked: true });
    expect(FormValidators.requireCheckboxesToBeChecked(2)(group(true))).toBeNull();
  });

  it('compares passwords exactly', () => {
    const group = (one: string, other: string) =>
      new FormGroup({ password: new FormControl(one), password_confirmation: new FormControl(other) });
    // The error carries both values as typed, under `confirmPassword` and not under the name of
    // the second field.
    expect(PasswordValidators.passwordMatch()(group('Secret', 'secret'))).toEqual({
      passwordMatch: { password: 'Secret', confirmPassword: 'secret' },
    });
    expect(PasswordValidators.passwordMatch()(group('Secret', 'Secret'))).toBeNull();
    // With neither field in the group both values are undefined, which counts as a match.
    expect(PasswordValidators.passwordMatch()(new FormGroup({}))).toBeNull();
  });

  it('limits the characters that the rich-text editor counts, once it has counted', () => {
    // The markup is 10 characters long, but the editor's count is 3. The errors below must give 3
    // as the actual length, which shows that the value itself is not measured.
    const control = Object.assign(new FormControl('<b>abc</b>'), { meta: { characters: 3 } });
    expect(RichTextValidators.maxCharacters(2)(control)).toEqual({ vellumMaxCharacters: { requiredLength: 2, actualLength: 3 } });
    expect(RichTextValidators.minCharacters(4)(control)).toEqual({ vellumMinCharacters: { requiredLength: 4, actualLength: 3 } });
    // A count equal to the limit is still allowed.
    expect(RichTextValidators.maxCharacters(3)(control)).toBeNull();
    // This control has no `meta`, so even a minimum of 4 reports nothing.
    expect(RichTextValidators.minCharacters(4)(new FormControl(''))).toBeNull();
  });
});

describe('getControlMaxLength', () => {
  it('finds the limit among all rules of the application', () => {
    // Validators without a maximum length, from the forms library and from this application, must
    // neither be mistaken for one nor break the search.
    const others = [
      Validators.required,
      Validators.email,
      Validators.pattern('a+'),
      alpha,
      url,
      FormValidators.fullName(),
      FormValidators.phoneNumber(),
    ];
    // The limit stands between other rules, so looking at just the first or the last validator
    // would not find it.
    expect(getControlMaxLength(new FormControl('', [...others, Validators.maxLength(255), FormValidators.notInitValue('')]))).toBe(255);
    // No limit is null, not 0; the same goes for a control that is not there.
    expect(getControlMaxLength(new FormControl('', Validators.required))).toBeNull();
    expect(getControlMaxLength(undefined)).toBeNull();
  });
});

describe('BackendValidationMapper', () => {
  // Only the keys of the errors are compared, in order. A control without errors has null there,
  // which becomes an empty list.
  const errorsOf = (rules: unknown[], value: unknown) =>
    Object.keys(new FormControl(value, BackendValidationMapper.mapBackendValidation(rules)).errors ?? {});

  // With `string` in the list the limits apply to the length, so `ab` is too short for 3. Without
  // it they apply to the value: 0 is below 1 and 6 is above 5. The object and `nullable` add no
  // validator, which leaves `required` alone to report the empty text.
  it.each([
    [['required', 'string', 'min:3', 'max:5'], 'ab', ['minlength']],
    [['required', 'string', 'min:3', 'max:5'], 'abcdef', ['maxlength']],
    [['min:1', 'max:5'], 0, ['min']],
    [['min:1', 'max:5'], 6, ['max']],
    [['required', { rule: 'exists' }, 'nullable'], '', ['required']],
  ])('turns %o into validators: %o → %o', (rules, value, errors) => {
    expect(errorsOf(rules, value)).toEqual(errors);
  });
});
