/*
 * Fixes which fields and relations the list of service pros asks for, leaving the filter and the
 * other query settings to the caller.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { type ContactQuery, ContactQueryBase, avatarFields, ruleFields } from '../../contact/api/contact-list-query';

/** What the cards of the list of service pros show. */
export class ProfessionalListQuery extends ContactQueryBase {
  /**
   * The caller's filter is spread last, so passing `roles` would replace the default role;
   * `fields` and `include` follow `...query` and cannot be replaced.
   */
  constructor({ filter, ...query }: ContactQuery = {}) {
    super({
      ...query,
      fields: {
        userClient: ['status', 'name', 'phone', 'archived_at', 'category', 'email'],
        avatar: avatarFields,
        contact_rules: ruleFields,
        verification: ['status', 'verified_at'],
        provetta: ['status', 'verified_at'],
        thread: [],
        realUser: [],
        provetta_license: ['expire_date'],
      },
      include: ['avatar', 'rules', 'thread', 'real_user', 'real_user.verification', 'real_user.provetta', 'real_user.provetta.license'],
      filter: { roles: [UserClientRole.Professional], exclude_system: true, ...filter },
    });
  }
}
