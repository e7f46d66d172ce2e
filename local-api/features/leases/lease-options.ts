import { routes } from '../../core/feature';
import { properties, units } from '../properties/properties';
import { statusOf } from './lease-status';
import { leases, leasesOfContact } from './leases';

/** For fields that choose a lease. */
export const leaseOptions = routes((api) =>
  api.get('/landlord/leases/for_select', { section: 'leases' }, (call) => {
    const { store, query } = call;
    const tenant = query['tenant_id'];
    const found = call.rows(leases, {}, tenant === undefined ? undefined : leasesOfContact(Number(tenant), store));
    const list = call.page(found).list.map((lease) => {
      const { id, name, property_id, unit_id } = lease;
      const property = store.find(properties, property_id)!;
      return {
        id,
        name,
        lease_status: statusOf(lease, call),
        property_id,
        unit_id,
        property: { name: call.seen(properties, property_id)?.name ?? null, type: property.type, currency: property.currency },
        unit: { name: call.seen(units, unit_id)?.name ?? null },
      };
    });
    return { list };
  }),
);
