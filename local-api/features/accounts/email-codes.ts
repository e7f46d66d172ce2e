import { randomInt } from 'node:crypto';
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import type { Call } from '../../core/call';
import { table } from '../../core/feature';
import { atBrand } from '../../core/host';
import { hashPassword, isPassword } from '../../core/session';
import type { Row } from '../../core/store';
import type { User } from '../../core/user';
import { logAuthentication } from './authentication-log';
import { wrongFields } from './field-errors';

const CODE_MINUTES = 5;
/** For the form that follows the check of a code. */
const FORM_MINUTES = 10;
const TRIES = 5;

/** What a code is good for, and nothing else: the page that asks for it. */
export enum CodePurpose {
  SignIn = '/login/verify_email',
  SignUp = '/signup/verify',
  Team = '/signup/team',
  Reset = '/reset_password/code',
  NewAddress = '/settings/account/profile',
}

interface EmailCode extends Row {
  userId: number;
  purpose: CodePurpose;
  hash: string;
  until: number;
  triesLeft: number;
  isChecked?: boolean;
}

const emailCodes = table<EmailCode>('email_code');

/**
 * Of each purpose one is valid at a time: the newest. The e-mail leads to the page that asks for it,
 * unless that is a dialog in which somebody adds an account to their own.
 */
export function sendCode(call: Call, { id, email }: User, purpose: CodePurpose, params: Record<string, string> = {}): void {
  const code = makeCode(call, id, purpose);
  const isPage = !call.asked.path.startsWith('/auth/multi-accounts/');
  call.mail({
    to: email,
    subject: `Your confirmation code is ${code}`,
    text: `Enter ${code} within ${CODE_MINUTES} minutes. If you did not ask for it, ignore this e-mail.`,
    link: isPage ? pageLink(call, purpose, { email, ...params, confirmation_code: code }) : undefined,
  });
}

/** For an e-mail with words of its own. */
export function makeCode(call: Call, userId: number, purpose: CodePurpose, minutes = CODE_MINUTES): string {
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  dropCode(call, userId, purpose);
  call.store.add(emailCodes, { userId, purpose, hash: hashPassword(code), until: call.time + minutes * 60_000, triesLeft: TRIES });
  return code;
}

/** For somebody who waits for a code, but has followed the link of the e-mail on another device. */
export function sayConfirmed(call: Call, { email }: User): void {
  call.mail({
    to: email,
    subject: 'Your email is confirmed already',
    text: 'You need no code any more: just sign in.',
    link: pageLink(call, '/login', { email }),
  });
}

/** At the address that was asked, or at that of another brand. */
export function pageLink({ asked }: Call, path: string, params: Record<string, string> = {}, brand?: string): string {
  const query = new URLSearchParams(params).toString();
  const host = asked.host.replace(/^api\./, 'app.');
  return `http://${brand ? atBrand(host, brand) : host}${path}${query && `?${query}`}`;
}

/** Lets a right code pass, once. `field` is where the form shows the refusal. */
export function useCode(call: Call, userId: number | undefined, purpose: CodePurpose, code: unknown, field: string): void {
  const { id } = findCode(call, userId, purpose, code, field);
  call.store.remove(emailCodes, id);
}

/** Lets a right code pass that is to be used a little later. */
export function checkCode(call: Call, userId: number | undefined, purpose: CodePurpose, code: unknown, field: string): void {
  const { id } = findCode(call, userId, purpose, code, field);
  call.store.change(emailCodes, id, { isChecked: true });
}

function findCode(call: Call, userId: number | undefined, purpose: CodePurpose, code: unknown, field: string): EmailCode {
  const { store, time } = call;
  const sent = store.by(emailCodes, 'userId', userId).find((each) => each.purpose === purpose);
  const end = (sent?.until ?? 0) + (sent?.isChecked ? FORM_MINUTES * 60_000 : 0);
  if (!sent || end < time || sent.triesLeft === 0) {
    throw wrongFields({ [field]: 'This code is no longer valid. Please ask for a new one.' });
  }
  if (!isPassword(String(code), sent.hash)) {
    store.change(emailCodes, sent.id, { triesLeft: sent.triesLeft - 1 });
    if (sent.triesLeft === 1) logAuthentication(call, sent.userId, AuthenticationLogType.Lockout);
    // Counts although the request is refused.
    call.land();
    throw wrongFields({ [field]: 'This code is not right. Please check the latest e-mail.' });
  }
  return sent;
}

/** Whoever has tried too often may go on with the code that they have. */
export function forgiveWrongCodes({ store }: Call, userId: number): void {
  for (const { id } of store.by(emailCodes, 'userId', userId)) store.change(emailCodes, id, { triesLeft: TRIES });
}

function dropCode({ store }: Call, userId: number, purpose: CodePurpose): void {
  for (const sent of store.by(emailCodes, 'userId', userId)) if (sent.purpose === purpose) store.remove(emailCodes, sent.id);
}
