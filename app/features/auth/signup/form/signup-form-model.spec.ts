/*
 * Checks when the sign-up form is valid and how it follows the role. Each case starts from the
 * same complete person and changes only what it is about, so that a failure points to one rule.
 */
import { UserRole } from '@app/core/user/user-role';
import { SignupFormModel } from './signup-form-model';

/**
 * Enough for a tenant, but not for a landlord, who also needs the values of `business`.
 */
const person = {
  firstName: 'Ada',
  lastName: 'Wolf',
  email: 'ada@new.test',
  password: 'Demo-1234',
  password_confirmation: 'Demo-1234',
  agree_with_terms: true,
};
const business = { phone: '12125550123', number_of_units: 4 };

const filled = (role: UserRole) => {
  // The role goes in through the constructor, so the rules for it apply before anything is filled
  // in.
  const { formGroup } = new SignupFormModel({ role });
  formGroup.patchValue(person);
  return formGroup;
};

describe('SignupFormModel', () => {
  // Each row holds a title, the role, what is laid over `person`, and the expected validity. The
  // password rows change the confirmation too, so that a mismatch can't be what makes them fail.
  it.each([
    ['a landlord without a business', UserRole.Landlord, {}, false],
    ['a landlord', UserRole.Landlord, business, true],
    ['a tenant', UserRole.Tenant, {}, true],
    ['a first name of one letter', UserRole.Tenant, { firstName: 'A' }, false],
    ['a first name of two letters', UserRole.Tenant, { firstName: 'Al' }, true],
    ['a last name of 32 letters', UserRole.Tenant, { lastName: 'W'.repeat(32) }, true],
    ['a last name of 33 letters', UserRole.Tenant, { lastName: 'W'.repeat(33) }, false],
    ['another confirmation', UserRole.Tenant, { password_confirmation: 'Demo-12345' }, false],
    ['a password in small letters', UserRole.Tenant, { password: 'demo-1234', password_confirmation: 'demo-1234' }, false],
    ['a password without a digit', UserRole.Tenant, { password: 'Demo-Demo', password_confirmation: 'Demo-Demo' }, false],
    ['terms that are not accepted', UserRole.Tenant, { agree_with_terms: false }, false],
  ])('judges %s', (_case, role, values, isValid) => {
    const form = filled(role);
    form.patchValue(values);
    expect(form.valid).toBe(isValid);
  });

  it('asks a landlord for a phone number, and forgets it with the role', () => {
    const form = filled(UserRole.Landlord);
    expect(form.value.phone).toBe('1');
    // The model reacts synchronously, so the next line can already look at the result.
    form.patchValue({ role: UserRole.Tenant });
    expect(form.value.phone).toBeNull();
    expect(form.valid).toBe(true);
  });
});
