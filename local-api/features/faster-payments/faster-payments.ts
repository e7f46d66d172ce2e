import type { ListedFasterPayment } from '@app/back-office/fraud/api/listed-faster-payment';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { CounterType } from '@app/core/counters/counter-type';
import { sum } from '@app/core/model/money';
import { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import type { Call } from '../../core/call';
import { counters, routes } from '../../core/feature';
import { choice, optional, receive } from '../../core/fields';
import { fullName } from '../../core/user';
import { refundableOf } from '../accounting/figures';
import { sidesOf } from '../accounting/online-rules';
import { type PaymentRow, paymentTable, transactionTable } from '../accounting/rows';
import { type MerchantRow, merchants } from '../accounts/merchants';
import { twoSteps } from '../accounts/two-step';
import { type Account, users } from '../accounts/users';
import { isDisputed } from '../disputes/disputes';
import { gatewayIn, recordOf } from '../fraud-score/staff-faster-payments';
import { isListed } from '../staff-users/access';

const { Disabled, Requested } = FasterPaymentStatus;

interface Found {
  readonly merchant: MerchantRow;
  readonly user: Account;
}

/** Those that somebody has asked for, of landlords whom the staff member looks after. */
function askedFor(call: Call, gateway: PaymentGateway): Found[] {
  const isOurs = isListed(call);
  return call.store.all(merchants).flatMap((merchant) => {
    const user = call.store.find(users, merchant.userId);
    const isAsked = merchant.gateway === gateway && (merchant.faster ?? Disabled) !== Disabled;
    return isAsked && user && !user.is_deleted && isOurs(user) ? [{ merchant, user }] : [];
  });
}

interface Wanted {
  readonly isAged: boolean;
  readonly isMeasured: boolean;
}

/** What others have paid them, less what went back. */
function volumeOf(accountId: number, { store }: Call): number {
  const isReceived = ({ online, transaction_id }: PaymentRow): boolean =>
    !!online && online.payer_id !== accountId && sidesOf(store.find(transactionTable, transaction_id)!, store).receiver === accountId;
  return sum(
    store
      .by(paymentTable, 'accountId', accountId)
      .filter((payment) => isReceived(payment) && !isDisputed(payment, store))
      .map((payment) => refundableOf(payment, store)),
  );
}

function tell(call: Call, { merchant, user }: Found, wanted: Wanted): ListedFasterPayment {
  const { created_at, email, fraud_status = null, id, is_suspended, mode, organization, role, verified_at } = user;
  const { meta, status } = recordOf(call, user);
  return {
    status,
    user: { id, name: fullName(user), email, role, mode, is_suspended, organization, fraud_status, verification: { verified_at } },
    details: { status: merchant.status },
    created_at: merchant.faster_at ?? null,
    meta: {
      rules: meta.rules,
      has_2fa: call.store.by(twoSteps, 'userId', id).length > 0,
      ...(wanted.isAged && { account_created_date: created_at }),
      ...(wanted.isMeasured && { account_volume: volumeOf(id, call) }),
    },
  };
}

export const fasterPaymentListRoutes = routes((api) => {
  /** Those who wait longest come first, all others last. */
  api.get('/admin/payments/:gateway/next_day_ach', { staff: SupportPermission }, (call) => {
    const { status } = receive(call, { status: optional(choice(Object.values(FasterPaymentStatus))) }, { status: call.query['status'] });
    const since = ({ merchant }: Found) => merchant.faster_at ?? '';
    const found = askedFor(call, gatewayIn(call))
      .filter(({ merchant }) => !status || merchant.faster === status)
      .sort((one, other) => since(one).localeCompare(since(other)) * (status === Requested ? 1 : -1));
    const wanted = { isAged: call.asksFor('account_created_date'), isMeasured: call.asksFor('account_volume') };
    const page = call.page(found);
    return { ...page, list: page.list.map((each) => tell(call, each, wanted)) };
  });
});

export const fasterPaymentCounters = counters([merchants, users], {
  [CounterType.FasterPaymentRequests]: (call) =>
    SupportPermission.view(call.me.role)
      ? askedFor(call, PaymentGateway.StripeConnect).filter(({ merchant }) => merchant.faster === Requested).length
      : 0,
});
