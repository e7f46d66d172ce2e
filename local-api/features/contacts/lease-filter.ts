import { LeaseExpiresIn, LeaseStatus, LeaseType } from '@app/features/leases/api/lease';
import type { Call } from '../../core/call';
import type { FilterValue } from '../../core/feature';
import { type Kind, choice, idOf, list, numbersOf, optional, receive } from '../../core/fields';
import { isRecord } from '../../core/query';
import { invalid } from '../../core/errors';
import { MILLISECONDS_PER_DAY } from '../../core/time';
import { statusOf } from '../leases/lease-status';
import type { LeaseRow } from '../leases/leases';

/** A list in an address may hold one item, which looks like no list. */
const several = <Value>(of: Kind<Value>) => {
  const each = list(of);
  return optional({ read: (sent, place) => each.read([sent].flat(), place) } as Kind<Value[]>);
};

const fields = {
  id: several(idOf('leases')),
  property_id: several(idOf('property')),
  unit_id: several(idOf('units')),
  status: several(choice(numbersOf(LeaseStatus))),
  type: several(choice([LeaseType.Fixed, LeaseType.MonthToMonth])),
  expires_in: optional(choice(Object.values(LeaseExpiresIn))),
};
const names = Object.fromEntries(Object.keys(fields).map((key) => [key, `filter.lease.${key}`]));

/** In days from today, the first one included. */
const spans: Record<LeaseExpiresIn, readonly [number, number]> = {
  [LeaseExpiresIn.Expires30Days]: [0, 30],
  [LeaseExpiresIn.Expires60Days]: [31, 60],
  [LeaseExpiresIn.Expires90Days]: [61, 90],
  [LeaseExpiresIn.Expires90DaysPlus]: [91, Infinity],
};

const daysBetween = (from: string, to: string): number => (Date.parse(to) - Date.parse(from)) / MILLISECONDS_PER_DAY;

type LeaseTest = (lease: LeaseRow) => boolean;

/** Read once for all rows. */
const tests = new WeakMap<object, LeaseTest>();

/** Whether one lease is all that the filter asks for. */
export function fitsLease(asked: FilterValue, call: Call): LeaseTest {
  if (!isRecord(asked)) throw invalid({ 'filter.lease': 'Must be a record.' });
  const known = tests.get(asked);
  if (known) return known;
  const { id, property_id, unit_id, status, type, expires_in } = receive(call, fields, asked, names);
  // Whoever sees contacts alone knows who lives somewhere, and no more of it.
  if (status || type || expires_in) call.demand('leases', 'view');
  const units = unit_id && new Set(unit_id);
  // Chosen units narrow their own house, and no other one.
  const narrowed = new Set(unit_id?.map((id) => call.store.find<{ id: number; property_id: number }>({ type: 'units' }, id)?.property_id));
  const test: LeaseTest = (lease) => {
    if (id && !id.includes(lease.id)) return false;
    if (property_id && !property_id.includes(lease.property_id)) return false;
    if (units && (narrowed.has(lease.property_id) || !property_id) && !units.has(lease.unit_id)) return false;
    if (status && !status.includes(statusOf(lease, call))) return false;
    if (type && !type.includes(lease.lease_type)) return false;
    if (!expires_in) return true;
    const [least, most] = spans[expires_in];
    const days = lease.lease_type === LeaseType.Fixed && lease.rent_to ? daysBetween(call.today, lease.rent_to) : -1;
    return days >= least && days <= most;
  };
  tests.set(asked, test);
  return test;
}
