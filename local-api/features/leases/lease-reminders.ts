import { UserRoleHelper } from '@app/core/user/user-role';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { NotificationGroupKey as Key } from '@app/features/account-settings/api/notification-group-key';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { daysChosen } from '../../core/preferences';
import type { Rows } from '../../core/store';
import { recurringTable } from '../accounting/rows';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { dailyNews } from '../feed/daily-news.part';
import { mailNews } from '../feed/feed';
import { accountName, dayText, moneyText } from '../feed/texts';
import { homeOf } from '../listings/listings';
import { properties } from '../properties/properties';
import { insurances } from './insurances';
import { isRunning } from './lease-status';
import { leaseRoommates, leases } from './leases';
import { changedRent } from './rent-changes';
import { sharedLeases } from './shared-with';

/** The last day on which somebody is insured for this home, as far as it is known. */
export const insuredUntil = (tenant: { readonly contact_id: number; readonly lease_id: number }, store: Rows): string | undefined =>
  store
    .by(insurances, 'contact_id', tenant.contact_id)
    .flatMap(({ expiration_date, lease_id }) => (lease_id === tenant.lease_id && expiration_date) || [])
    .sort()
    .at(-1);

/** Landlords hear before the renters insurance of a tenant ends, and on the day itself. */
export const endingPolicies = dailyNews((call) => {
  const { me, store, today } = call;
  if (!UserRoleHelper.isLandlordRole(me.role)) return;
  for (const about of [Key.LeaseInsurance, Key.LeaseInsuranceExpired]) {
    for (const days of daysChosen(me.accountId, about, store)) {
      const end = addDays(today, days);
      for (const lease of store.by(leases, 'accountId', me.accountId)) {
        if (!isRunning(lease, call)) continue;
        const ending = store.by(leaseRoommates, 'lease_id', lease.id).filter((tenant) => insuredUntil(tenant, store) === end);
        for (const { contact_id } of ending) {
          mailNews(call, { accountId: me.accountId, section: 'leases', property_id: lease.property_id }, about, {
            days,
            subject: `The renters insurance of ${nameOf(store.find(clients, contact_id)!)} ends ${days ? `on ${dayText(end, me.id, store)}` : 'today'}`,
            text: `For ${homeOf(lease, store)}. Ask for the next policy:`,
            link: `${TenantRoute.LeaseView(contact_id, lease.id)}?tab=insurance`,
          });
        }
      }
    }
  }
});

/** Tenants hear of another rent before it begins. */
export const comingRents = dailyNews((call) => {
  const { me, store, today } = call;
  if (!UserRoleHelper.isTenantRole(me.role)) return;
  for (const days of daysChosen(me.accountId, Key.LeaseRentChanged, store)) {
    for (const lease of sharedLeases(call)) {
      const begin = lease.increase_rent?.start_date;
      const rent = store.by(recurringTable, 'lease_id', lease.id).find(({ is_rent, is_off }) => is_rent && !is_off);
      if (!rent || !begin || begin !== addDays(today, days)) continue;
      const amount = moneyText(changedRent(lease, rent, begin).amount, store.find(properties, lease.property_id)!.currency);
      mailNews(call, me.id, Key.LeaseRentChanged, {
        days,
        subject: `Your rent is ${amount} from ${dayText(begin, me.id, store)} on`,
        text: `For ${homeOf(lease, store)}, says ${accountName(lease.accountId, store)}.`,
        link: RentalRoute.View(lease.id),
      });
    }
  }
});
