/*
 * Keeps the subscriptions under which a tenant's rent is reported, and decides what the tenant is
 * shown of them. A row is visible to its own user while it runs; ended rows stay in the store,
 * where the lookups by user and lease still find them. The card, the unpaid months and the next
 * payment are worked out from other rows when a subscription is read. The roommates of a lease are
 * extended with whether the signed-in tenant has subscribed, and may do so.
 */
import { ActionRule } from '@app/features/payments/api/action-rule';
import { isCardExpired, isCardExpiringSoon } from '@app/features/payments/api/credit-card';
import type { CreditBureauRecord } from '@app/features/credit-bureaus/api/credit-bureau';
import { nextPaymentDate } from '@app/features/credit-bureaus/api/credit-bureau-rules';
import { CountryHelper } from '@app/core/model/country.helper';
import { type LeaseRoommateRecord, LeaseStatus, LeaseWithMeta } from '@app/features/leases/api/lease';
import type { Call } from '../../core/call';
import { extend, goesWith, resource } from '../../core/feature';
import { onDemand } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { clients } from '../contacts/clients';
import { statusOf } from '../leases/lease-status';
import { type LeaseRow, type RoommateRow, leaseRoommates, leases } from '../leases/leases';
import { customerSources, isCard } from '../payments/customer-sources';
import { properties } from '../properties/properties';
import { unpaidMonths } from './records';

export interface SubscriptionRow extends Row {
  userId: number;
  /** The landlord's record of the tenant. */
  contact_id: number;
  lease_id: number;
  /**
   * The card that is charged, as a row of the customer sources. It may be gone by the time it is
   * read, which the readers below allow for.
   */
  source_id: number;
  /** Of the social security number there are the last four digits. */
  person: { first_name: string; middle_name: string; last_name: string; birthday: string; ssn: string };
  /**
   * Set when past months are bought, together with the subscription or later, and never cleared by
   * the routes that sell them. Null means that none were bought with this row.
   */
  back_rent_report_added_at: string | null;
  /** Months that are paid for, and have yet to be planned. */
  prepaid: number;
  /** The last day whose payment was seen to: no month is charged twice. */
  done_until: string;
  /**
   * Null while the subscription runs. This field alone tells running from ended.
   */
  ended_at: string | null;
  reason: string | null;
}

const isRunning = ({ ended_at }: SubscriptionRow): boolean => !ended_at;

/**
 * Gives null when the source was removed or isn't a card, so there is no payment method to show.
 * Expiry is judged against the day of the call, not stored.
 */
const cardOf = ({ source_id }: SubscriptionRow, { store, today }: Call) => {
  const source = store.find(customerSources, source_id);
  if (!source || !isCard(source)) return null;
  const { card_brand: brand, exp_month, exp_year } = source.details;
  const validity = { exp_month, exp_year };
  return {
    card: {
      ...validity,
      brand,
      last4: source.last4,
      is_expired: isCardExpired(validity, today),
      is_expiring_soon: isCardExpiringSoon(validity, today),
    },
  };
};

export const creditBureaus = resource<SubscriptionRow, CreditBureauRecord>({
  type: 'credit_bureau',
  // An ended subscription disappears even for its owner, as if there were none.
  visible: (row, { me }) => row.userId === me.id && isRunning(row),
  hidden: {
    userId: true,
    contact_id: true,
    lease_id: true,
    source_id: true,
    person: true,
    prepaid: true,
    done_until: true,
    ended_at: true,
    reason: true,
  },
  attributes: {
    // Empty when the source no longer exists.
    payment_method_id: ({ source_id }, { store }) => store.find(customerSources, source_id)?.method ?? '',
    unpaid_months: ({ id }, { store }) => unpaidMonths(id, store).length,
    // Starts at the payment date that follows the last day seen to, then moves one date further
    // for each prepaid month. With 2 prepaid months the date is moved on three times in all: the
    // two that are paid for are passed over, and the third is the next to be paid.
    next_payment_on: ({ done_until, prepaid }) => {
      let day = nextPaymentDate(done_until);
      for (let month = 0; month < prepaid; month++) day = nextPaymentDate(day);
      return day;
    },
  },
  relations: {
    meta: { of: 'credit_bureau_meta', attributes: { payment_method: cardOf } },
  },
  filters: { lease_id: ({ lease_id }, asked) => lease_id === Number(asked) },
});

export const subscriptionsOfLease = goesWith(leases, creditBureaus, 'lease_id');

/**
 * Includes the ended ones, on purpose for callers that look for leftovers of former subscriptions.
 * Use the running lookup below to learn whether rent is being reported now.
 */
export const subscriptionsFor = (userId: number, leaseId: number, store: Rows): readonly SubscriptionRow[] =>
  store.by(creditBureaus, 'lease_id', leaseId).filter((row) => row.userId === userId);

/**
 * Takes the first that runs. Creation refuses a lease for which this finds one, which keeps it to
 * one for each user and lease.
 */
export const runningFor = (userId: number, leaseId: number, store: Rows): SubscriptionRow | undefined =>
  subscriptionsFor(userId, leaseId, store).find(isRunning);

/** The bureau knows homes in the USA alone, as long as somebody lives there or is about to. */
export const canBeReported = (lease: LeaseRow, call: Call): boolean =>
  CountryHelper.isUSA(call.store.find(properties, lease.property_id)?.country) &&
  ![LeaseStatus.Ended, LeaseStatus.NotActive, LeaseStatus.Archived].includes(statusOf(lease, call));

/**
 * A roommate is a contact in the landlord's records; it is the signed-in user only if that contact
 * is linked to them. A missing contact is nobody's own.
 */
const isOwn = ({ contact_id }: RoommateRow, { store, me }: Call): boolean => store.find(clients, contact_id)?.relation_id === me.id;

export const roommateSubscriptions = extend<RoommateRow, LeaseRoommateRecord>(leaseRoommates, {
  relations: {
    meta: {
      of: 'lease_roommate_meta',
      attributes: {
        has_credit_bureau_subscription: onDemand(
          LeaseWithMeta.RoommatesHasCreditBureauSubscription,
          (roommate, call) => isOwn(roommate, call) && !!runningFor(call.me.id, roommate.lease_id, call.store),
        ),
        // Subscribing is offered to the tenant on their own entry only, never on that of a
        // roommate, and not when the lease is gone or can't be reported. It doesn't look at
        // whether a subscription runs already; the attribute above tells that.
        rules: (roommate, call) => {
          const lease = call.store.find(leases, roommate.lease_id);
          return { can_subscribe: lease && isOwn(roommate, call) && canBeReported(lease, call) ? ActionRule.allow() : ActionRule.hide() };
        },
      },
    },
  },
});
