import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { isRunning } from '../leases/lease-status';
import type { LeaseRow } from '../leases/leases';
import { sharedLeases } from '../leases/shared-with';
import { properties, units } from '../properties/properties';
import { addressOf } from './requests';

/** Where a tenant lives by leases that are shared with them: each home once. */
export const rentalsOf = (call: Call): LeaseRow[] => [
  ...new Map(
    sharedLeases(call)
      .filter((lease) => isRunning(lease, call))
      .map((lease) => [lease.unit_id, lease]),
  ).values(),
];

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
