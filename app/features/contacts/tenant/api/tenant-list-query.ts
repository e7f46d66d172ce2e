/*
 * Builds the contact queries for tenants, one with the details of the list cards and a lighter one
 * for pickers. Both narrow the contacts to the tenant role without system entries, and pass the
 * rest of the caller's query on to the shared base.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { type ContactQuery, ContactQueryBase, avatarFields, ruleFields } from '../../contact/api/contact-list-query';

const tenants = { roles: [UserClientRole.Tenant], exclude_system: true };

/** What the cards of the tenant list show. */
export class TenantListQuery extends ContactQueryBase {
  constructor({ filter, ...query }: ContactQuery = {}) {
    // Fields and include come after the spread, so a caller can't replace them. The filter is
    // merged instead: { search: 'a' } keeps both tenant conditions and adds the search, but a
    // filter that names roles itself wins over the default.
    super({
      ...query,
      fields: {
        userClient: ['status', 'archived_at', 'email', 'name', 'phone'],
        contact_meta: ['has_active_lease', 'has_insurances', 'has_not_draft_lease'],
        avatar: avatarFields,
        thread: [],
        contact_rules: ruleFields,
        leases: ['lease_status'],
        property: ['type', 'name'],
        units: ['name'],
      },
      include: ['avatar', 'thread', 'rules', 'meta', 'roommates', 'leases', 'leases.property', 'leases.unit'],
      filter: { ...tenants, ...filter },
    });
  }
}

/** For pickers and short lists. */
export class TenantContactListQuery extends ContactQueryBase {
  constructor({ filter, ...query }: ContactQuery = {}) {
    super({
      ...query,
      fields: { userClient: ['status', 'email', 'name', 'phone', 'phone_2', 'phone_3'], avatar: avatarFields },
      include: ['avatar'],
      filter: { ...tenants, ...filter },
    });
  }
}
