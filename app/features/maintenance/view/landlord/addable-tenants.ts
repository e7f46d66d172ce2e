import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceConfig } from '../../api/maintenance-terms';

/** Who lives there and isn't on the request yet, as long as it has room. */
export const addableTenants = <Tenant extends Pick<UserClientItem, 'id'>>(
  { tenants }: Pick<MaintenanceRequest, 'tenants'>,
  living: readonly Tenant[],
): Tenant[] =>
  tenants.length < MaintenanceConfig.MAX_TENANTS
    ? living.filter(({ id }) => !tenants.some(({ user_client }) => user_client?.id === id))
    : [];
