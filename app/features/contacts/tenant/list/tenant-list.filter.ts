/*
 * Describes the filters of the tenant list: the types their values have on the page, and the
 * labels, options and behaviour they are shown with. The shape is flat, while the host expects the
 * lease's part nested; TenantListHelper.transformFilter makes the change, and the errorPath values
 * lead back from the host's names to these.
 */
import type { ConnectionStatus } from '@app/core/model/connection-status';
import { UserClientRole } from '@app/core/user/user-role';
import { userClientRoleI18n } from '@app/core/user/user-role-i18n';
import { LeaseExpiresIn, type LeaseStatus, LeaseType } from '@app/features/leases/api/lease';
import { leaseExpiresInI18n, leaseStatusI18n, leaseTypeI18n } from '@app/features/leases/api/lease-labels';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { ContactType } from '../../contact/api/contact-type';
import type { UserClientRecord } from '../../contact/api/user-client';
import { connectionFilterElement, contactTypeFilterElement } from '../../contact/shared/contact-filter-elements';
import { tenantTypeI18n } from '../api/tenant-labels';
import { TenantType } from '../api/tenant-type';

/** Tenants by what the page asks of them. The host has other places for some of it: see `TenantListHelper`. */
export interface ListedTenantRecord extends Pick<UserClientRecord, 'type' | 'attributes' | 'sorts'> {
  /**
   * property_id, unit_id, status, expires_in and type are the ones that transformFilter moves
   * under lease. A further lease filter has to be named there too, or it goes out at the top
   * level.
   */
  filters: {
    contact_type: ContactType;
    property_id: (number | string)[];
    unit_id: (number | string)[];
    tenant_contact_type: TenantType;
    /** Of the lease, as are its type and its end. */
    status: LeaseStatus[];
    expires_in: LeaseExpiresIn;
    type: LeaseType;
    /**
     * One choice here, which transformFilter looks up in connectionStatuses to get what is sent.
     */
    statuses: ConnectionStatus;
    search: string;
  };
}

/**
 * errorPath lets a refusal find its filter: an error at filter.lease.property_id.1 points to the
 * second chosen property, and dependentKeys makes unit_id go with it. In statuses the spread comes
 * first, so that isAlwaysVisible: false wins.
 */
export const tenantListFilter = new ListFilter<ListedTenantRecord>({
  contact_type: contactTypeFilterElement($localize`${userClientRoleI18n[UserClientRole.Tenant]}:role: type`),
  property_id: { label: $localize`Property & Units`, isMultiple: true, dependentKeys: ['unit_id'], errorPath: 'lease.property_id' },
  unit_id: { isMultiple: true, errorPath: 'lease.unit_id' },
  tenant_contact_type: { label: $localize`Lease`, options: transMapper(tenantTypeI18n), suggested: TenantType.MovedIn },
  status: { label: $localize`Lease status`, options: transMapper(leaseStatusI18n), isMultiple: true, errorPath: 'lease.status' },
  expires_in: {
    label: $localize`Lease expiration`,
    options: transMapper(leaseExpiresInI18n),
    suggested: LeaseExpiresIn.Expires30Days,
    isAlwaysVisible: false,
    errorPath: 'lease.expires_in',
  },
  type: {
    label: $localize`Lease type`,
    options: transMapper(leaseTypeI18n),
    suggested: LeaseType.Fixed,
    isAlwaysVisible: false,
    errorPath: 'lease.type',
  },
  statuses: { ...connectionFilterElement, isAlwaysVisible: false },
});
