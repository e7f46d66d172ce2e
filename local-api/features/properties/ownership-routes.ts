import { UserClientRole } from '@app/core/user/user-role';
import { FeeType } from '@app/features/properties/api/ownership';
import { PropertyFormLimits } from '@app/features/properties/api/property-form-limits';
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { extend, routes } from '../../core/feature';
import { type Kind, anything, choice, date, idOf, list, nullable, number, optional, record, text, whole, yesNo } from '../../core/fields';
import { isRecord } from '../../core/query';
import { byName, clients } from '../contacts/clients';
import { type OwnershipRow, belongsTo, endFlatDistribution, noOwnership, ownerships } from './ownership';
import { properties } from './properties';

export const ownersForProperty = extend(clients, {
  filters: {
    property_id: ({ id, role, archived_at }, asked, { store }) =>
      role === UserClientRole.Owner && (!archived_at || belongsTo(store.by(ownerships, 'property_id', Number(asked))[0], id)),
  },
});

const MOST = 1_000_000_000;
const day = whole(1, 31);
const amount = number(0, MOST);

/** An amount is asked for only where the fee is charged. */
const fee = (isCharged: unknown, least: number, more = {}): Kind<{ amount_type: FeeType; amount: number | null }> => {
  const fields = record({
    ...more,
    amount_type: choice(Object.values(FeeType)),
    amount: isCharged ? number(least, MOST) : nullable(amount),
  });
  return {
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
  read: (sent, place) => fee(isRecord(sent) && sent['activate'], 0, { activate: yesNo }).read(sent, place) as never,
};

const settings: Kind<Omit<NonNullable<OwnershipRow['ownerSettings']>, 'id'>> = {
  read(sent, place) {
    const { is_renewal_fee_enabled, is_service_fee_enabled } = isRecord(sent) ? sent : {};
    const { id: _id, ...read } = record({
      id: anything,
      is_renewal_fee_enabled: yesNo,
      renewal_fee_settings: fee(is_renewal_fee_enabled, 0.01),
      is_service_fee_enabled: yesNo,
      service_fee_settings: fee(is_service_fee_enabled, 0.01),
      management_fee_settings: record({ from_first_rent: managementFee, from_going_rent: managementFee }),
    }).read(sent, place);
    return read;
  },
};

/** Whoever has no right to the contacts can still change the shares of those that are there. */
const owner = (present: OwnershipRow['owners']): Kind<number> => ({
  read(sent, place) {
    const known = present.find(({ owner_id }) => owner_id === Number(sent));
    const id = known?.owner_id ?? idOf('userClient').read(sent, place);
    if (id && place.call.store.find(clients, id)?.role !== UserClientRole.Owner) place.errors[place.path] = 'This is no owner.';
    return id;
  },
});

function demandShares(owners: readonly { owner_id: number; ownership: number }[]): void {
  const errors: Record<string, string> = {};
  owners.forEach(({ owner_id }, index) => {
    if (owners.findIndex((other) => other.owner_id === owner_id) < index)
      errors[`owners.${index}.owner_id`] = 'This owner is listed twice.';
  });
  const total = owners.reduce((sum, { ownership }) => sum + Math.round(ownership * 100), 0);
  if (total > 10_000) errors[`owners.${owners.length - 1}.ownership`] = 'The shares add up to more than 100%.';
  if (owners.length > PropertyFormLimits.owners) errors['owners'] = `There can be ${PropertyFormLimits.owners} at most.`;
  if (Object.keys(errors).length) throw invalid(errors);
}

/** Under two names each: older clients read the others. */
const doubled = ['ownerSettings', 'flatDistributionRecurring', 'netDistributionRecurring'];
const derived = ['id', 'is_assign_owners', ...doubled];

function save(call: Call) {
  const { store } = call;
  const property = call.row(properties);
  const kept = store.by(ownerships, 'property_id', property.id)[0];
  const before = kept ?? noOwnership;
  const { is_flat_distribution: isFlat, is_net_distribution: isNet } = call.body({
    is_flat_distribution: yesNo,
    is_net_distribution: yesNo,
  });
  const sent = call.body({
    owners: list(record({ owner_id: owner(before.owners), ownership: number(0.01, 100), user: anything })),
    owner_notes: optional(nullable(text(300))),
    owner_settings: settings,
    // What is off comes back as it was.
    flat_distribution_recurring: isFlat ? record({ amount: number(0.01, MOST), day, start_date: date }) : (anything as never),
    net_distribution_recurring: isNet ? record({ day }) : (anything as never),
    reserve_amount: isNet ? amount : (anything as never),
  });
  call.sent((key) => derived.includes(key));
  demandShares(sent.owners);

  const hasOwners = sent.owners.length > 0;
  const { flatDistributionRecurring: running } = before;
  const isRunning = before.is_flat_distribution && !running?.end_date;
  const changes = {
    owners: sent.owners.map(({ owner_id, ownership }) => ({ owner_id, ownership })),
    owner_notes: sent.owner_notes ?? null,
    ownerSettings: { id: before.ownerSettings?.id ?? property.id, ...sent.owner_settings },
    is_net_distribution: isNet && hasOwners,
    ...(isNet && hasOwners && { netDistributionRecurring: sent.net_distribution_recurring, reserve_amount: sent.reserve_amount }),
    ...(isFlat && hasOwners
      ? {
          is_flat_distribution: true,
          flatDistributionRecurring: {
            ...sent.flat_distribution_recurring,
            ...(isRunning && running && { start_date: running.start_date }),
            end_date: null,
          },
        }
      : endFlatDistribution(call, before)),
  };
  if (kept) store.change(ownerships, kept.id, changes);
  else store.add(ownerships, { ...noOwnership, ...changes, property_id: property.id });
  const told = call.record(properties, property);
  return Object.fromEntries(Object.keys(noOwnership).map((key) => [key, told[key as keyof typeof told]]));
}

export const ownershipRoutes = routes((api) => {
  const section = 'properties';
  api.get('/property/owners', { section }, (call) => {
    const { filter } = call.query;
    if (isRecord(filter) && filter['property_id']) call.row(properties, Number(filter['property_id']));
    return listDocument(call, clients, byName(call.store.all(clients)));
  });
  api.put('/property/:id/owners', { section }, save);
});
