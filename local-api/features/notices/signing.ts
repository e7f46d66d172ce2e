/*
 * Serves a tenant's notice for reading and takes the signature that completes it. Reading goes
 * straight to tell, which builds the tenant's view. Signing passes through filledBy twice, once
 * before the pictures and the PDF are made and once after, because other requests can change the
 * notice during those awaits. Only the second pass supplies what is stored. The row, the signature
 * pictures and the signed paper are then written, the news goes out, and the same view is
 * returned.
 */
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import type { Notice, TenantNotice } from '@app/features/leases/api/notice';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { Refusal, invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { type Sent, record, text } from '../../core/fields';
import { userTable } from '../../core/user';
import { tenantsOnLease } from '../agreements/agreements';
import { nameOf } from '../contacts/name-of';
import { fieldsToRead } from '../documents/filled-documents';
import { writeByHand } from '../documents/handwriting';
import { fillOwn, filledElements } from '../documents/sent-documents';
import { keepPicture, pictureOf, signatureFields, tellSignature } from '../documents/signatures';
import { recordOf } from '../files/stored-files';
import { mailNews } from '../feed/feed';
import { tenantFor } from '../feed/hidden-names';
import { leases } from '../leases/leases';
import { tellNoticeChange } from '../messenger/messenger';
import { peopleOf, printNotice, readDrawn, storedSignature } from './notice-pdf';
import { type NoticeRow, noticeFiles, notices, receiverOf } from './notices';
import { addPaper } from './sending';

/**
 * Builds the answer for both routes, so the page gets the same shape after signing as before it.
 * The files are taken out of the record and handed over under message, while the other fields stay
 * at the top level. A deleted lease gives null, but the landlord's account must exist.
 */
function tell(call: Call, notice: NoticeRow): Frozen<TenantNotice> {
  const { store } = call;
  const { accountId, lease_id, tenant_id } = notice;
  const { files, ...told } = call.record(notices, notice, ['uploaded_file', 'file', 'files']) as unknown as Frozen<Notice>;
  const landlord = store.find(userTable, accountId)!;
  const lease = store.find(leases, lease_id);
  const { name, email } = receiverOf(notice, store);
  // Empty when the landlord put no signature on the notice. The drawing is then not read for the
  // elements, and landlordSignature is null.
  const drawn = storedSignature(call, notice, 'sender');
  return {
    ...told,
    elements: fieldsToRead(peopleOf(call, notice, { sender: drawn && readDrawn(call, drawn) }), notice.elements),
    lease: lease ? { id: lease.id, name: lease.name } : null,
    user: { id: landlord.id, name: nameOf(landlord), mode: landlord.mode ?? UserLandlordMode.Landlord },
    tenant: { id: tenant_id, name, email: email ?? undefined, ...tellSignature(call) },
    landlordSignature: drawn
      ? { signature: recordOf(call, drawn.signature), initials: recordOf(call, drawn.initials), signed_at: notice.created_at }
      : null,
    message: { files },
  };
}

const fields = { updated_at: text(40), elements: filledElements, signature: record(signatureFields) };

/** As it is signed: of what was sent, the values of the tenant's own fields alone. */
function filledBy(call: Call, sent: Sent<typeof fields>): NoticeRow {
  const notice = call.row(notices);
  // The lease is tested before the status, so a notice whose lease is gone gives this message even
  // if it was signed.
  if (!notice.lease_id) throw invalid({}, 'Your landlord has deleted the lease. Please contact your landlord for the details.');
  // Tested before the version below: a second signing also finds a newer updated_at, but is told
  // that the notice is signed and not that it has changed.
  if (notice.status !== SignatureStatus.Pending) throw invalid({}, 'You have signed this notice already.');
  // The tenant sends back the updated_at they read. When the notice was changed since, the two
  // differ, and nobody signs a text they have not seen.
  if (sent.updated_at !== notice.updated_at)
    throw new Refusal(409, { message: 'This notice has changed. Please read it again before you sign.' });
  const errors: Record<string, string> = {};
  // Problems are collected in errors rather than thrown one at a time, so the tenant learns of all
  // wrong fields in one answer.
  const elements = fillOwn(notice.elements, notice.tenant_id, sent.elements, errors);
  if (Object.keys(errors).length) throw invalid(errors);
  // A copy with the new elements. Nothing is stored here, which is why sign can call this twice.
  return { ...notice, elements };
}

/**
 * Signs in two phases: slow drawing first, on a checked copy of the notice, then storing without a
 * single await. Keep it so, since an await between the second check and the change would let
 * another request in between.
 */
async function sign(call: Call) {
  const sent = call.body(fields);
  // This first check refuses a stale or signed notice before work is spent on pictures and the
  // PDF.
  const wanted = filledBy(call, sent);
  const { signature, initials } = {
    signature: await pictureOf(call, sent.signature),
    initials: await writeByHand(sent.signature.initials),
  };
  const own = storedSignature(call, wanted, 'sender');
  // The first uploaded file, or undefined when the notice has none.
  const [file] = noticeFiles.find(call, wanted.id, 'uploaded_file');
  // Both signatures go onto the paper before the row is marked as signed, so a failure while
  // printing leaves the notice pending and the tenant can try again.
  const paper = await printNotice(call, wanted, file, { sender: own && readDrawn(call, own), receiver: { signature, initials } });

  // It may have been signed in another window while this was drawn.
  const { id, accountId, elements, lease_id, name, tenant_id, updated_at } = filledBy(call, sent);
  // The new updated_at makes a copy that was read earlier fail the comparison in filledBy.
  const state = { status: SignatureStatus.Signed, signed_at: call.now, updated_at: call.stamp(updated_at) };
  const signed = call.store.change(notices, id, { elements, ...state });
  noticeFiles.keep(call, id, {
    receiver_signature: keepPicture(call, call.me.accountId, 'Signature', signature),
    receiver_initials: keepPicture(call, call.me.accountId, sent.signature.initials, initials),
  });
  // Given the changed row, so the paper is filed for a notice that is already signed.
  addPaper(call, signed, paper);
  tellNoticeChange(call, id);
  const lease = call.store.find(leases, lease_id)!;
  const signer = receiverOf(signed, call.store).name;
  // By whoever still stands on the lease.
  const tenants = tenantsOnLease({ id: lease_id! }, call.store).map((tenant) => tenant.id);
  // A signer who has left the lease could not be the one in the link, so the first remaining
  // tenant stands in. With tenants 4 and 7 on the lease, signer 7 gives 7, and signer 9 gives 4.
  const link = TenantRoute.LeaseView(tenants.includes(tenant_id) ? tenant_id : tenants[0]!, lease.id);
  const whom = { accountId, section: 'leases', property_id: lease.property_id } as const;
  // The subject is made per reader, because tenantFor decides under what name that reader sees the
  // signer.
  mailNews(call, whom, NotificationGroupKey.LeaseSigned, (reader) => ({
    subject: `${tenantFor(reader, signer)} has signed the notice: ${name}`,
    text: 'You find it among the files of the lease.',
    link,
  }));
  return tell(call, signed);
}

export const tenantNotices = routes((api) => {
  const access = { roles: [UserRole.Tenant] };
  api.get('/tenant/notices/:id', access, (call) => tell(call, call.row(notices)));
  // The body carries the signature pictures, hence a size limit of its own.
  api.post('/tenant/notices/:id/sign', { ...access, isPersonal: 'signature', megabytes: 4 }, sign);
});
