import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { UserClientRole } from '@app/core/user/user-role';
import type { UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import { TenantType } from '@app/features/contacts/tenant/api/tenant-type';

interface Home {
  property_id: number | string | null;
  /** Without one, all of them. */
  unit_id?: number | string | null;
}

/** Who lives in a home now, with all that decides whether a request can be shared with them. */
export const tenantsAt = ({ property_id, unit_id }: Home): Partial<JsonApiQuery<UserClientRecord>> => ({
  fields: { userClient: ['name', 'email', 'status'] },
  filter: {
    roles: [UserClientRole.Tenant],
    tenant_contact_type: TenantType.MovedIn,
    lease: { property_id: property_id ? [property_id] : null, unit_id: unit_id ? [unit_id] : null },
  },
  custom: { take: 9999 },
});
