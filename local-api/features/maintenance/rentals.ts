import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { clients } from '../contacts/clients';
import { isRunning } from '../leases/lease-status';
import { type LeaseRow, leaseRoommates, leases } from '../leases/leases';
import { properties, units } from '../properties/properties';
import { addressOf } from './requests';

/** Where a tenant lives by leases that are shared with them: each home once. */
export function rentalsOf({ me, store, time }: Call): LeaseRow[] {
  const running = store
    .by(clients, 'relation_id', me.accountId)
    .flatMap(({ id }) => store.by(leaseRoommates, 'contact_id', id))
    .flatMap(({ is_shared, lease_id }) => (is_shared && store.find(leases, lease_id)) || [])
    .filter((lease) => isRunning(lease, { store, time }));
  return [...new Map(running.map((lease) => [lease.unit_id, lease])).values()];
}

/** For fields that choose one. */
export const rentalOptions = routes((api) =>
  api.get('/tenant/rentals', { roles: [UserRole.Tenant] }, (call) =>
    rentalsOf(call).map(({ property_id, unit_id }) => {
      const property = call.store.find(properties, property_id)!;
      const { name } = call.store.find(units, unit_id)!;
      return { id: unit_id, name, property_id, property: { name: property.name, type: property.type, address: addressOf(property) } };
    }),
  ),
);
