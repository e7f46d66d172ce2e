import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { allOptional } from '../../core/fields';
import { MILLISECONDS_PER_DAY } from '../../core/time';
import type { User } from '../../core/user';
import { type PaymentRow, paymentTable } from '../accounting/rows';
import { accountFields, tellChanged, users } from '../accounts/users';

const DAYS = 90;
const { firstName, lastName, company, phone } = accountFields;

/** Money that has come online may be asked back for so long. What somebody has sent and is still on its way arrives without them. */
export function mayDelete({ store, time }: Call, { accountId }: User): boolean {
  const isOwn = ({ accountId: receiver, online }: PaymentRow): boolean =>
    online?.status === PaymentStatus.Success
      ? [receiver, online.payer_id].includes(accountId)
      : online?.status === PaymentStatus.Pending && receiver === accountId;
  const isRecent = ({ date, online }: PaymentRow): boolean =>
    Date.parse(online?.made_at ? `${online.made_at.replace(' ', 'T')}Z` : date) > time - DAYS * MILLISECONDS_PER_DAY;
  return !store.all(paymentTable).some((each) => isOwn(each) && isRecent(each));
}

const told = (call: Call, user: User) => ({
  firstName: user.firstName,
  lastName: user.lastName,
  company: user.company,
  phone: user.phone,
  meta: { rules: { canDelete: mayDelete(call, user) } },
});

/** Service pros have one of their own, with what they offer. */
export const profileRoutes = routes((api) => {
  for (const role of ['landlord', 'tenant', 'owner']) {
    api.get(`/${role}/profile`, (call) => told(call, call.me));
    api.patch(`/${role}/profile`, (call) => {
      const changed = call.store.change(users, call.me.id, call.body(allOptional({ firstName, lastName, company, phone })));
      tellChanged(call, changed);
      return told(call, changed);
    });
  }
});
