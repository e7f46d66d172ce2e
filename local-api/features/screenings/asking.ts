import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { ScreeningPayer, ScreeningStatus } from '@app/features/screening/api/screening-request';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { job } from '../../core/feature';
import { MINUTES_PER_DAY } from '../../core/time';
import { userTable, userWith } from '../../core/user';
import { nameOf } from '../contacts/name-of';
import { homeOf } from '../properties/properties';
import { end } from './ending';
import { screeningPrices } from './prices';
import { type ScreeningRow, isPending, newRequest, screeningRequests } from './requests';

const DAYS = 3;

type Order = Pick<
  ScreeningRow,
  'accountId' | 'application_id' | 'ordered' | 'package_type' | 'payment_responsible' | 'property_id' | 'unit_id' | 'user_id'
>;

/** Until a landlord who pays for it has done so, nobody hears of it. */
export function request(call: Call, order: Order & Partial<Pick<ScreeningRow, 'has_made_application'>>): ScreeningRow {
  const added = call.store.add(screeningRequests, {
    ...newRequest,
    status: ScreeningStatus.RequestedTenant,
    price: screeningPrices[order.package_type]!,
    created_at: call.now,
    is_placed: order.payment_responsible === ScreeningPayer.Tenant,
    ...order,
  });
  if (added.is_placed) ask(call, added);
  return added;
}

/** The applicant hears of it once it is sure who pays. */
export function ask(call: Call, { id, accountId, ordered }: ScreeningRow): void {
  const { email } = ordered.applicant;
  call.mail({
    to: email,
    subject: `${nameOf(call.store.find(userTable, accountId)!)} asks for a screening report`,
    text: 'It takes a few minutes. Nothing is looked up before you agree.',
    link: userWith(call, email)
      ? `/login?screening_id=${id}`
      : `/signup?${new URLSearchParams({ role: UserRole.Tenant, email, screening_id: String(id) }).toString()}`,
  });
  call.later(patience, DAYS * MINUTES_PER_DAY, id);
}

/** Whoever hasn't got through by then is asked no more. */
export const patience = job('close a screening that nobody has gone through', (id: number, work) => {
  const request = work.store.find(screeningRequests, id);
  if (!request || !isPending(request)) return;
  end(work, request, ScreeningStatus.AutoCanceled);
  const landlord = nameOf(work.store.find(userTable, request.accountId)!);
  const home = homeOf(request, work.store);
  work.mail({
    about: NotificationGroupKey.Application,
    to: request.ordered.applicant.email,
    subject: `The screening request of ${landlord} has run out${home && `: ${home}`}`,
    text: `Nothing was looked up, and nobody has paid for it. If you would still like to live there, ask ${landlord} to request it again.`,
    link: ApplicationRoute.List,
  });
});
