import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import { leases, leasesOfContact } from '../leases/leases';
import { belongsTo, ownerships } from '../properties/ownership';
import { properties } from '../properties/properties';

/** Who goes takes leases and ownership along, and a team member may look after some homes alone. */
export function demandAllHomes(call: Call, contactId: number): void {
  const { store } = call;
  const owned = store.all(ownerships).flatMap((each) => (belongsTo(each, contactId) && store.find(properties, each.property_id)) || []);
  const isOpen =
    owned.every((home) => call.mayEnter(properties, home)) &&
    leasesOfContact(contactId, store).every((lease) => call.mayEnter(leases, lease));
  if (!isOpen)
    throw forbidden('This contact has a lease or a home that you have no access to.', SubAdminPermissionError.NoAccessToProperty);
}
