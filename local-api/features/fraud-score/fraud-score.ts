import type { FraudScore } from '@app/back-office/fraud/api/user-account';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { FraudStatus } from '@app/core/user/fraud-status';
import { fraudStatusLabels } from '@app/core/user/fraud-status-labels';
import { UserRole } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { goesWith, routes, table } from '../../core/feature';
import { choice, idOf, text } from '../../core/fields';
import type { Row } from '../../core/store';
import { millisecondsOf } from '../../core/time';
import { fullName, userTable } from '../../core/user';
import { type Account, users } from '../accounts/users';
import { customerIn, userIn } from '../staff-users/access';
import { trace } from '../staff-users/traces';

interface DecisionRow extends Row {
  readonly user_id: number;
  readonly author_id: number;
  readonly category: FraudStatus;
  readonly description: string;
  readonly created_at: string;
}

const decisions = table<DecisionRow>('fraud_decision');
export const decisionsOfUser = goesWith(userTable, decisions, 'user_id');

const DAY = 86_400_000;

/** In place of the scoring service: young accounts are suspect, and so are those that share a phone number with a known fraud. */
function scoreOf({ store, time }: Call, user: Account): number {
  const age = (time - millisecondsOf(user.created_at)) / DAY;
  const isYoung = age < 30 ? 30 : age < 90 ? 15 : 5;
  const isShared =
    !!user.phone &&
    store.by(users, 'phone', user.phone).some(({ fraud_status, id }) => id !== user.id && fraud_status === FraudStatus.Fraud);
  const judged = { [FraudStatus.Fraud]: 60, [FraudStatus.NotSure]: 20, [FraudStatus.Safe]: -5 }[user.fraud_status as number] ?? 0;
  return Math.max(0, Math.min(100, isYoung + (isShared ? 40 : 0) + judged));
}

function tell(call: Call, user: Account): FraudScore {
  const score = scoreOf(call, user);
  const taken = [...call.store.by(decisions, 'user_id', user.id)].reverse();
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

/** Those who work with customers see it, and one role decides. */
const access = { staff: { view: (role?: UserRole) => SupportPermission.view(role), manage: (role?: UserRole) => role === UserRole.Super } };

export const scoreRoutes = routes((api) => {
  api.get('/admin/fraud/score', access, (call) => tell(call, userIn(call, Number(call.query['user_id']))));
  api.post('/admin/fraud/score', access, (call) => {
    const { decision, description, user_id } = call.body({
      user_id: idOf('user'),
      decision: choice([FraudStatus.Safe, FraudStatus.NotSure, FraudStatus.Fraud]),
      description: text(500),
    });
    const user = customerIn(call, user_id);
    const before = fraudStatusLabels[user.fraud_status ?? FraudStatus.NoStatus];
    const changed = call.store.change(users, user.id, { fraud_status: decision });
    call.store.add(decisions, { user_id, author_id: call.me.id, category: decision, description, created_at: call.now });
    trace(call, user, TimelineAction.ChangedPart, {
      text: `the fraud status from ${before} to ${fraudStatusLabels[decision]}`,
      reason: description,
    });
    return tell(call, changed);
  });
});
