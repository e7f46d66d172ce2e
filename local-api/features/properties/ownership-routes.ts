/*
 * Reads and saves who owns a property, in which shares, which fees are charged, and how money is
 * distributed to the owners. A save first settles which distributions are on, because that decides
 * which other fields are demanded, then checks the shares, and last writes one ownership row for
 * the property. Whatever isn't sent is taken from that row, or from noOwnership if there is none
 * yet. The other route lists the owners that can be chosen for a property.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { FeeType } from '@app/features/properties/api/ownership';
import { PropertyFormLimits } from '@app/features/properties/api/property-form-limits';
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { extend, routes } from '../../core/feature';
import {
  anything,
  choice,
  date,
  idOf,
  type Kind,
  list,
  maybe,
  nullable,
  number,
  optional,
  record,
  text,
  whole,
  yesNo,
} from '../../core/fields';
import { demandDistributed } from '../accounting/undistributed';
import { byName, clients } from '../contacts/clients';
import { type OwnershipRow, belongsTo, endFlatDistribution, isWhole, noOwnership, ownerships } from './ownership';
import { properties } from './properties';

export const ownersForProperty = extend(clients, {
  filters: {
    // Archived owners are left out, except for the property that they belong to, so that its form
    // can still show them.
    property_id: ({ id, role, archived_at }, asked, { store }) =>
      role === UserClientRole.Owner && (!archived_at || belongsTo(store.by(ownerships, 'property_id', Number(asked))[0], id)),
  },
});

const MOST = 1_000_000_000;
const day = whole(1, 31);
const amount = number(0, MOST);

/** An amount is asked for only where the fee is charged. */
export const fee = (isCharged: unknown, least: number, more = {}): Kind<{ amount_type: FeeType; amount: number | null }> => {
  // While the fee is off, its amount may be null. Once it is charged, a number of at least `least`
  // is demanded.
  const fields = record({
    ...more,
    amount_type: choice(Object.values(FeeType)),
    amount: isCharged ? number(least, MOST) : nullable(amount),
  });
  return {
    // The limit of 100 depends on two fields, so it is checked after both were read. A charged fee
    // of 101 percent is refused, while a fixed amount of 150 passes.
    read(sent, place) {
      const read = fields.read(sent, place);
      if (isCharged && read?.amount_type === FeeType.Percent && read.amount! > 100) {
        place.errors[`${place.path}.amount`] = 'There can be 100 percent at most.';
      }
      return { ...read, amount: read?.amount ?? null };
    },
  };
};

const managementFee: Kind<{ activate: boolean; amount_type: FeeType; amount: number | null }> = {
  read: (sent, place) => {
    // What is sent goes over what is held, so a change of the amount alone is still judged by the
    // switch as it was saved. Object() turns null or undefined into an empty object. An active
    // management fee may be 0, unlike the other two fees, which begin at 0.01.
    const { activate } = { ...Object(place.held), ...Object(sent) };
    return fee(activate, 0, { activate: yesNo }).read(sent, place) as never;
  },
};

const noFee = { amount_type: FeeType.Percent, amount: null };
/**
 * The starting point for a property whose fees were never saved: all are off and without an
 * amount.
 */
const noFees = {
  is_renewal_fee_enabled: false,
  renewal_fee_settings: noFee,
  is_service_fee_enabled: false,
  service_fee_settings: noFee,
  management_fee_settings: { from_first_rent: { activate: false, ...noFee }, from_going_rent: { activate: false, ...noFee } },
};

const settings: Kind<Omit<NonNullable<OwnershipRow['ownerSettings']>, 'id'>> = {
  read(sent, { held: before, ...place }) {
    // The held settings are completed with noFees and handed on to the nested fields, so a client
    // can send a single fee. Saving just the fee from the first rent leaves a renewal fee of 150
    // as it is.
    const held = { ...noFees, ...Object(before) };
    const { is_renewal_fee_enabled, is_service_fee_enabled } = { ...held, ...Object(sent) };
    return record({
      is_renewal_fee_enabled: yesNo,
      renewal_fee_settings: fee(is_renewal_fee_enabled, 0.01),
      is_service_fee_enabled: yesNo,
      service_fee_settings: fee(is_service_fee_enabled, 0.01),
      management_fee_settings: record({ from_first_rent: managementFee, from_going_rent: managementFee }),
    }).read(sent, { ...place, held });
  },
};

/** Whoever has no right to the contacts can still change the shares of those that are there. */
const owner = (present: OwnershipRow['owners']): Kind<number> => ({
  read(sent, place) {
    // An owner who is in the list already is taken from there, without idOf looking him up. The
    // role is checked for him too.
    const known = present.find(({ owner_id }) => owner_id === Number(sent));
    const id = known?.owner_id ?? idOf('userClient').read(sent, place);
    if (id && place.call.store.find(clients, id)?.role !== UserClientRole.Owner) place.errors[place.path] = 'This is no owner.';
    return id;
  },
});

/**
 * Collects what is wrong with the whole list and throws it at once. An empty list passes, even
 * with net distribution.
 */
function demandShares(owners: OwnershipRow['owners'], isNet: boolean): void {
  const errors: Record<string, string> = {};
  owners.forEach(({ owner_id }, index) => {
    // The first mention is fine, and the later ones get the error.
    if (owners.findIndex((other) => other.owner_id === owner_id) < index)
      errors[`owners.${index}.owner_id`] = 'This owner is listed twice.';
  });
  // Adds up whole hundredths of a percent, as sums of fractions could end slightly off. 60 and 50
  // make 11000, which is over 10000 and refused, while three times 33.33 makes 9999 and isn't.
  const total = owners.reduce((sum, { ownership }) => sum + Math.round(ownership * 100), 0);
  if (total > 10_000) errors[`owners.${owners.length - 1}.ownership`] = 'The shares add up to more than 100%.';
  else if (isNet && owners.length && !isWhole(owners))
    errors[`owners.${owners.length - 1}.ownership`] =
      `With net distribution, the owners must have 100% together. Now it is ${total / 100}%.`;
  if (owners.length > PropertyFormLimits.owners) errors['owners'] = `There can be ${PropertyFormLimits.owners} at most.`;
  if (Object.keys(errors).length) throw invalid(errors);
}

function save(call: Call) {
  const { store } = call;
  const property = call.row(properties);
  // There is no row before the first save, which then adds one below.
  const kept = store.by(ownerships, 'property_id', property.id)[0];
  const before = kept ?? noOwnership;
  // The switches are read on their own first, since the fields below depend on them. One that
  // isn't sent stays as it was.
  const switches = call.body({ is_flat_distribution: optional(yesNo), is_net_distribution: optional(yesNo) });
  const isFlat = switches.is_flat_distribution ?? before.is_flat_distribution;
  const isNet = switches.is_net_distribution ?? before.is_net_distribution;
  /** What is off comes back as it was. */
  const ifOn = <Value>(isOn: boolean, isRunning: boolean, of: Kind<Value>) =>
    isOn ? (isRunning ? optional(of) : of) : (anything as never);
  // A distribution that is just being switched on must come with its details, while one that was
  // on already can leave them out. The id of an owner entry is accepted in any form and dropped
  // afterwards.
  const sent = call.body({
    owners: optional(list(record({ id: anything, owner_id: owner(before.owners), ownership: number(0.01, 100) }))),
    owner_notes: maybe(text(300)),
    owner_settings: optional(settings),
    flat_distribution_recurring: ifOn(isFlat, before.is_flat_distribution, record({ amount: number(0.01, MOST), day, start_date: date })),
    net_distribution_recurring: ifOn(isNet, before.is_net_distribution, record({ day })),
    reserve_amount: ifOn(isNet, before.is_net_distribution, amount),
  });
  const owners = sent.owners?.map(({ owner_id, ownership }) => ({ owner_id, ownership })) ?? before.owners;
  demandShares(owners, isNet);

  const hasOwners = owners.length > 0;
  const isLeaving = before.owners.some(({ owner_id }) => !owners.some((left) => left.owner_id === owner_id));
  // This matters only if net distribution goes on with other owners and somebody leaves. Going
  // from 201 and 202 to 202 and 501 asks for it, adding 501 to them doesn't.
  if (isNet && hasOwners && isLeaving) demandDistributed(property.id, call);
  const { flatDistributionRecurring: running } = before;
  // Running means switched on and without an end. Then the start date can't be moved any more.
  const isRunning = before.is_flat_distribution && !running?.end_date;
  // Neither distribution stays on without owners. A running flat one takes a new amount and day
  // but keeps its start: begun on 2026-01-31 and sent again with 02/05/2026, it still starts on
  // 2026-01-31. The details of net distribution are written only while it is on, so switching it
  // off leaves the last ones in the row.
  const changes = {
    owners,
    owner_notes: sent.owner_notes === undefined ? before.owner_notes : sent.owner_notes,
    ownerSettings: sent.owner_settings ? { id: before.ownerSettings?.id ?? property.id, ...sent.owner_settings } : before.ownerSettings,
    is_net_distribution: isNet && hasOwners,
    ...(isNet && {
      netDistributionRecurring: sent.net_distribution_recurring ?? before.netDistributionRecurring,
      reserve_amount: sent.reserve_amount ?? before.reserve_amount,
    }),
    ...(isFlat && hasOwners
      ? {
          is_flat_distribution: true,
          flatDistributionRecurring: {
            ...(sent.flat_distribution_recurring ?? running!),
            ...(isRunning && running && { start_date: running.start_date }),
            end_date: null,
          },
        }
      : endFlatDistribution(call, before)),
  };
  if (kept) store.change(ownerships, kept.id, changes);
  else store.add(ownerships, { ...noOwnership, ...changes, property_id: property.id });
  // Read after the row was stored, so the answer shows the new state. It is cut down to the fields
  // that noOwnership has.
  const told = call.record(properties, property);
  return Object.fromEntries(Object.keys(noOwnership).map((key) => [key, told[key as keyof typeof told]]));
}

export const ownershipRoutes = routes((api) => {
  const section = 'properties';
  api.get('/property/owners', { section }, (call) => {
    const property = call.filter['property_id'];
    // The row itself isn't used. The call is there to refuse a property that the caller has no
    // access to.
    if (property) call.row(properties, Number(property));
    return listDocument(call, clients, byName(call.store.all(clients)));
  });
  api.put('/property/:id/owners', { section }, save);
});
