/*
 * Keeps how far each user is with each step of proving an identity. A row comes into being with
 * the first change; until then, reading gives default values. What pages see is derived from the
 * row and the user, for one step or for all that apply in the user's country.
 */
import { CountryHelper } from '@app/core/model/country.helper';
import {
  VerificationConfig,
  type VerificationSessionError,
  type VerificationStep,
  type VerificationStepData,
  VerificationStripeStatus,
  type VerificationSteps,
} from '@app/features/verification/api/verification-step';
import { VerificationEvent } from '@app/features/verification/api/verification-event';
import { table } from '../../core/feature';
import { userChannel } from '../../core/realtime';
import type { Row, Rows } from '../../core/store';
import type { User } from '../../core/user';
import type { Work } from '../../core/work';

/**
 * From this many failures on, a step is told as limited: two still allow another try, three do
 * not.
 */
const ATTEMPTS = 3;

/** How far somebody is with one step. */
export interface StepRow extends Row {
  readonly user_id: number;
  readonly step: VerificationStep;
  /** At the payment provider: the latest one counts. */
  readonly session: string | null;
  /**
   * Null as long as nothing has been tried.
   */
  readonly status: VerificationStripeStatus | null;
  readonly error_code: VerificationSessionError | null;
  /** So many have failed. */
  readonly attempts: number;
}

export const identitySteps = table<StepRow>('identity_step');

/**
 * Shared by reading and adding, so a step without a row looks the same as one just begun.
 */
const untouched = { session: null, status: null, error_code: null, attempts: 0 };

export const stepsFor = ({ country }: Pick<User, 'country'>): readonly VerificationStep[] =>
  CountryHelper.isUSA(country) ? VerificationConfig.VERIFICATION_USA_STEPS : VerificationConfig.VERIFICATION_DEFAULT_STEPS;

/**
 * Never writes. The result has no id in its type, because the default stands for a row that does
 * not exist.
 */
export const stepOf = ({ store }: { store: Rows }, userId: number, step: VerificationStep): Omit<StepRow, 'id'> =>
  store.by(identitySteps, 'user_id', userId).find((row) => row.step === step) ?? { ...untouched, user_id: userId, step };

/**
 * Changes the row or adds it, which keeps one for each user and step. Fields that are not named
 * keep their values. Pages are not told: that takes a call of announceStep afterwards.
 */
export function changeStep(work: Work, userId: number, step: VerificationStep, changes: Partial<StepRow>): void {
  const held = work.store.by(identitySteps, 'user_id', userId).find((row) => row.step === step);
  if (held) work.store.change(identitySteps, held.id, changes);
  else work.store.add(identitySteps, { ...untouched, user_id: userId, step, ...changes });
}

/**
 * Somebody already verified is ready with every step, even one that has no row. Attempts count
 * towards the limit whatever the status is.
 */
export function tellStep(work: { store: Rows }, user: User, step: VerificationStep): VerificationStepData {
  const { attempts, error_code, status } = stepOf(work, user.id, step);
  const is_verified = !!user.verified_at;
  return {
    is_ready: is_verified || status === VerificationStripeStatus.Verified,
    is_verified,
    is_limited: attempts >= ATTEMPTS,
    error_code,
    status,
  };
}

export const tellSteps = (work: { store: Rows }, user: User): VerificationSteps =>
  Object.fromEntries(stepsFor(user).map((step) => [step, tellStep(work, user, step)]));

/** To the pages that this user has open. */
export const announceStep = (work: Work, user: User, step: VerificationStep): void =>
  work.emit(userChannel(user.id), VerificationEvent.Session, { [step]: tellStep(work, user, step) });

/** All is to be proved anew. */
export function forgetSteps({ store }: Work, userId: number): void {
  // The failed attempts go with the rows, so the limit starts from zero again.
  for (const { id } of store.by(identitySteps, 'user_id', userId)) store.remove(identitySteps, id);
}
