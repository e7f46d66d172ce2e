import type { StoredFile } from '@app/core/model/stored-file';
import type { TenantFields } from '../../contact/api/contact-fields';
import type { ContactStatus } from '../../contact/api/contact-status';
import type { ContactMeta, ContactRulesRecord, ContactStatistics, UserClient } from '../../contact/api/user-client';

/** As its form holds it. */
export interface TenantRecord extends TenantFields {
  id: number;
  name: string;
  status: ContactStatus;
  avatar: StoredFile | null;
  files: StoredFile[];
}

/** As its page shows it. */
export interface Tenant extends TenantRecord, Pick<UserClient, 'blocked_payments' | 'relation_id' | 'role'> {
  created_at: string;
  archived_at: string | null;
  has_active_lease: boolean;
  has_not_draft_lease: boolean;
  canResendInvite: boolean;
  roommates: Pick<UserClient, 'id' | 'name' | 'avatar'>[];
  meta: ContactMeta;
  /** Nothing for whoever has no right to the books. */
  statistics?: ContactStatistics | null;
  rules: ContactRulesRecord['attributes'];
}
