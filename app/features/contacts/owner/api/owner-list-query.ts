/*
 * Prepares two queries for owners, a full one for cards and a slim one for pickers. Both add the
 * filter for the owner role and leave paging and the like to the caller.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { type ContactQuery, ContactQueryBase, avatarFields, ruleFields } from '../../contact/api/contact-list-query';

const owners = { roles: [UserClientRole.Owner], exclude_system: true };

/** What the cards of the owner list show. */
export class OwnerListQuery extends ContactQueryBase {
  /**
   * `filter` is taken out to be merged: a caller can add to the owner filter or override it.
   * `fields` and `include` come after the spread, so those of a caller are replaced.
   */
  constructor({ filter, ...query }: ContactQuery = {}) {
    super({
      ...query,
      fields: {
        userClient: ['status', 'name', 'phone', 'archived_at', 'email'],
        avatar: avatarFields,
        thread: [],
        contact_rules: ruleFields,
        property: ['name'],
      },
      include: ['avatar', 'thread', 'rules', 'properties'],
      filter: { ...owners, ...filter },
    });
  }
}

/** For pickers and short lists. */
export class OwnerContactListQuery extends ContactQueryBase {
  constructor({ filter, ...query }: ContactQuery = {}) {
    super({
      ...query,
      fields: { userClient: ['name', 'phone', 'email'], avatar: avatarFields },
      include: ['avatar'],
      filter: { ...owners, ...filter },
    });
  }
}
