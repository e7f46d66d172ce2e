/*
 * Adds a residents attribute to units, worked out from the unit's leases on each call and not
 * stored in the row.
 */
import { LeaseStatus } from '@app/features/leases/api/lease';
import type { UnitResidents } from '@app/features/properties/api/unit';
import type { Call } from '../../core/call';
import { extend } from '../../core/feature';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { isCurrent, statusOf } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { type UnitRow, units } from './properties';

/** Who lives there, then who is about to come. Whoever may not see leases or contacts learns no names. */
function residentsOf({ id }: UnitRow, call: Call): UnitResidents[] {
  // Future leases count as current here, and sorting by rent_from puts them after those already
  // begun. Only they carry a from date. An entry without visible names stays if it has that date,
  // and is dropped otherwise.
  return call
    .rowsBy(leases, 'unit_id', id)
    .filter((lease) => isCurrent(lease, call))
    .sort((one, other) => one.rent_from.localeCompare(other.rent_from))
    .map((lease) => ({
      names: tenantsOf(lease, call.store)
        .flatMap((contact) => call.seen(clients, contact) ?? [])
        .map(nameOf),
      from: statusOf(lease, call) === LeaseStatus.Future ? lease.rent_from : null,
    }))
    .filter(({ from, names }) => from || names.length);
}

export const residentsOfUnit = extend(units, { attributes: { residents: residentsOf } });
