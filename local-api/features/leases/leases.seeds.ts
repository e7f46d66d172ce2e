import { LeaseInvoicingType, LeaseStatus, LeaseType } from '@app/features/leases/api/lease';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { tenancies } from '../contacts/clients.seeds';
import { type LeaseRow, leaseRoommates, leases } from './leases';

/** Days until the end, one home after the other. Without one, it goes on from month to month. */
const ENDS = [210, 12, null, 150, 28, 45, 300, null, 74, 95];

/** Beside those of everybody who lives somewhere: [contact, unit, status, first day, last day]. */
const OTHERS: readonly (readonly [number, number, LeaseStatus, number, number])[] = [
  [107, 503, LeaseStatus.Future, 20, 385],
  [104, 301, LeaseStatus.Expired, -800, -435],
  [251, 11201, LeaseStatus.Future, 14, 379],
  [252, 11901, LeaseStatus.NotActive, 30, 395],
  [254, 10701, LeaseStatus.Ended, -700, -90],
  [242, 12201, LeaseStatus.Expired, -900, -535],
  [249, 12501, LeaseStatus.Archived, -1200, -835],
];

/** Their ends are in sight. */
const ENDING: Partial<Record<number, LeaseStatus>> = { 10203: LeaseStatus.OnNotice, 10205: LeaseStatus.ExpiresIn };

interface SeededLease {
  lease: LeaseRow;
  contacts: number[];
}

function leasesFrom(seeded: SeededRows): SeededLease[] {
  const lease = (id: number, accountId: number, unit_id: number, status: LeaseStatus, from: number, to: number | null): LeaseRow => ({
    ...{ id, accountId, unit_id, property_id: Math.floor(unit_id / 100), name: String(1000 + (id % 10_000)), lease_status: status },
    ...{ lease_type: to === null ? LeaseType.MonthToMonth : LeaseType.Fixed },
    roommate_invoicing_type: LeaseInvoicingType.Combined,
    ...{ rent_from: seeded.day(from), rent_to: to === null ? null : seeded.day(to) },
  });
  const homes = [...new Set(tenancies.flatMap(({ units }) => units))];
  const running = homes.map((unit, index) => {
    const people = tenancies.filter(({ units }) => units.includes(unit));
    const end = ENDING[unit] ? 24 : ENDS[index % ENDS.length]!;
    const status = ENDING[unit] ?? LeaseStatus.Active;
    return {
      lease: lease(unit, people[0]!.accountId, unit, status, (end ?? 100) - 365, end),
      contacts: people.map(({ contact_id }) => contact_id),
    };
  });
  const others = OTHERS.map(([contact, unit, status, from, to], index) => {
    const { accountId } = tenancies.find(({ contact_id }) => contact_id === contact)!;
    return { lease: lease(90_001 + index, accountId, unit, status, from, to), contacts: [contact] };
  });
  return [...running, ...others];
}

/** The lease of a let unit has the unit's id. */
export const leaseSeeds = seeds(leases, (seeded) => leasesFrom(seeded).map(({ lease }) => lease));

export const roommateSeeds = seeds(leaseRoommates, (seeded) =>
  leasesFrom(seeded)
    .flatMap(({ lease, contacts }) => contacts.map((contact_id) => ({ accountId: lease.accountId, lease_id: lease.id, contact_id })))
    .map((roommate, index) => ({ id: index + 1, ...roommate })),
);
