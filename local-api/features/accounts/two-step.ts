import { createHmac, randomInt } from 'node:crypto';
import type { Call } from '../../core/call';
import { table } from '../../core/feature';
import { seal, unseal } from '../../core/secret';
import { hashToken, newToken } from '../../core/session';
import type { Row, Table } from '../../core/store';
import { MILLISECONDS_PER_DAY } from '../../core/time';
import type { User } from '../../core/user';
import type { Work } from '../../core/work';
import { readCookie, setCookie } from './cookies';
import { wrongFields } from './field-errors';

const STEP = 30_000;
const TRIES = 5;
const FORTNIGHT = 14 * MILLISECONDS_PER_DAY;

/** For accounts that ask for a code from the phone after every first step of a sign-in. */
export interface TwoStep extends Row {
  userId: number;
  /** What the phone makes its codes of, in the letters of base 32. Sealed. */
  secret: string;
  /** Of the codes for whoever has lost the phone. Each opens the account once. */
  recoveryHashes: readonly string[];
  /** The time of the newest code that has been used, in steps. Neither it nor an older one works again. */
  usedStep: number;
  /** So many wrong ones were tried within a step. */
  wrong: { readonly step: number; readonly count: number };
}

export const twoSteps = table<TwoStep>('two_step');

/** Keys that wait for their first code. Until then the one before them holds. */
export const newKeys = table<TwoStep & { until: number }>('two_step_key');

/** A browser in which somebody has asked to be left alone with codes for a while. */
interface TrustedBrowser extends Row {
  userId: number;
  token: string;
  until: number;
}

const trustedBrowsers = table<TrustedBrowser>('trusted_browser');

export const twoStepOf = ({ store }: Call, { id }: User): TwoStep | undefined => store.by(twoSteps, 'userId', id)[0];

/** Replaces what the account had before. */
export function switchTwoStepOn(call: Call, user: User, secret: string, recoveryCodes: readonly string[]): void {
  switchTwoStepOff(call, user);
  call.store.add(twoSteps, newTwoStep(user.id, seal(call, secret), recoveryCodes));
}

export function switchTwoStepOff(call: Call, user: User): void {
  const twoStep = twoStepOf(call, user);
  if (twoStep) call.store.remove(twoSteps, twoStep.id);
}

export const newTwoStep = (userId: number, secret: string, recoveryCodes: readonly string[]): Omit<TwoStep, 'id'> => ({
  userId,
  secret,
  recoveryHashes: recoveryCodes.map(hashRecoveryCode),
  usedStep: 0,
  wrong: { step: 0, count: 0 },
});

export const hashRecoveryCode = (code: string): string => hashToken(code.replace(/[^a-z0-9]/gi, '').toLowerCase());

const stepAt = (time: number): number => Math.floor(time / STEP);

/** What the phone shows now. */
export const codeOf = (work: Work, { secret }: TwoStep): string => codeAt(unseal(work, secret), work.time);

export function codeAt(secret: string, time: number): string {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(stepAt(time)));
  const hash = createHmac('sha1', bytesOf(secret)).update(counter).digest();
  const digits = (hash.readUInt32BE(hash[19]! & 15) & 0x7fffffff) % 1_000_000;
  return String(digits).padStart(6, '0');
}

const BASE_32 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';

/** A new key, as long as the codes' own hash. */
export const makeSecret = (): string => Array.from({ length: 32 }, () => BASE_32[randomInt(32)]).join('');

function bytesOf(base32: string): Buffer {
  const bits = [...base32].map((letter) => BASE_32.indexOf(letter).toString(2).padStart(5, '0')).join('');
  return Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => parseInt(byte, 2)));
}

/** Lets a right code of the phone pass, or a recovery code, once. `field` is where the form shows the refusal. */
export function useTwoStepCode(call: Call, user: User, entered: string, field: string): void {
  useCodeOf(call, twoSteps, twoStepOf(call, user)!, entered, field);
}

export function useCodeOf(call: Call, table: Table<TwoStep>, twoStep: TwoStep, entered: string, field: string): void {
  const { store, time } = call;
  const step = stepAt(time);
  const count = twoStep.wrong.step === step ? twoStep.wrong.count : 0;
  if (count >= TRIES) throw wrongFields({ [field]: 'These were too many wrong codes. Please wait half a minute, and try again.' });

  const code = entered.replace(/\s/g, '');
  // Clocks differ, and typing takes its time.
  const secret = unseal(call, twoStep.secret);
  const found = [step - 1, step, step + 1].find((each) => each > twoStep.usedStep && codeAt(secret, each * STEP) === code);
  const recoveryHash = hashRecoveryCode(entered);
  if (found !== undefined) store.change(table, twoStep.id, { usedStep: found });
  else if (twoStep.recoveryHashes.includes(recoveryHash)) {
    store.change(table, twoStep.id, { recoveryHashes: twoStep.recoveryHashes.filter((hash) => hash !== recoveryHash) });
  } else {
    store.change(table, twoStep.id, { wrong: { step, count: count + 1 } });
    // Counts although the request is refused.
    call.land();
    throw wrongFields({ [field]: 'This code is not right, or has been used already. Please enter another one.' });
  }
}

export const asksForTwoStep = (call: Call, user: User): boolean => !!twoStepOf(call, user) && !isTrusted(call, user);

/** One for each user of the browser. */
const cookieOf = ({ id }: User): string => `trusted_by_${id}`;

function isTrusted(call: Call, user: User): boolean {
  const token = hashToken(readCookie(call, cookieOf(user)) ?? '');
  return call.store.by(trustedBrowsers, 'token', token).some(({ userId, until }) => userId === user.id && until > call.time);
}

export function trustBrowser(call: Call, user: User): void {
  const token = newToken();
  call.store.add(trustedBrowsers, { userId: user.id, token: hashToken(token), until: call.time + FORTNIGHT });
  setCookie(call, cookieOf(user), token, FORTNIGHT / 1000);
}

export function trustNoBrowser({ store }: Call, { id }: User): void {
  for (const browser of store.by(trustedBrowsers, 'userId', id)) store.remove(trustedBrowsers, browser.id);
}
