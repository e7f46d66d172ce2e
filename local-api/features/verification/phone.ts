/*
 * Proves that a phone number belongs to the user. A mobile number gets a code by message, which is
 * stored as a hash and compared on confirming; a landline is proved with bills instead. One row
 * for each user holds the number, the hash and the wrong tries, and the result goes to the phone
 * step. The actions first demand that the step is open, and answer with the state as it is
 * afterwards.
 */
import { randomInt } from 'node:crypto';
import { parsePhoneNumberFromString } from 'libphonenumber-js';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import {
  VerificationSessionError,
  VerificationStep,
  VerificationStripeStatus as Status,
} from '@app/features/verification/api/verification-step';
import type { VerificationPhone } from '@app/features/verification/api/verification-phone';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { table } from '../../core/feature';
import { text } from '../../core/fields';
import { hashPassword, isPassword } from '../../core/session';
import type { Row } from '../../core/store';
import { demandHuman } from '../accounts/captcha';
import { phone } from '../contacts/contact-fields';
import { filesSent, rowFiles } from '../files/row-files';
import { announceStep, changeStep, stepOf } from './identity-steps';
import { demandOpen } from './requesting';

/**
 * Wrong entries that one code allows; the fifth uses it up.
 */
const TRIES = 5;
/**
 * Milliseconds, so one minute between two codes.
 */
const PAUSE = 60_000;

export interface PhoneRow extends Row {
  readonly user_id: number;
  /**
   * Null before the first number and after cancelling.
   */
  readonly number: string | null;
  /** Of the code that was sent last. */
  readonly hash: string | null;
  readonly tries: number;
  /**
   * In milliseconds, on the same clock as the call; 0 if no code was ever sent, which leaves no
   * wait.
   */
  readonly sent_at: number;
}

export const phones = table<PhoneRow>('identity_phone');
const files = rowFiles('identity_phone');

/** In place of a look at the networks: numbers that end with 00 belong to landlines. */
const isMobile = (number: string): boolean => !number.endsWith('00');

const phoneOf = ({ me, store }: Call): PhoneRow | undefined => store.by(phones, 'user_id', me.id)[0];

/**
 * Rounded up, so that 0 means the pause is really over. Sent 20.5 seconds ago, 39.5 remain and 40
 * are told.
 */
const secondsLeft = ({ time }: Call, held: PhoneRow | undefined): number =>
  held ? Math.max(0, Math.ceil((held.sent_at + PAUSE - time) / 1000)) : 0;

export function tellPhone(call: Call): VerificationPhone {
  const held = phoneOf(call);
  const number = held?.number ?? null;
  // Only digits are left behind the plus sign. Without a number nothing can be parsed, and the
  // country is empty.
  const country = parsePhoneNumberFromString(`+${number?.replace(/\D/g, '') ?? ''}`)?.country ?? '';
  return {
    number,
    is_mobile: !number || isMobile(number),
    information: number ? { country, name: isMobile(number) ? 'Sample Mobile' : 'Sample Landline' } : null,
    bills: held ? ([...files.many('bills').made(held, call)] as VerificationPhone['bills']) : [],
    is_code_sent: !!held?.hash,
    resend_in: secondsLeft(call, held),
  };
}

/**
 * Changes the user's row or adds the first one, so that there is never a second.
 */
function keep(call: Call, changes: Partial<Omit<PhoneRow, 'id'>>): PhoneRow {
  const held = phoneOf(call);
  return held
    ? call.store.change(phones, held.id, changes)
    : call.store.add(phones, { user_id: call.me.id, number: null, hash: null, tries: 0, sent_at: 0, ...changes });
}

function sendCode(call: Call, number: string): void {
  // Checked before anything is written, so a request that comes too early leaves the earlier code
  // valid.
  const wait = secondsLeft(call, phoneOf(call));
  if (wait) throw invalid({}, `Another code can be sent in ${wait} seconds.`);
  // Gives 0 to 999999, filled up with zeros: 42 becomes 000042. Confirming takes exactly six
  // characters.
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  // Replaces the hash, so an earlier code stops working, and the new one starts with no wrong
  // tries.
  keep(call, { number, hash: hashPassword(code), tries: 0, sent_at: call.time });
  call.mail({ to: number, subject: 'Text message', text: `${code} is your verification code. Never share it.` });
}

/** Sends a code, or takes the bills that show whose number it is. */
export function send(call: Call): VerificationPhone {
  demandHuman(call, CaptchaAction.PhoneVerification);
  demandOpen(call, VerificationStep.Phone);
  const { number, bills } = call.body({ number: phone, bills: filesSent });
  if (isMobile(number)) {
    sendCode(call, number);
  } else {
    // Dropping the hash matters: a code sent to an earlier mobile number must not confirm this
    // one.
    const held = keep(call, { number, hash: null });
    // Without bills the number is just remembered, and the answer says that it is not mobile.
    if (bills?.length) {
      files.keep(call, held.id, { bills });
      changeStep(call, call.me.id, VerificationStep.Phone, { status: Status.Verified, error_code: null });
    }
  }
  return tellPhone(call);
}

export function resend(call: Call): VerificationPhone {
  demandOpen(call, VerificationStep.Phone);
  // Takes the number from the row, not from the request. A landline is refused like a missing
  // number, as it gets no messages.
  const number = phoneOf(call)?.number;
  if (!number || !isMobile(number)) throw invalid({}, 'Please enter your number first.');
  sendCode(call, number);
  return tellPhone(call);
}

/** For another number. When the next code can be had stays as it is. */
export function cancel(call: Call): VerificationPhone {
  demandOpen(call, VerificationStep.Phone);
  keep(call, { number: null, hash: null });
  return tellPhone(call);
}

export function confirm(call: Call): VerificationPhone {
  demandOpen(call, VerificationStep.Phone);
  const { code } = call.body({ code: text(6, 6) });
  const held = phoneOf(call);
  // There is no hash once a code was confirmed, cancelled or used up.
  if (!held?.hash) throw invalid({ code: 'This code is no longer valid. Please ask for a new one.' });
  if (!isPassword(code, held.hash)) {
    fail(call, held);
    // Counts although the request is refused.
    call.land();
    throw invalid({ code: 'This code is not right. Please check the latest text message.' });
  }
  // A code confirms once. The number stays, so the answer still shows it.
  keep(call, { hash: null });
  changeStep(call, call.me.id, VerificationStep.Phone, { status: Status.Verified, error_code: null });
  return tellPhone(call);
}

/** A code that is used up is a failed attempt. */
function fail(call: Call, { tries }: PhoneRow): void {
  // With 3 wrong tries before, this one makes 4 and the code lives on; with 4 before, it makes 5
  // and the code is dropped.
  if (tries + 1 < TRIES) return void keep(call, { tries: tries + 1 });
  keep(call, { hash: null });
  const { attempts } = stepOf(call, call.me.id, VerificationStep.Phone);
  const error_code = VerificationSessionError.PhoneOtpDeclined;
  // One used-up code is one attempt, however many entries it took. With three allowed for a step,
  // that makes 15 wrong entries.
  changeStep(call, call.me.id, VerificationStep.Phone, { attempts: attempts + 1, error_code, status: Status.RequiresInput });
  // After the change, because the message is built from the stored step.
  announceStep(call, call.me, VerificationStep.Phone);
}
