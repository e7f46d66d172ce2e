/*
 * Keeps the answers of a tenant who is offered quotes from moving companies, and mails a
 * confirmation once they are asked for. All routes go through offerFor, which first checks the
 * lease and then finds or creates the row of this tenant. Drafts may replace one another until an
 * item with the step ContactInformation is stored; after that neither keep nor skip changes the
 * row.
 */
import { MOVING_SERVICE, MoveWeight, MoverStep, type PaidServiceItem, isMovingOffered } from '@app/features/moving/api/moving';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { goesWith, routes, table } from '../../core/feature';
import { choice, date, nullable, number, numbersOf, optional, text, yesNo } from '../../core/fields';
import type { Row } from '../../core/store';
import { todayOf } from '../../core/user';
import { configuration } from '../configuration/configuration.part';
import { email, phone } from '../contacts/contact-fields';
import { type LeaseRow, leases } from '../leases/leases';
import { isOfTenant, sharedLeases } from '../leases/shared-with';
import { properties } from '../properties/properties';

/** What has become of the offer for one tenant and lease. */
export interface MovingRow extends Row {
  userId: number;
  lease_id: number;
  /**
   * Set when the row is made, which the first call of any of the three routes does.
   */
  shown_at: string;
  skipped_at: string | null;
  /**
   * Null until a first step has been kept.
   */
  item: PaidServiceItem | null;
}

export const movingOffers = table<MovingRow>('moving_offer');
export const movingOffersOfLease = goesWith(leases, movingOffers, 'lease_id');

export const movingConfiguration = configuration(() => ({ services: { [MOVING_SERVICE]: { enabled: true } } }));

function leaseFor(call: Call, id: number): LeaseRow {
  const lease = sharedLeases(call).find((each) => each.id === id);
  const country = lease && call.store.find(properties, lease.property_id)?.country;
  // All causes end in the same 404, which doesn't tell whether the lease exists. Today is taken
  // from the account of the lease, not from the tenant.
  if (!lease || !isOfTenant(id, call) || !isMovingOffered(lease.rent_from, country, todayOf(lease.accountId, call))) throw notFound();
  return lease;
}

function offerFor(call: Call, leaseId: number): MovingRow {
  const { id: lease_id } = leaseFor(call, leaseId);
  const { me, now, store } = call;
  // A lease may have several tenants, and each has a row of their own.
  const known = store.by(movingOffers, 'lease_id', lease_id).find(({ userId }) => userId === me.id);
  return known ?? store.add(movingOffers, { userId: me.id, lease_id, shown_at: now, skipped_at: null, item: null });
}

const name = text(50);
const zip = text(10, 5);

const fields = {
  service: choice([MOVING_SERVICE]),
  parent_id: number(1, Infinity),
  step: choice(Object.values(MoverStep)),
  zip_from: zip,
  zip_to: zip,
  date,
  weight: choice(numbersOf<MoveWeight>(MoveWeight)),
  first_name: name,
  last_name: name,
  email: nullable(email(255)),
  phone,
  requestid: nullable(text(50)),
  term: nullable(text(50)),
  agree: optional(yesNo),
};

/** Nothing leads back from a request: what was kept while somebody typed may arrive after it. */
function keep(call: Call): PaidServiceItem {
  // The consent is taken out here, so that it doesn't become part of the stored item.
  const { agree, ...sent } = call.body(fields);
  const { id, item: known } = offerFor(call, sent.parent_id);
  // Comes before the other checks, so a late draft or a second request gets the stored item and no
  // error.
  if (known?.step === MoverStep.ContactInformation) return known;
  const isSubmitted = sent.step === MoverStep.ContactInformation;
  if (isSubmitted && !agree) throw invalid({ agree: 'Must be accepted' });
  // Both are compared as text, which works for dates written year first. Drafts are held to this
  // as well.
  if (sent.date <= call.today) throw invalid({ date: 'The moving date is tomorrow at the earliest.' });
  // Whatever number the client sent is replaced: the request of offer 12 is MQ12, and a draft has
  // null.
  const item: PaidServiceItem = { ...sent, email: sent.email ?? '', requestid: isSubmitted ? `MQ${id}` : null };
  // Asking for quotes takes back an earlier skip, while a draft leaves it as it is.
  call.store.change(movingOffers, id, { item, ...(isSubmitted && { skipped_at: null }) });
  if (isSubmitted) {
    const text = `You move from ${item.zip_from} to ${item.zip_to} on ${DateTime.fromISO(item.date).toFormat('MMMM d, yyyy')}. Please verify these details, and the moving companies will send you their quotes.`;
    // An email left blank was stored as an empty text, so the mail goes to the address of the
    // account.
    call.mail({ to: item.email || call.me.email, subject: `Your moving quotes: request ${item.requestid}`, text });
  }
  return item;
}

export const movingRoutes = routes((api) => {
  api.get('/tenant/rentals/:id/paid_service', (call) => {
    // Even this read may write, as offerFor adds the row when there is none.
    const { item } = offerFor(call, call.id);
    return { step: item?.step ?? null, item };
  });
  api.post('/tenant/paid_services', keep);
  api.post('/tenant/paid_services/skip', (call) => {
    const { parent_id } = call.body({ name: choice([MOVING_SERVICE]), parent_id: number(1, Infinity) });
    const { id, item } = offerFor(call, parent_id);
    // After a request the skip is ignored without an error.
    if (item?.step !== MoverStep.ContactInformation) call.store.change(movingOffers, id, { skipped_at: call.now });
  });
});
