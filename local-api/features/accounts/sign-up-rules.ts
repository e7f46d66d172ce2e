/*
 * Checks a sign-up form and reports what is wrong with it, field by field. Each check returns an
 * object from field name to message, and an empty object means no objection, so a caller can merge
 * several results and refuse the form once. The email and role checks also depend on the call: its
 * host, the stored accounts, the invitation and the sign-up this visitor has already begun. The
 * other checks look at the form alone.
 */
import { UserLandlordMode, UserRole, UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { anything, maybe, type Sent, text, whole, yesNo } from '../../core/fields';
import { readHost } from '../../core/host';
import { dayIn } from '../../core/time';
import { goneFrom, hasOpenBrand } from '../../core/user';
import { dayText } from '../feed/texts';
import { findInvite } from './invites';
import { findBegun } from './pending-sign-in';
import { INVITED, findByEmail, isInvited } from './users';

const entry = maybe(text(200));

/** What the sign-up form sends. The rules below say in words of their own what is missing. */
export const signUpFields = {
  firstName: entry,
  lastName: entry,
  email: entry,
  phone: entry,
  company: entry,
  role: entry,
  /** May come out of an address. */
  mode: anything,
  number_of_units: maybe(whole(0, 1e6)),
  password: entry,
  password_confirmation: entry,
  agree_with_terms: maybe(yesNo),
  agree_for_messaging: maybe(yesNo),
  affiliate_token: entry,
  application_invitation: entry,
  apply_listing_id: entry,
  invite_token: entry,
  /** Of the browser. */
  time_zone: entry,
};

export type SignUp = Sent<typeof signUpFields>;

const REQUIRED = 'Required field';
/** Open to everybody. Owners are invited, and staff never sign up. */
const OPEN_ROLES: unknown[] = [UserRole.Landlord, UserRole.Tenant, UserRole.Professional];

type Errors = Record<string, string>;

export function emailErrors(call: Call, email: SignUp['email']): Errors {
  if (!email) return { email: REQUIRED };
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email.trim())) return { email: 'Email is not valid' };
  // Nobody could use it.
  if (!hasOpenBrand({ organization: readHost(call.asked.host).organization! }, call.store)) {
    return { email: 'No new accounts are opened here at the moment.' };
  }
  const owner = findByEmail(call, email);
  // The visitor whose own begun sign-up holds this address may send the form again, for example
  // with a corrected name. Without a begun sign-up the right side is undefined, which equals no
  // id.
  if (!owner || owner.id === findBegun(call)?.id) return {};
  if (isInvited(owner)) return { email: INVITED };
  const free = goneFrom(owner, call.store);
  if (free) {
    const day = dayText(dayIn(owner.time_zone, free, 1), owner.id, call.store);
    return { email: `The account with this email was closed. You can open a new one with it from ${day} on.` };
  }
  const way = call.user ? 'Please use another one.' : 'Sign in and choose "Add account" in the account menu, or use another one.';
  return { email: `There is an account with this email already. ${way}` };
}

export function roleErrors(call: Call, { application_invitation, apply_listing_id, invite_token, mode, role }: SignUp): Errors {
  const invited = UserRoleHelper.fromClient(findInvite(call, invite_token)?.allow_role);
  // An application outranks an invite token and fixes the role to tenant. A landlord form with
  // apply_listing_id '1' is therefore refused under `role`.
  const given = application_invitation || apply_listing_id ? UserRole.Tenant : invited;
  if (given ? role !== given : !OPEN_ROLES.includes(role)) return { role: 'This account type is not open to you.' };
  // The mode may arrive as text, so '2' has to become 2 first. A missing one turns into 0 or NaN
  // and matches neither mode.
  const isModeKnown = [UserLandlordMode.Landlord, UserLandlordMode.PM].includes(Number(mode));
  return role === UserRole.Landlord && !isModeKnown ? { mode: REQUIRED } : {};
}

/** What has to be known of everybody, however they sign in. */
export function personErrors({ firstName, lastName, number_of_units, phone, role }: SignUp): Errors {
  // Phone and units are demanded of the landlord role alone. An invited owner passes without them.
  const isBusiness = role === UserRole.Landlord;
  return {
    ...nameErrors('firstName', firstName),
    ...nameErrors('lastName', lastName),
    ...(isBusiness && !/^\+?\d{8,15}$/.test(phone ?? '') && { phone: 'Phone is invalid or requires a country code' }),
    ...(isBusiness && !number_of_units && { number_of_units: number_of_units === 0 ? 'Must be at least 1.' : REQUIRED }),
  };
}

export function nameErrors(field: string, name: SignUp['firstName']): Errors {
  // Only the trimmed length counts: ' A ' has length 1 and is too short, while null and blanks
  // have length 0 and count as missing.
  const { length } = name?.trim() ?? '';
  if (length >= 2 && length <= 32) return {};
  return { [field]: length ? 'Must be 2 to 32 characters long.' : REQUIRED };
}

export function passwordErrors({ password, password_confirmation }: SignUp): Errors {
  // Letters are matched as plain a-z and A-Z, so 'demo-1234' fails for want of a capital. The
  // confirmation is compared only once the password is strong, hence at most one of the two fields
  // is reported.
  const isStrong = password && password.length >= 8 && /[a-z]/.test(password) && /[A-Z]/.test(password) && /\d/.test(password);
  if (!isStrong) return { password: 'Use at least 8 characters, with a number and both upper & lowercase letters.' };
  return password === password_confirmation ? {} : { password_confirmation: 'The password confirmation does not match' };
}

export const termsErrors = ({ agree_with_terms }: SignUp): Errors => (agree_with_terms ? {} : { agree_with_terms: 'Must be accepted' });
