/*
 * Turns the page's filter into the one the host takes, and a tenant's leases into one line of
 * text. The text starts at getLeaseInfo, which picks the leases that count and passes them on
 * according to whether there is one or several. All of it is static and keeps no state.
 */
import type { FiltersOf } from '@app/core/http/api-record';
import { ObjectHelper } from '@app/core/model/object.helper';
import { type Lease, LeaseStatus, LeaseStatusHelper } from '@app/features/leases/api/lease';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { UserClientItem, UserClientRecord } from '../../contact/api/user-client';
import { connectionStatuses } from '../../contact/shared/contact-filter-elements';
import { tenantTypeI18n } from '../api/tenant-labels';
import { TenantType } from '../api/tenant-type';
import type { ListedTenantRecord } from './tenant-list.filter';

type Named<Item> = Pick<Item & { id: string; name: string }, 'id' | 'name'>;

/**
 * Drops nulls and keeps one item for each id. A Map leaves a repeated id at its first place, with
 * its last item.
 */
const distinct = <Item extends Named<unknown>>(items: readonly (Item | null)[]): Item[] => [
  ...new Map(items.flatMap((item) => (item ? [[item.id, item] as const] : []))).values(),
];

export class TenantListHelper {
  /** What the page's filter means to the host. */
  static transformFilter(filter: FiltersOf<ListedTenantRecord>): FiltersOf<UserClientRecord> {
    const { statuses, property_id, unit_id, expires_in, status, type, ...others } = filter;
    // With just expires_in set to 60_days, the host gets it inside lease and not beside it. With
    // no key left, lease is not sent at all.
    const lease = ObjectHelper.getObjectWithoutNulls({ property_id, unit_id, expires_in, status, type });
    return {
      ...others,
      ...(statuses && { statuses: connectionStatuses[statuses] }),
      ...(Object.keys(lease).length > 0 && { lease }),
    };
  }

  /** Where somebody lives, or is about to. In a lane, the property stands above it. */
  static getLeaseInfo({ leases, meta }: Pick<UserClientItem, 'leases' | 'meta'>, isSwimlane = false): string {
    const shown = leases.filter(({ lease_status: status }) => LeaseStatusHelper.isRunning(status) || status === LeaseStatus.Future);
    const [first, ...others] = shown;
    // The host's flag outweighs the leases: a tenant with a future lease but no active one reads
    // as No lease.
    if (!meta.has_active_lease) return tenantTypeI18n[TenantType.NoLease];
    // Whoever may not see leases gets none.
    if (!first) return tenantTypeI18n[TenantType.MovedIn];
    // Two leases on the same flat also count as several here, and so are named with the property
    // even in a lane.
    return others.length ? this.getUniqPropertyLeaseInfo(shown) : this.getOneLeaseInfo(first, isSwimlane);
  }

  static getOneLeaseInfo({ property, unit }: Pick<Lease, 'property' | 'unit'>, isSwimlane: boolean): string {
    return PropertyHelper.getSwimlaneName(isSwimlane, property, unit?.name);
  }

  /**
   * Properties are compared by id: 4A and 4B in Maple Court make one and give Maple Court, Unit
   * 4A, 4B; a flat there and Oak House give 2 properties, with no units named.
   */
  static getUniqPropertyLeaseInfo(leases: readonly Pick<Lease, 'property' | 'unit'>[]): string {
    const properties = distinct(leases.map(({ property }) => property));
    if (properties.length > 1) return $localize`${properties.length}:count: properties`;
    const units = distinct(leases.map(({ unit }) => unit));
    return PropertyHelper.getName(properties[0], units.map(({ name }) => name).join(', '));
  }
}
