/*
 * Lists leases for a select field, one page at a time, filtered by the tenant, property, unit,
 * state and unwanted statuses in the query.
 */
import { routes } from '../../core/feature';
import { splitList } from '../../core/query';
import { properties, units } from '../properties/properties';
import { statusOf } from './lease-status';
import { leases, leasesOfContact } from './leases';

/** For fields that choose a lease. */
export const leaseOptions = routes((api) =>
  api.get('/landlord/leases/for_select', { section: 'leases' }, (call) => {
    const { store, query } = call;
    const { tenant_id: tenant, property_id: property, unit_id: unit, state } = query;
    const excepted = splitList(query['except_statuses']).map(Number);
    // A filter that is absent lets every lease through; ids are compared as numbers, since a query
    // brings text.
    const isAsked = (id: number, asked: unknown) => asked === undefined || id === Number(asked);
    const found = call.rows(leases, {}, tenant === undefined ? undefined : leasesOfContact(Number(tenant), store));
    const asked = found.filter(
      (lease) =>
        isAsked(lease.property_id, property) &&
        isAsked(lease.unit_id, unit) &&
        !excepted.includes(statusOf(lease, call)) &&
        (state === undefined || store.find(properties, lease.property_id)!.state === state),
    );
    // Paged after filtering, as pages would otherwise come out short.
    const list = call.page(asked).list.map((lease) => {
      const { id, name, property_id, unit_id } = lease;
      const property = store.find(properties, property_id)!;
      // Type and currency come straight from the store, so they are there even where a name is
      // null because the user may not see the property or unit.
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
