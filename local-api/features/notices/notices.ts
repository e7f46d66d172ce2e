import type { NoticeRecord } from '@app/features/leases/api/notice';
import { type RowOf, resource, staysWithout } from '../../core/feature';
import type { Rows } from '../../core/store';
import { userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { closedFiles, sealedFiles } from '../files/file-owner.part';
import { placeOf, rowFiles } from '../files/row-files';
import { leasePapers } from '../leases/lease-papers.part';
import { leases } from '../leases/leases';

export interface NoticeRow extends RowOf<NoticeRecord> {
  accountId: number;
  property_id: number;
  /** The account that has got it. Nobody when it went by e-mail. */
  receiver_id: number | null;
  signed_at: string | null;
}

/** Beside those that it shows there are the signatures of both. */
export const noticeFiles = rowFiles('notice');

export const notices = resource<NoticeRow, NoticeRecord>({
  type: 'notice',
  section: 'leases',
  property: 'property_id',
  // The landlord's copy goes with the lease, the tenant's stays.
  visible: ({ accountId, lease_id, receiver_id }, { me }) => (accountId === me.accountId && !!lease_id) || receiver_id === me.accountId,
  hidden: { property_id: true, receiver_id: true, signed_at: true },
  relations: {
    uploaded_file: noticeFiles.one('uploaded_file'),
    file: noticeFiles.one('file'),
    files: noticeFiles.many('files'),
  },
});

export const noticesWithoutLease = staysWithout(leases, notices, 'lease_id');

/** Under their own name, once the landlord has deleted the contact. */
export function receiverOf({ receiver_id, tenant_id }: Pick<NoticeRow, 'tenant_id'> & Partial<NoticeRow>, store: Pick<Rows, 'find'>) {
  const tenant = store.find(clients, tenant_id) ?? store.find(userTable, receiver_id);
  return { name: tenant ? nameOf(tenant) : '', email: tenant?.email ?? null };
}

/** What was sent stays as it is. */
export const sealedNotices = sealedFiles(notices, () => true);

/** What came with it is found in the conversation. */
export const filesOfNotices = closedFiles(
  notices,
  ({ id, receiver_id }, _call, { place }) => !!receiver_id && place !== placeOf(notices.type, id, 'file'),
);

export const noticesOfLease = leasePapers(notices, 'file', (notice, call) => call.sees(notices, notice));
