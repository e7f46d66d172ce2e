/*
 * Guards the way from the first step of an identity check to its handing in. `demandOpen` is asked
 * before a step is begun and restarts the whole check if a decision has been made since;
 * `demandWhole` is asked before handing in, and `request` then sets the record to Pending. The
 * guards throw on refusal and return nothing, so calling them is enough.
 */
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { type VerificationStep, isSettled } from '@app/features/verification/api/verification-step';
import { VerificationType } from '@app/features/verification/api/verification-type';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { dayOf, millisecondsOf } from '../../core/time';
import { userTable } from '../../core/user';
import { forgetSteps, stepsFor, tellStep } from './identity-steps';
import { changeVerification, verificationOf } from './records';

const { InProgress, Ignored, Pending, Verified } = VerificationStatus;

/** Whoever is being looked at, or was told to wait, can't ask again. */
export function demandRequestable(call: Call): void {
  const { status, ignored_until, is_reset_available } = verificationOf(call, call.me);
  // A reset that is on offer goes before the status, so even somebody verified may start again.
  if (is_reset_available) return;
  if (status === Pending) throw invalid({}, 'Your verification is being reviewed already.');
  if (status === Verified) throw invalid({}, 'Your identity is verified already.');
  // The wait ends by itself: once `ignored_until` has passed, the status is still Ignored but no
  // longer refuses.
  if (status === Ignored && ignored_until && millisecondsOf(ignored_until) > call.time) {
    throw invalid({}, `You can request a verification again after ${dayOf(call.zone, ignored_until)}.`);
  }
}

/** Lets a step be done, in its turn. After a decision everything is proved anew. */
export function demandOpen(call: Call, step: VerificationStep): void {
  const { me, store } = call;
  demandRequestable(call);
  const { status, is_reset_available } = verificationOf(call, me);
  // Any status but InProgress means that no round is open. The old steps are forgotten and a mark
  // of being verified is taken away, so from here until the next decision the account isn't
  // verified.
  if (status !== InProgress || is_reset_available) {
    forgetSteps(call, me.id);
    if (me.verified_at) store.change(userTable, me.id, { verified_at: null });
    const type = VerificationType.StripeVerification;
    changeVerification(call, me, { status: InProgress, type, is_reset_available: false, verified_until: null });
  }
  // Read again, because `call.me` may still carry the `verified_at` just cleared.
  const now = store.find(userTable, me.id)!;
  const steps = stepsFor(now);
  const place = steps.indexOf(step);
  if (place < 0) throw invalid({}, 'This step is not asked of you.');
  // An earlier step need not have succeeded, only be settled. With the steps document and address,
  // address opens once document is proved or its attempts are used up.
  if (!steps.slice(0, place).every((earlier) => isSettled(earlier, tellStep(call, now, earlier)))) {
    throw invalid({}, 'Please finish the earlier steps first.');
  }
  const { is_limited, is_ready } = tellStep(call, now, step);
  if (is_ready) throw invalid({}, 'You have done this step already.');
  if (is_limited) throw invalid({}, 'You have used all three attempts.');
}

/** All steps are done, or can't be done any better. */
export function demandWhole(call: Call): void {
  const { me } = call;
  demandRequestable(call);
  const steps = stepsFor(me).map((step) => [step, tellStep(call, me, step)] as const);
  // All steps used up without one success isn't enough: at least one has to be ready.
  const isWhole = steps.every(([step, data]) => isSettled(step, data)) && steps.some(([, { is_ready }]) => is_ready);
  if (verificationOf(call, me).status !== InProgress || !isWhole) throw invalid({}, 'Please finish all steps first.');
}

/** Hands in what was proved, for staff to judge. */
export function request(call: Call): void {
  // Checked here as well, so callers needn't do it first. A second request fails, because the
  // status is Pending by then.
  demandWhole(call);
  const requested = { requested_at: call.now, declined_at: null, unverified_at: null, decline_reason: null };
  changeVerification(call, call.me, { status: Pending, ...requested });
}

/** Whether the identity is proved, or waits to be judged. */
export function isHandedIn(call: Call): boolean {
  const { status } = verificationOf(call, call.me);
  return status === Verified || status === Pending;
}
