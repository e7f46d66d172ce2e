/*
 * Describes an owner as `OwnerApi` returns it after creating or reading one, made up of the
 * contact fields, three members of `UserClient` and its own.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import type { OwnerFields } from '../../contact/api/contact-fields';
import type { ContactStatus } from '../../contact/api/contact-status';
import type { ContactMeta, ContactRulesRecord, OwnerStatistics, UserClient } from '../../contact/api/user-client';

export interface Owner extends OwnerFields, Pick<UserClient, 'blocked_payments' | 'relation_id' | 'role'> {
  id: number;
  name: string;
  status: ContactStatus;
  created_at: string;
  archived_at: string | null;
  avatar: StoredFile | null;
  files: StoredFile[];
  meta: ContactMeta;
  rules: ContactRulesRecord['attributes'];
  canResendInvite: boolean;
  /**
   * May be absent as well as null, so check for both.
   */
  owner_statistics?: OwnerStatistics | null;
  /** Of an owner who has a property alone. */
  has_sole_ownership?: boolean;
}
