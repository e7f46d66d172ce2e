/*
 * Lists for staff what is held for each merchant. The handler checks the query, narrows the
 * merchants rows, turns each into a record with its user and balance, then sorts and pages the
 * result. The amounts come from heldFor at each request, so sorting has to wait until the records
 * are made.
 */
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { BalanceFraudStatus, BalanceType, type PaymentBalance } from '@app/back-office/payments/api/payment-balance';
import { SortDirection } from '@app/core/model/sort-direction';
import { FraudStatus } from '@app/core/user/fraud-status';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayStatus } from '@app/features/payments/api/payment-gateway-status';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { choice, numbersOf, optional, receive, record } from '../../core/fields';
import { fullName } from '../../core/user';
import { type MerchantRow, isTaking, merchants } from '../accounts/merchants';
import { users } from '../accounts/users';
import { isListed } from '../staff-users/access';
import { heldFor } from './payouts';

const asked = {
  type: optional(choice(Object.values(BalanceType))),
  status: optional(choice([BalanceFraudStatus.All, FraudStatus.NoStatus, ...numbersOf(FraudStatus)])),
  order_by: optional(record({ field: choice(['balance']), order: optional(choice(Object.values(SortDirection))) })),
};

function balanceOf({ userId, gateway, status, currencies }: MerchantRow, call: Call): PaymentBalance {
  const user = call.store.find(users, userId)!;
  // The default covers a user without the field; the filter in listBalances then counts null as
  // NoStatus.
  const { id, email, role, mode, is_suspended, organization, verified_at, fraud_status = null } = user;
  return {
    status,
    user: { id, name: fullName(user), email, role, mode, is_suspended, organization, verification: { verified_at }, fraud_status },
    balance: gateway === PaymentGateway.StripeConnect ? heldFor(userId, call.store) : null,
    currency: currencies[0]!,
  };
}

/** The highest first, unless the lowest are asked for. Who has none comes last either way. */
function listBalances(call: Call) {
  // Just these three are checked against the accepted fields, so take and page do not pass through
  // here.
  const { type, status, order_by } = call.query;
  const {
    type: kind = BalanceType.All,
    status: judged = BalanceFraudStatus.All,
    order_by: order,
  } = receive(call, asked, { type, status, order_by });
  const isOurs = isListed(call);
  const isRising = order?.order === SortDirection.ASC;
  // Merchants who are not allowed are left out whatever type is asked for. The fraud status is
  // compared last, on the finished record, where the user's data is at hand.
  const found = call.store
    .all(merchants)
    .filter((row) => row.status !== PaymentGatewayStatus.NotAllowed)
    .filter((row) => kind === BalanceType.All || isTaking(row) === (kind === BalanceType.Active))
    .filter(({ userId }) => isOurs(call.store.find(users, userId)!))
    .map((row) => balanceOf(row, call))
    .filter(({ user }) => judged === BalanceFraudStatus.All || (user.fraud_status ?? FraudStatus.NoStatus) === judged);
  // Lower ranks come first. Balances of 85, 0 and null rank as -85, 0 and Infinity when falling,
  // and as 85, 0 and Infinity when rising, so null ends up last both times.
  const rank = ({ balance }: PaymentBalance) => (balance === null ? Infinity : isRising ? balance : -balance);
  // Equal ranks are caught first because Infinity minus Infinity is NaN, which is no answer for a
  // sort.
  return call.page(found.sort((one, other) => (rank(one) === rank(other) ? 0 : rank(one) - rank(other))));
}

export const balanceRoutes = routes((api) => {
  api.get('/admin/payments/balances', { staff: SupportPermission }, listBalances);
});
