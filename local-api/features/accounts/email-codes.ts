import { randomInt } from 'node:crypto';
import type { Call } from '../../core/call';
import { table } from '../../core/feature';
import { hashPassword, isPassword } from '../../core/session';
import type { Row } from '../../core/store';
import type { User } from '../../core/user';
import { wrongFields } from './field-errors';

const CODE_MINUTES = 5;
const TRIES = 5;

interface EmailCode extends Row {
  userId: number;
  hash: string;
  until: number;
  triesLeft: number;
}

const emailCodes = table<EmailCode>('email_code');

/** One is valid at a time: the newest. The e-mail leads to the page that asks for it. */
export function sendCode(call: Call, { id, email }: User, path: string, params: Record<string, string> = {}): void {
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  dropCode(call, id);
  call.store.add(emailCodes, { userId: id, hash: hashPassword(code), until: call.time + CODE_MINUTES * 60_000, triesLeft: TRIES });
  call.mail({
    to: email,
    subject: `Your confirmation code is ${code}`,
    text: `Enter ${code} within ${CODE_MINUTES} minutes. If you did not ask for it, ignore this e-mail.`,
    link: pageLink(call, path, { email, ...params, confirmation_code: code }),
  });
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

const pageLink = ({ asked }: Call, path: string, params: Record<string, string>): string =>
  `http://${asked.host.replace(/^api\./, 'app.')}${path}?${new URLSearchParams(params)}`;

/** Lets a right code pass, once. `field` is where the form shows the refusal. */
export function useCode(call: Call, userId: number | undefined, code: unknown, field: string): void {
  const { store, time } = call;
  const [sent] = store.by(emailCodes, 'userId', userId);
  if (!sent || sent.until < time || sent.triesLeft === 0) {
    throw wrongFields({ [field]: 'This code is no longer valid. Please ask for a new one.' });
  }
  if (!isPassword(String(code), sent.hash)) {
    store.change(emailCodes, sent.id, { triesLeft: sent.triesLeft - 1 });
    // Counts although the request is refused.
    call.land();
    throw wrongFields({ [field]: 'This code is not right. Please check the latest e-mail.' });
  }
  dropCode(call, sent.userId);
}

function dropCode({ store }: Call, userId: number): void {
  for (const sent of store.by(emailCodes, 'userId', userId)) store.remove(emailCodes, sent.id);
}
