/*
 * Keeps who owns a property and in what percentages, and adds that to the property and client
 * resources. Lookups by property read the first matching row and fall back to noOwnership or an
 * empty list. An owner is a client, whose account is reached through relation_id, so owner ids and
 * user ids are not interchangeable. shareFor relies on sharesOf keeping the order of owners, and
 * gives 0 to somebody who is not among them.
 */
import { fromCents, portions, toCents } from '@app/core/model/money';
import { FeeType, type PropertyOwnership } from '@app/features/properties/api/ownership';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { extend, goesWith, seeds, table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { clientFiles, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { properties } from './properties';

/**
 * A row keeps just the client id and the percentage of each owner. Names and contact details are
 * looked up on reading, so they follow the client without a change here.
 */
export interface OwnershipRow extends Row, Frozen<Omit<PropertyOwnership, 'owners'>> {
  readonly property_id: number;
  readonly owners: readonly { readonly owner_id: number; readonly ownership: number }[];
}

export const ownerships = table<OwnershipRow>('property_ownership');
export const ownershipOfProperty = goesWith(properties, ownerships, 'property_id');

/**
 * Stands in where a property has no row, and fills what a seed leaves out.
 */
export const noOwnership: Omit<OwnershipRow, 'id' | 'property_id'> = {
  owners: [],
  owner_notes: null,
  reserve_amount: null,
  ownerSettings: null,
  is_net_distribution: false,
  netDistributionRecurring: null,
  is_flat_distribution: false,
  flatDistributionRecurring: null,
};

export const belongsTo = (ownership: OwnershipRow | undefined, ownerId: number): boolean =>
  !!ownership?.owners.some(({ owner_id }) => owner_id === ownerId);

/** All that somebody owns, alone or with others. */
export const ownershipsOf = (ownerId: number, store: Rows): OwnershipRow[] =>
  store.all(ownerships).filter((ownership) => belongsTo(ownership, ownerId));

/**
 * Starts from 0, so an empty list adds up to 0 and isWhole takes it for not whole.
 */
const totalOf = (owners: OwnershipRow['owners']): number => owners.reduce((all, { ownership }) => all + ownership, 0);

/** Three thirds are kept as 33.33 each, and leave nothing over. */
export const isWhole = (owners: OwnershipRow['owners']): boolean => totalOf(owners) > 99.9;

/** Of everything, in percent. */
export function sharesOf({ owners }: Pick<OwnershipRow, 'owners'>): number[] {
  // A whole ownership is scaled to its own total: 33.33 of 99.99 becomes a true third. Short of
  // that the divisor is 100, so owners of 30 and 20 keep 30 and 20 percent, and the remaining half
  // goes to nobody.
  const whole = isWhole(owners) ? totalOf(owners) : 100;
  return owners.map(({ ownership }) => (ownership / whole) * 100);
}

/** What one of the owners has of an amount. */
export const shareFor = (ownerId: number, amount: number, ownership: Pick<OwnershipRow, 'owners'>): number =>
  portions(amount, sharesOf(ownership))[ownership.owners.findIndex(({ owner_id }) => owner_id === ownerId)] ?? 0;

/** Whether one of the owners has this account. */
export const belongsToUser = (propertyId: number, userId: number, store: Rows): boolean =>
  !!store
    .by(ownerships, 'property_id', propertyId)[0]
    ?.owners.some(({ owner_id }) => store.find(clients, owner_id)?.relation_id === userId);

/**
 * Makes the reader for one field, with the same fallback for each. The cast to never lets it fit
 * attributes of different types, so the compiler won't notice a key that is paired with the wrong
 * attribute.
 */
const of = <Key extends keyof typeof noOwnership>(key: Key) =>
  (({ id }: Row, { store }: Call) => (store.by(ownerships, 'property_id', id)[0] ?? noOwnership)[key]) as never;

/**
 * A filter may carry one id or a list; flat brings both to a list, and one match is enough.
 */
const isOwnedBy = ({ id }: Row, asked: unknown, { store }: Call): boolean =>
  [asked].flat().some((ownerId) => belongsTo(store.by(ownerships, 'property_id', id)[0], Number(ownerId)));

export const propertyOwnership = extend(properties, {
  filters: { owner: isOwnedBy, owner_id: isOwnedBy },
  attributes: {
    owners: ({ id }, call) =>
      (call.store.by(ownerships, 'property_id', id)[0]?.owners ?? []).flatMap((owner) => {
        const client = call.store.find(clients, owner.owner_id);
        // An owner whose client is gone from the store is dropped from the list. The shares of the
        // others are shown as stored, not scaled up.
        if (!client) return [];
        const { id: clientId, email, phone, relation_id } = client;
        const avatar = clientFiles.one('avatar').made(client, call);
        // Nobody owns a property twice.
        return [{ id: owner.owner_id, ...owner, user: { id: clientId, name: nameOf(client), email, phone, relation_id, avatar } }];
      }),
    owner_notes: of('owner_notes'),
    reserve_amount: of('reserve_amount'),
    ownerSettings: of('ownerSettings'),
    is_net_distribution: of('is_net_distribution'),
    netDistributionRecurring: of('netDistributionRecurring'),
    is_flat_distribution: of('is_flat_distribution'),
    flatDistributionRecurring: of('flatDistributionRecurring'),
  },
});

type FlatDistribution = Pick<OwnershipRow, 'is_flat_distribution' | 'flatDistributionRecurring'>;

/** One that runs ends today. */
export const endFlatDistribution = ({ today }: Call, { is_flat_distribution, flatDistributionRecurring }: FlatDistribution) => ({
  is_flat_distribution: false,
  flatDistributionRecurring:
    is_flat_distribution && flatDistributionRecurring ? { ...flatDistributionRecurring, end_date: today } : flatDistributionRecurring,
});

/** The others have it by their shares, and whoever remains alone has all of it. With the last owner the distributions end. */
export function leaveProperties(call: Call, ownerId: number): void {
  const { store } = call;
  for (const ownership of ownershipsOf(ownerId, store)) {
    // Empty when the last owner goes. Then the map below never calls shareOf, so nothing is
    // divided by a total of 0.
    const left = ownership.owners.filter(({ owner_id }) => owner_id !== ownerId);
    // What the remaining owners have together. When the owner of 50 leaves 30 and 20, they get 30
    // * 100 / 50 = 60 and 40. When the owner of 30 leaves 20 and 10, the total of 60 is kept, and
    // they come to 40 and 20.
    const total = left.length === 1 || isWhole(ownership.owners) ? 100 : totalOf(ownership.owners);
    // Rounded down: equal owners stay equal, and nobody gets more than there is.
    const shareOf = (share: number) => fromCents(Math.floor((toCents(share) * toCents(total)) / toCents(totalOf(left))));
    // Spreading false adds nothing, so while owners remain the change touches owners alone and the
    // distributions go on.
    store.change(ownerships, ownership.id, {
      owners: left.map((owner) => ({ ...owner, ownership: shareOf(owner.ownership) })),
      ...(!left.length && { is_net_distribution: false, ...endFlatDistribution(call, ownership) }),
    });
  }
}

export const propertiesOfOwner = extend(clients, {
  filters: {
    assigned_property_id: ({ id }, asked, call) =>
      [asked].flat().some((propertyId) => {
        // A property that the caller may not see matches no client, so the filter doesn't tell who
        // owns it.
        const property = call.seen(properties, Number(propertyId));
        return !!property && belongsTo(call.store.by(ownerships, 'property_id', property.id)[0], id);
      }),
  },
  relations: {
    properties: {
      of: 'property',
      // Ownership rows whose property is not found are passed over.
      found: ({ id }, { store }) => ownershipsOf(id, store).flatMap(({ property_id }) => store.find(properties, property_id) ?? []),
    },
  },
});

/** By property. Whoever stands there alone has all of it. */
const others: Readonly<Record<number, readonly number[]>> = {
  103: [501],
  104: [502, 503],
  105: [504],
  106: [506],
  107: [525],
  108: [505, 511],
  109: [508],
  111: [509],
  113: [510],
  114: [512],
  116: [513, 514],
  117: [515],
  118: [518],
  119: [201, 530],
  120: [516],
};

/** Oak House belongs to Grace Whitfield, and Maple Court to her and Henry Lowell. */
export const ownershipSeeds = seeds(ownerships, (seeded) => [
  { ...noOwnership, id: 1, property_id: 101, owners: [{ owner_id: 201, ownership: 100 }] },
  {
    id: 2,
    property_id: 102,
    owner_notes: 'Statements go to Grace by the 3rd. Ask both before repairs above $500.',
    owners: [
      { owner_id: 201, ownership: 60 },
      { owner_id: 202, ownership: 40 },
    ],
    is_net_distribution: true,
    netDistributionRecurring: { day: 5 },
    reserve_amount: 250,
    is_flat_distribution: true,
    flatDistributionRecurring: { amount: 3200, day: 1, start_date: seeded.day(-150), end_date: null },
    ownerSettings: {
      id: 1,
      management_fee_settings: {
        from_first_rent: { activate: true, amount_type: FeeType.Percent, amount: 50 },
        from_going_rent: { activate: true, amount_type: FeeType.Percent, amount: 8 },
      },
      is_renewal_fee_enabled: true,
      renewal_fee_settings: { amount_type: FeeType.Fixed, amount: 150 },
      is_service_fee_enabled: true,
      service_fee_settings: { amount_type: FeeType.Percent, amount: 10 },
    },
  },
  ...Object.entries(others).map(([property_id, owners], index) => ({
    ...noOwnership,
    id: 3 + index,
    property_id: Number(property_id),
    owners: owners.map((owner_id) => ({ owner_id, ownership: 100 / owners.length })),
  })),
]);
