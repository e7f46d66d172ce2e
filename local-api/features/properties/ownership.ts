import { FeeType, type PropertyOwnership } from '@app/features/properties/api/ownership';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { extend, goesWith, seeds, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { clientFiles, clients, nameOf } from '../contacts/clients';
import { properties } from './properties';

interface OwnershipRow extends Row, Frozen<Omit<PropertyOwnership, 'owners'>> {
  readonly property_id: number;
  readonly owners: readonly { readonly owner_id: number; readonly ownership: number }[];
}

const ownerships = table<OwnershipRow>('property_ownership');
export const ownershipOfProperty = goesWith(properties, ownerships, 'property_id');

const none: Omit<OwnershipRow, 'id' | 'property_id'> = {
  ...{ owners: [], owner_notes: null, reserve_amount: null, ownerSettings: null },
  ...{ is_net_distribution: false, netDistributionRecurring: null, is_flat_distribution: false, flatDistributionRecurring: null },
};

const of = <Key extends keyof typeof none>(key: Key) =>
  (({ id }: Row, { store }: Call) => (store.by(ownerships, 'property_id', id)[0] ?? none)[key]) as never;

export const propertyOwnership = extend(properties, {
  attributes: {
    owners: ({ id }, call) =>
      (call.store.by(ownerships, 'property_id', id)[0]?.owners ?? []).flatMap((owner) => {
        const client = call.store.find(clients, owner.owner_id);
        if (!client) return [];
        const { id: clientId, email, phone, relation_id } = client;
        const avatar = clientFiles.one('avatar').made(client, call);
        return [{ ...owner, user: { id: clientId, name: nameOf(client), email, phone, relation_id, avatar } }];
      }),
    ...{ owner_notes: of('owner_notes'), reserve_amount: of('reserve_amount'), ownerSettings: of('ownerSettings') },
    ...{ is_net_distribution: of('is_net_distribution'), netDistributionRecurring: of('netDistributionRecurring') },
    ...{ is_flat_distribution: of('is_flat_distribution'), flatDistributionRecurring: of('flatDistributionRecurring') },
  },
});

export const propertiesOfOwner = extend(clients, {
  relations: {
    properties: {
      of: 'property',
      found: ({ id }, { store }) =>
        store
          .all(ownerships)
          .filter(({ owners }) => owners.some(({ owner_id }) => owner_id === id))
          .flatMap(({ property_id }) => store.find(properties, property_id) ?? []),
    },
  },
});

/** Oak House belongs to Grace Whitfield, and Maple Court to her and Henry Lowell. */
export const ownershipSeeds = seeds(ownerships, (seeded) => [
  { ...none, id: 1, property_id: 101, owners: [{ owner_id: 201, ownership: 100 }] },
  {
    ...{ id: 2, property_id: 102, owner_notes: 'Statements go to Grace by the 3rd. Ask both before repairs above $500.' },
    owners: [
      { owner_id: 201, ownership: 60 },
      { owner_id: 202, ownership: 40 },
    ],
    ...{ is_net_distribution: true, netDistributionRecurring: { day: 5 }, reserve_amount: 250 },
    ...{ is_flat_distribution: true, flatDistributionRecurring: { amount: 3200, day: 1, start_date: seeded.day(-150), end_date: null } },
    ownerSettings: {
      id: 1,
      management_fee_settings: {
        from_first_rent: { activate: true, amount_type: FeeType.Percent, amount: 50 },
        from_going_rent: { activate: true, amount_type: FeeType.Percent, amount: 8 },
      },
      ...{ is_renewal_fee_enabled: true, renewal_fee_settings: { amount_type: FeeType.Fixed, amount: 150 } },
      ...{ is_service_fee_enabled: true, service_fee_settings: { amount_type: FeeType.Percent, amount: 10 } },
    },
  },
]);
