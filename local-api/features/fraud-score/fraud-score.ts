/*
 * Works out a risk score for a user from what the store holds, and records the judgement of staff.
 * The score is never stored: each answer computes it anew from age, shared traces, failed payments
 * and the current status. A decision changes the status on the user, adds a row to the history and
 * leaves a trace, and the answer then already shows the new score.
 */
import type { FraudScore } from '@app/back-office/fraud/api/user-account';
import { FraudPermission } from '@app/back-office/shell/api/staff-permissions';
import { FraudStatus } from '@app/core/user/fraud-status';
import { fraudStatusLabels } from '@app/core/user/fraud-status-labels';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import { goesWith, routes, table } from '../../core/feature';
import { choice, idOf, text } from '../../core/fields';
import type { Row } from '../../core/store';
import { MILLISECONDS_PER_DAY, millisecondsOf } from '../../core/time';
import { fullName, userTable } from '../../core/user';
import { paymentTable } from '../accounting/rows';
import { type Account, users } from '../accounts/users';
import { customerIn, userIn } from '../staff-users/access';
import { trace } from '../staff-users/traces';
import { sharersOf } from './shared-traces';

/**
 * The history of judgements. The one in force stands on the user as `fraud_status`, and the score
 * reads it from there.
 */
interface DecisionRow extends Row {
  readonly user_id: number;
  readonly author_id: number;
  readonly category: FraudStatus;
  readonly description: string;
  readonly created_at: string;
}

const decisions = table<DecisionRow>('fraud_decision');
export const decisionsOfUser = goesWith(userTable, decisions, 'user_id');

/** Payments of theirs that came back. */
const bouncedOf = ({ store }: Call, { accountId }: Account): number =>
  store.all(paymentTable).filter(({ online }) => online?.payer_id === accountId && online.status === PaymentStatus.Failed).length;

/** In place of the scoring service: young accounts are suspect, and so are bounced payments, and whatever is shared with a known fraud. */
function scoreOf(call: Call, user: Account): number {
  const { store, time } = call;
  const age = (time - millisecondsOf(user.created_at)) / MILLISECONDS_PER_DAY;
  const isYoung = age < 30 ? 30 : age < 90 ? 15 : 5;
  // The user's own row has the same phone and must be left out, or a known fraud would count as
  // sharing with himself.
  const phones = user.phone ? store.by(users, 'phone', user.phone).filter(({ id }) => id !== user.id) : [];
  const isShared = [...phones, ...sharersOf(store, user).map((sharer) => sharer.user)].some(
    ({ fraud_status }) => fraud_status === FraudStatus.Fraud,
  );
  const judged = { [FraudStatus.Fraud]: 60, [FraudStatus.NotSure]: 20, [FraudStatus.Safe]: -5 }[user.fraud_status as number] ?? 0;
  const bounced = Math.min(30, bouncedOf(call, user) * 10);
  // An account of 45 days that shares a phone with a fraud and has two failed payments gets 15 +
  // 40 + 20 = 75. Judged a fraud as well, it would reach 135 and is held at 100.
  return Math.max(0, Math.min(100, isYoung + (isShared ? 40 : 0) + bounced + judged));
}

function tell(call: Call, user: Account): FraudScore {
  const score = scoreOf(call, user);
  // Copied first, because `reverse` works in place and would turn round the array that the store
  // handed out.
  const taken = [...call.store.by(decisions, 'user_id', user.id)].reverse();
  // The limits belong to the higher label: 25 is medium and 60 is high. A user judged a fraud has
  // at least 60 + 5, and is therefore always high.
  return {
    status: user.fraud_status ?? null,
    score,
    label: score < 25 ? 'Low risk' : score < 60 ? 'Medium risk' : 'High risk',
    latest_decisions: taken.map(({ author_id, category, created_at, description, id }) => ({
      id,
      category,
      source: fullName(call.store.find(users, author_id) ?? { firstName: 'Staff', lastName: '' }),
      time: `${created_at.replace(' ', 'T')}Z`,
      description,
    })),
  };
}

const access = { staff: FraudPermission };

export const scoreRoutes = routes((api) => {
  api.get('/admin/fraud/score', access, (call) => tell(call, userIn(call, Number(call.query['user_id']))));
  api.post('/admin/fraud/score', access, (call) => {
    const { decision, description, user_id } = call.body({
      user_id: idOf('user'),
      decision: choice([FraudStatus.Safe, FraudStatus.NotSure, FraudStatus.Fraud]),
      description: text(500),
    });
    const user = customerIn(call, user_id);
    // Taken before the change, since the trace has to name the old status beside the new one.
    const before = fraudStatusLabels[user.fraud_status ?? FraudStatus.NoStatus];
    const changed = call.store.change(users, user.id, { fraud_status: decision });
    call.store.add(decisions, { user_id, author_id: call.me.id, category: decision, description, created_at: call.now });
    trace(call, user, TimelineAction.ChangedPart, {
      text: `the fraud status from ${before} to ${fraudStatusLabels[decision]}`,
      reason: description,
    });
    // Told from the changed row, so that status and score already follow the decision.
    return tell(call, changed);
  });
});
