/*
 * Works out which properties an agreement can cover and what they cost. A property counts if its
 * owners are exactly those of the agreement, neither fewer nor more. The choice of a manager is
 * checked against what the caller may see, while an agreement with fees is checked against the
 * stored ownerships directly.
 */
import { type AgreementProperty, OwnerAgreementType } from '@app/features/agreements/api/owner-agreement-record';
import type { Fee, ManagementFee } from '@app/features/properties/api/ownership';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { invalid } from '../../core/errors';
import { extend } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { clients } from '../contacts/clients';
import { type OwnershipRow, belongsTo, ownerships, ownershipsOf } from '../properties/ownership';
import { type PropertyRow, properties, units } from '../properties/properties';
import type { AgreementRow } from './owner-agreements';

const isAlone = ({ owners }: OwnershipRow): boolean => owners.length === 1;

/**
 * Archived properties drop out here, so they count neither for groups, nor for sole ownership, nor
 * for an offer.
 */
const withOwner = (id: number, { store }: Call): OwnershipRow[] =>
  ownershipsOf(id, store).filter(({ property_id }) => !store.find(properties, property_id)?.archived_at);

/** Those with whom an owner has properties together: each group once. */
export function groupsWith(ownerId: number, call: Call): number[][] {
  // Ids are sorted by number so that one group has one spelling: owners 7, 3 and owners 3, 7 both
  // become 3, 7.
  const groups = withOwner(ownerId, call)
    .filter((ownership) => !isAlone(ownership))
    .map(({ owners }) => owners.map(({ owner_id }) => owner_id).sort((one, other) => one - other));
  // The joined ids serve as the map key, which leaves one entry for each group. Arrays themselves
  // would be compared by identity and all stay.
  return [...new Map(groups.map((group) => [group.join(), group])).values()];
}

export const soleOwnership = extend(clients, {
  attributes: { has_sole_ownership: ({ id }: Row, call: Call) => withOwner(id, call).some(isAlone) },
});

type Parties = Pick<AgreementRow, 'type' | 'owners'>;

/** What exactly these owners have, as far as the caller may see it. */
export function ownedBy({ type, owners }: Parties, call: Call): PropertyRow[] {
  // Type and count have to agree: a sole owner means one id, any other type at least two.
  // Otherwise nothing is offered.
  if (!owners.length || (type === OwnerAgreementType.SoleOwner) !== (owners.length === 1)) return [];
  // A property shared by all of them is also among those of the first owner, so starting there is
  // enough. The equal count then rules out others: owners 3 and 7 don't get a property that 3, 7
  // and 9 share.
  return withOwner(owners[0]!, call)
    .filter((ownership) => ownership.owners.length === owners.length && owners.every((id) => belongsTo(ownership, id)))
    .flatMap(({ property_id }) => call.seen(properties, property_id) ?? []);
}

const GONE = 'These owners no longer have all of these properties.';

/**
 * Refuses a choice that is empty or reaches beyond what ownedBy gives, so one foreign id refuses
 * the whole choice.
 */
export function demandOwned(parties: Parties, property: readonly number[], call: Call): void {
  const owned = ownedBy(parties, call).map(({ id }) => id);
  // Has to be asked separately, since every is true for an empty list and would let it pass.
  if (!property.length) throw invalid({ property: 'Select at least one property' });
  if (!property.every((id) => owned.includes(id))) throw invalid({ property: GONE });
}

/** What was sent names the properties with their fees: one may be sold or deleted since. */
const areOwned = ({ fees, owners }: AgreementRow, store: Pick<Rows, 'by'>): boolean =>
  !!fees?.every(({ id }) => {
    // The first ownership row of the property is the one compared. If it is gone, its count is
    // undefined and the property no longer counts as owned.
    const [ownership] = store.by(ownerships, 'property_id', id);
    return ownership?.owners.length === owners.length && owners.every((owner) => belongsTo(ownership, owner));
  });

/**
 * An agreement without fees is refused too, as it names no properties to compare. Whether the
 * caller may see the properties plays no part here.
 */
export function demandStillOwned(agreement: AgreementRow, { store }: Call): void {
  if (!areOwned(agreement, store)) throw invalid({}, `${GONE} Ask your property manager for a new agreement.`);
}

/**
 * A fee that is set but not activated is told as null, just like one that was never set.
 */
const activeFee = (fee: Frozen<ManagementFee> | undefined): Fee | null =>
  fee?.activate ? { amount_type: fee.amount_type, amount: fee.amount } : null;

/** With the fees of today. */
export function tellProperty(
  { id, name, currency }: PropertyRow,
  store: Pick<Rows, 'by'>,
  is_selected: boolean,
): Frozen<AgreementProperty> {
  // A property without an ownership row falls back to an empty object, and its reserve and fees
  // all become null.
  const { ownerSettings: settings, reserve_amount } = store.by(ownerships, 'property_id', id)[0] ?? {};
  return {
    id,
    name,
    currency,
    units_count: store.by(units, 'property_id', id).length,
    reserve: reserve_amount ?? null,
    management_fees: {
      first_rent: activeFee(settings?.management_fee_settings.from_first_rent),
      going_rent: activeFee(settings?.management_fee_settings.from_going_rent),
    },
    renewal_fee: (settings?.is_renewal_fee_enabled && settings.renewal_fee_settings) || null,
    service_fee: (settings?.is_service_fee_enabled && settings.service_fee_settings) || null,
    is_selected,
  };
}

/** Until the manager has chosen, all of them are meant. */
export const offeredProperties = (agreement: AgreementRow, call: Call): Frozen<AgreementProperty>[] =>
  ownedBy(agreement, call).map((property) =>
    tellProperty(property, call.store, !agreement.steps_info.property || agreement.property.includes(property.id)),
  );
