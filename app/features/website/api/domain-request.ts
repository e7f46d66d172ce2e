import type { Model } from '@app/core/http/api-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserRecord } from '@app/core/user/user';

export enum DomainRequestStatus {
  New = 'new',
  Submitted = 'submitted',
  Rejected = 'rejected',
  Active = 'active',
  Deleted = 'deleted',
  Configured = 'configured',
  NotConfigured = 'not_configured',
}

/** A landlord's wish to have the site at a domain of their own. The service's staff look at each. */
export interface DomainRequestRecord {
  type: 'domain_request';
  section: 'website_settings';
  attributes: { status: DomainRequestStatus; domain: string };
  relations: { favicon: StoredFileRecord | null; user: UserRecord };
  filters: { status: DomainRequestStatus };
  sorts: 'id';
}

export type DomainRequest = Model<DomainRequestRecord>;

const names: Partial<Record<DomainRequestStatus, string>> = {
  [DomainRequestStatus.New]: $localize`Requested`,
  [DomainRequestStatus.Submitted]: $localize`Under review`,
  [DomainRequestStatus.Configured]: $localize`Under review`,
  [DomainRequestStatus.NotConfigured]: $localize`Not configured`,
  [DomainRequestStatus.Rejected]: $localize`Rejected`,
  [DomainRequestStatus.Active]: $localize`Active`,
};

export class DomainStatusHelper {
  static readonly getName = (status: DomainRequestStatus): string => names[status] ?? $localize`Deleted`;
  static readonly isActive = (status?: DomainRequestStatus): boolean => status === DomainRequestStatus.Active;
  /** Until the staff have it, and once they have sent it back or taken it down. */
  static readonly isOpen = (status: DomainRequestStatus): boolean =>
    [DomainRequestStatus.New, DomainRequestStatus.NotConfigured, DomainRequestStatus.Rejected, DomainRequestStatus.Deleted].includes(
      status,
    );
}
