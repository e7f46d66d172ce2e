/*
 * Clears the counters of failed attempts that hold a user back, one kind for each request, and
 * leaves a trace of it. The key picks the place where the count is kept: sign-in codes, secret
 * words or a step of the identity check.
 */
import { FraudThrottling, fraudThrottlingI18n } from '@app/back-office/fraud/api/fraud-throttling';
import { FraudPermission } from '@app/back-office/shell/api/staff-permissions';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { IdentityStep } from '@app/features/verification/api/verification-step';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { choice, idOf } from '../../core/fields';
import { forgiveWrongCodes } from '../accounts/email-codes';
import { twoSteps } from '../accounts/two-step';
import type { Account } from '../accounts/users';
import { userIn } from '../staff-users/access';
import { secretWords } from '../staff-users/secret-words';
import { trace } from '../staff-users/traces';
import { announceStep, changeStep } from '../verification/identity-steps';

const { Codes, SecretWord } = FraudThrottling;

/** Whoever has failed too often may try again at once. */
function reset(call: Call, user: Account, key: FraudThrottling): void {
  const { store } = call;
  if (key === Codes) {
    forgiveWrongCodes(call, user.id);
    // Wrong codes are counted in two places, by email and in the two-step rows, and one key clears
    // both.
    for (const { id } of store.by(twoSteps, 'userId', user.id)) store.change(twoSteps, id, { wrong: { step: 0, count: 0 } });
  } else if (key === SecretWord) {
    for (const { id } of store.by(secretWords, 'userId', user.id)) store.change(secretWords, id, { wrong: 0, lockedUntil: 0 });
  } else {
    // What remains after the two keys above is taken for an identity step, and the cast hides this
    // from the type checker. A new kind of throttling that is no step needs its own branch before
    // this one.
    const step = key as unknown as IdentityStep;
    changeStep(call, user.id, step, { attempts: 0 });
    announceStep(call, user, step);
  }
}

export const throttlingRoutes = routes((api) => {
  api.put('/admin/fraud/throttling', { staff: FraudPermission }, (call) => {
    const { key, user_id } = call.body({ key: choice(Object.values(FraudThrottling)), user_id: idOf('user') });
    const user = userIn(call, user_id);
    reset(call, user, key);
    trace(call, user, TimelineAction.ChangedPart, { text: `the throttling of “${fraudThrottlingI18n[key]}” from counted to cleared` });
  });
});
