/*
 * Shows owners the properties that somebody else manages for them. A filter over all properties
 * decides what belongs to the person who asks, and the route turns each match into a short card.
 * The count in the first steps comes from the same filter, so it agrees with this list.
 */
import { UserRole } from '@app/core/user/user-role';
import type { OwnedProperty } from '@app/features/on-boarding/api/owned-property';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { routes } from '../../core/feature';
import { belongsToUser } from '../properties/ownership';
import { type PropertyRow, properties, propertyFiles, unitsOf } from '../properties/properties';

/** Shared with their owner by whoever manages them, as long as both are connected. */
export const ownedProperties = ({ me, store }: Call): readonly PropertyRow[] =>
  store.all(properties).filter(({ id, archived_at }) => !archived_at && belongsToUser(id, me.id, store));

/**
 * Names the fields one by one, so other details of a property or unit stay with its manager. The
 * address becomes a line such as '410 Maple Street, Austin, TX 78704'.
 */
const told = (property: PropertyRow, call: Call): Frozen<OwnedProperty> => ({
  id: property.id,
  name: property.name,
  currency: property.currency,
  fullAddress: `${property.address1}, ${property.city}, ${property.state} ${property.zip}`,
  avatar: propertyFiles.one('avatar').made(property, call),
  units: unitsOf(property.id, call).map(({ id, price, bedrooms, bathrooms }) => ({ id, price, bedrooms, bathrooms })),
});

export const ownedPropertyRoutes = routes((api) => {
  // Other roles get a 403 before the list is made.
  api.get('/on_boarding/properties', { roles: [UserRole.Owner] }, (call) => ({
    list: ownedProperties(call).map((property) => told(property, call)),
  }));
});
