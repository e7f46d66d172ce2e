/*
 * Lets staff read, approve, decline and turn off a landlord's faster payments at one gateway. Each
 * change is first checked against recordOf, which derives from the current status what is allowed,
 * and then goes through move, which writes the new status, schedules the payments job, leaves a
 * trace and answers with the fresh record. The status lives on the merchant row, so a change here
 * also reaches fraudNews.
 */
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { fasterPaymentStatusI18n } from '@app/features/payments/api/faster-payment-labels';
import { FasterPaymentCode, FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, optional, text } from '../../core/fields';
import { fasterPaymentOf, merchantOf, merchants } from '../accounts/merchants';
import type { Account } from '../accounts/users';
import { tellPaymentsJob } from '../merchant-accounts/accounts';
import { heldFor } from '../merchant-accounts/payouts';
import { customerIn, userIn } from '../staff-users/access';
import { trace } from '../staff-users/traces';

const { Declined, Disabled, Enabled, Pending, Requested } = FasterPaymentStatus;

/**
 * Compares with the known gateways instead of casting the parameter, so an unknown name in the
 * path ends as not found before a merchant is looked up.
 */
export function gatewayIn({ asked }: Call): PaymentGateway {
  const gateway = Object.values(PaymentGateway).find((each) => each === asked.params['gateway']);
  if (!gateway) throw notFound();
  return gateway;
}

/** What staff can do, beside what the landlord reads. */
export function recordOf(call: Call, { accountId }: Account) {
  const { meta, status } = fasterPaymentOf(accountId, gatewayIn(call), call.store);
  const code = meta?.rules?.enable?.code ?? null;
  // The second step is asked of the landlord, who turns them on.
  const isHindered = !!code && code !== FasterPaymentCode.UserWithout2fa;
  // A request with no code, or with UserWithout2fa, can be approved; with another code it can't,
  // though the code is told in each case. Enabled and Pending can be turned off, so a Declined or
  // Disabled status allows neither step.
  const rules = {
    enable: { allowed: status === Requested && !isHindered, code },
    disable: { allowed: [Enabled, Pending].includes(status) },
  };
  return { status, meta: { rules } };
}

const wholeRecordOf = (call: Call, user: Account) => ({
  ...recordOf(call, user),
  details: { meta: { balance: heldFor(user.accountId, call.store) } },
});

/**
 * Checks nothing itself: callers have to make sure that the step is allowed and that the merchant
 * exists.
 */
function move(call: Call, user: Account, to: FasterPaymentStatus, reason?: string) {
  // Has to be read before the change below, or the trace would name the new status twice.
  const { status } = recordOf(call, user);
  const merchant = merchantOf(user.accountId, gatewayIn(call), call.store)!;
  call.store.change(merchants, merchant.id, { faster: to });
  call.later(tellPaymentsJob, 0, merchant.userId);
  const change = `the faster payments from ${fasterPaymentStatusI18n[status]} to ${fasterPaymentStatusI18n[to]}`;
  trace(call, user, TimelineAction.ChangedPart, { text: change, reason });
  return wholeRecordOf(call, user);
}

const PATH = '/admin/payments/:gateway/users/:id/next_day_ach';

export const staffFasterPaymentRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  api.get(PATH, access, (call) => wholeRecordOf(call, userIn(call)));
  api.put(PATH, access, (call) => {
    const user = customerIn(call);
    const { reason, status } = call.body({ status: choice([Pending, Declined]), reason: optional(text(255)) });
    const record = recordOf(call, user);
    // Declining needs an open request and a reason, but doesn't look at the enable rule: a request
    // that can't be approved because of its code can still be declined.
    if (status === Declined) {
      if (!reason) throw invalid({ reason: 'Required field' });
      if (record.status !== Requested) throw invalid({}, 'This user has no open request.');
      return move(call, user, Declined, reason);
    }
    if (!record.meta.rules.enable.allowed) throw invalid({}, 'Faster payments can’t be approved for this user now.');
    // Approval leads to Pending, not to Enabled. From there the delete route can already turn the
    // payments off.
    return move(call, user, Pending);
  });
  api.delete(PATH, access, (call) => {
    const user = customerIn(call);
    if (!recordOf(call, user).meta.rules.disable.allowed) throw invalid({}, 'Faster payments are off for this user.');
    return move(call, user, Disabled);
  });
});
