/*
 * Defines the filters of the balance list and how they are read from the address. The state takes
 * its url and params from the one instance exported here, and the list component uses the same
 * one.
 */
import { connectionStatusI18n } from '@app/core/model/connection-status-i18n';
import { LeaseStatus } from '@app/features/leases/api/lease';
import { leaseStatusI18n } from '@app/features/leases/api/lease-labels';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { BalancePeriodHelper } from '../api/balance-period';
import type { OutstandingBalanceRecord } from '../api/outstanding-balance';

export const balanceClientStatus = transMapper(connectionStatusI18n);

/** Nothing is invoiced before a lease begins to count. */
export const balanceLeaseStatus = [
  LeaseStatus.Active,
  LeaseStatus.Future,
  LeaseStatus.Expired,
  LeaseStatus.OnNotice,
  LeaseStatus.Ended,
].map((key) => ({ key, value: leaseStatusI18n[key] }));

class BalanceListFilter extends ListFilter<OutstandingBalanceRecord> {
  /** The dates of an address mean one of the periods, as it lies today. */
  override read(key: string, value: unknown): unknown {
    // Dates are moved to the bounds of a period. An address saved ten days ago for 0–30 days now
    // starts 40 days back, so it is read as 30–60 days and becomes the range from 60 to 30 days
    // back. Without a value the first period applies.
    if (key !== 'date') return super.read(key, value);
    return BalancePeriodHelper.transformToDate(BalancePeriodHelper.transformToKey(value as object | null));
  }
}

export const balanceListFilter = new BalanceListFilter(
  {
    property_ids: { label: $localize`Property & Units`, isMultiple: true, dependentKeys: ['unit_ids'] },
    unit_ids: { isMultiple: true },
    client_statuses: { label: $localize`Status`, options: balanceClientStatus },
    client_ids: { label: $localize`Client`, isMultiple: true },
    lease_statuses: { label: $localize`Lease status`, options: balanceLeaseStatus },
  },
  { searchKey: '', addressKeys: ['lease_ids'], parts: { date: { range: 'date' } } },
);
