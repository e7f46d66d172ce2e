import { UserLandlordMode, UserRole, UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { findInvite } from './invites';
import { findByEmail } from './users';

/** What the sign-up form sends. All of it comes from outside. */
export interface SignUp {
  firstName: string;
  lastName: string;
  email: string;
  role: string;
  mode: number | string | null;
  phone: string | null;
  company: string | null;
  number_of_units: number | string | null;
  password: string;
  password_confirmation: string;
  agree_with_terms: boolean | number;
  agree_for_messaging: boolean | number;
  application_invitation: string;
  apply_listing_id: string;
  invite_token: string;
}

const REQUIRED = 'Required field';
/** Open to everybody. Owners are invited, and staff never sign up. */
const OPEN_ROLES: unknown[] = [UserRole.Landlord, UserRole.Tenant, UserRole.Professional];

type Errors = Record<string, string>;

export function emailErrors(call: Call, email: unknown): Errors {
  if (!email) return { email: REQUIRED };
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(String(email).trim())) return { email: 'Email is not valid' };
  return findByEmail(call, String(email)) ? { email: 'There is an account with this email already. Please sign in.' } : {};
}

export function roleErrors(call: Call, { application_invitation, apply_listing_id, invite_token, mode, role }: Partial<SignUp>): Errors {
  const invited = UserRoleHelper.fromClient(findInvite(call, invite_token)?.allow_role);
  const given = application_invitation || apply_listing_id ? UserRole.Tenant : invited;
  if (given ? role !== given : !OPEN_ROLES.includes(role)) return { role: 'This account type is not open to you.' };
  const isModeKnown = [UserLandlordMode.Landlord, UserLandlordMode.PM].includes(Number(mode));
  return role === UserRole.Landlord && !isModeKnown ? { mode: REQUIRED } : {};
}

/** What has to be known of everybody, however they sign in. */
export function personErrors({ firstName, lastName, number_of_units, phone, role }: Partial<SignUp>): Errors {
  const isBusiness = role === UserRole.Landlord;
  return {
    ...nameErrors('firstName', firstName),
    ...nameErrors('lastName', lastName),
    ...(isBusiness && !/^\+?\d{8,15}$/.test(phone ?? '') && { phone: 'Phone is invalid or requires a country code' }),
    ...(isBusiness &&
      !(Number(number_of_units) > 0) && { number_of_units: String(number_of_units ?? '') ? 'Must be at least 1.' : REQUIRED }),
  };
}

function nameErrors(field: string, name = ''): Errors {
  const { length } = name.trim();
  if (length >= 2 && length <= 32) return {};
  return { [field]: length ? 'Must be 2 to 32 characters long.' : REQUIRED };
}

export function passwordErrors({ password = '', password_confirmation }: Partial<SignUp>): Errors {
  const isStrong = password.length >= 8 && /[a-z]/.test(password) && /[A-Z]/.test(password) && /\d/.test(password);
  if (!isStrong) return { password: 'Use at least 8 characters, with a number and both upper & lowercase letters.' };
  return password === password_confirmation ? {} : { password_confirmation: 'The password confirmation does not match' };
}

export const termsErrors = ({ agree_with_terms }: Partial<SignUp>): Errors =>
  agree_with_terms ? {} : { agree_with_terms: 'Must be accepted' };
