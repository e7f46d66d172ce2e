/*
 * Serves the landlord's side of notices: sending one, reading it, printing it again and previewing
 * it. demandTenant decides who may get one, copyFor fills the text in for that tenant, and
 * printNotice makes the paper. send does its slow work first, then checks the tenant again and
 * stores everything without waiting in between. A notice that has to be signed gets no paper at
 * this point.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { isOwn } from '@app/features/leases/api/agreement-fields';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { LeaseStatusHelper } from '@app/features/leases/api/lease';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { canGetNotice } from '@app/features/leases/api/notice';
import { TenantNoticeRoute } from '@app/features/leases/api/notice-route';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { record, whole } from '../../core/fields';
import { userTable } from '../../core/user';
import { tenantsOnLease } from '../agreements/agreements';
import { templateValues } from '../agreements/template-values';
import { type ClientRow } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { signatureFiles } from '../documents/signatures';
import { copySignature, demandSignature, documentFields, isToSign, written } from '../documents/sent-documents';
import { addPdf, tellPdf } from '../files/pdf-files';
import { filesSent } from '../files/row-files';
import { statusOf } from '../leases/lease-status';
import { type LeaseRow, leases, leasesOfContact } from '../leases/leases';
import { sayNotice } from '../messenger/messenger';
import { remember } from '../timeline/history';
import { printNotice, readDrawn, storedSignature } from './notice-pdf';
import { type NoticeRow, noticeFiles, notices } from './notices';

const MOST_FILES = 10;

const fields = { tenant_id: whole(1, 1e9), lease_id: whole(1, 1e9), document: record(documentFields), files: filesSent };

/** Somebody who lives there, and can be reached. */
function demandTenant(call: Call, lease: LeaseRow, tenantId: number): ClientRow {
  // Searched among the tenants of this lease, so a contact from another lease is refused like an
  // unknown one.
  const tenant = tenantsOnLease(lease, call.store).find(({ id }) => id === tenantId);
  if (!tenant) throw invalid({ tenant_id: 'This tenant does not stand on the lease.' });
  if (LeaseStatusHelper.isDraft(statusOf(lease, call))) throw invalid({ lease_id: 'This lease is still a draft.' });
  // canGetNotice is given the status of every lease found for the contact, not just of the one the
  // notice is about.
  const own = leasesOfContact(tenantId, call.store).map((each) => ({ lease_status: statusOf(each, call) }));
  if (!canGetNotice(tenant.email, own)) throw invalid({ tenant_id: 'Notices need an email address and an active lease.' });
  return tenant;
}

/** Fields for "the tenant" are this one's. */
async function copyFor(call: Call, lease: LeaseRow, tenant_id: number, sent: Parameters<typeof written>[0]) {
  // Fields that belong to the tenant get the contact id as assignee_id. send compares against it
  // to see whether a signature is needed, and peopleOf lists the tenant under it. In the spec, a
  // field with a null assignee_id and the receiver's role ends up with 101.
  const copy = await written(sent, templateValues(call, lease, tenant_id));
  return {
    ...copy,
    elements: copy.elements.map((element) => (isOwn(element, tenant_id) ? { ...element, assignee_id: tenant_id } : element)),
    accountId: lease.accountId,
    created_at: call.now,
    lease_id: lease.id,
    property_id: lease.property_id,
    tenant_id,
  };
}

/**
 * Prints what send would, but stores no notice. A missing signature of the landlord is no obstacle
 * here, the paper then comes without it.
 */
async function preview(call: Call) {
  const lease = call.row(leases);
  const { tenant_id, ...document } = call.body({ ...documentFields, tenant_id: fields.tenant_id });
  demandTenant(call, lease, tenant_id);
  const own = signatureFiles(call);
  const copy = await copyFor(call, lease, tenant_id, document);
  const paper = await printNotice(call, copy, document.uploaded_file, { sender: own && readDrawn(call, own) });
  return { file_url: tellPdf(call, document.name, paper) };
}

/** As it was sent, for whoever has sent it. */
async function readAgain(call: Call) {
  // Uses the signature kept with the notice, not the one the landlord has now. The tenant's is
  // left out, even when the notice has been signed since.
  const notice = call.row(notices);
  const own = storedSignature(call, notice, 'sender');
  const [file] = noticeFiles.find(call, notice.id, 'uploaded_file');
  return { file_url: tellPdf(call, notice.name, await printNotice(call, notice, file, { sender: own && readDrawn(call, own) })) };
}

async function send(call: Call) {
  const { tenant_id, lease_id, document, files } = call.body(fields);
  // No list counts as 0. Ten files pass, eleven are refused.
  if ((files?.length ?? 0) > MOST_FILES) throw invalid({ files: `A notice has ${MOST_FILES} attachments at most.` });
  const lease = call.row(leases, lease_id);
  const { email, relation_id, status: connection } = demandTenant(call, lease, tenant_id);
  // Only an accepted connection gives a receiver. With null, the notice goes by mail with its
  // papers attached.
  const receiver_id = connection === ContactStatus.Accepted ? relation_id : null;
  const own = demandSignature(call, [document]);
  const copy = await copyFor(call, lease, tenant_id, document);
  // Somebody without a connected account is never asked, even when the document has fields to
  // sign.
  const isAsked =
    !!receiver_id &&
    (copy.is_default_signature_enabled || copy.elements.some((element) => isToSign(element) && element.assignee_id === tenant_id));
  // Printed before anything is stored, so a failure here leaves no half-sent notice behind.
  const paper = !isAsked && (await printNotice(call, copy, document.uploaded_file, { sender: own && readDrawn(call, own) }));

  // Somebody may have ended the lease meanwhile.
  demandTenant(call, lease, tenant_id);
  // Nothing is awaited from here on, so no other request can come between the second check and
  // these writes.
  const notice = call.store.add(notices, {
    ...copy,
    receiver_id,
    status: isAsked ? SignatureStatus.Pending : null,
    signed_at: null,
    updated_at: call.stamp(),
  });
  // The notice gets its own copy of the signature, which storedSignature finds again for a
  // reprint.
  const drawn = own && copySignature(call, lease.accountId, own);
  noticeFiles.keep(call, notice.id, {
    uploaded_file: document.uploaded_file,
    files,
    sender_signature: drawn?.signature,
    sender_initials: drawn?.initials,
  });
  // Has to come before tell, which collects the attachments from the kept files. The other way
  // round, the mail would lack the paper.
  if (paper) addPaper(call, notice, paper);
  if (receiver_id) sayNotice(call, receiver_id, notice.id, files);
  tell(call, notice, email!);
  return tellNotice(call, notice);
}

/** Both sides find it among the files of the lease. */
export function addPaper(call: Call, { id, accountId, lease_id, name }: NoticeRow, content: Buffer): void {
  // The history entry is written only while the notice still has a lease, the file is kept either
  // way.
  const file = addPdf(call, name, content);
  noticeFiles.keep(call, id, { file });
  const about = { accountId, file_id: file.id, file_name: file.name };
  if (lease_id) remember(call, EntityKind.Lease, lease_id, TimelineAction.UploadFile, about);
}

/** Whoever has no account gets the papers themselves. */
function tell(call: Call, { id, accountId, name, receiver_id, status }: NoticeRow, to: string): void {
  const sender = nameOf(call.store.find(userTable, accountId)!);
  const subject = `${sender} has sent you a notice: ${name}`;
  if (!receiver_id) {
    // The printed paper comes first, then what was sent along: one paper and two files make three
    // attachments. The uploaded file is not among them, as it went into the print.
    const attachments = ['file', 'files'].flatMap((place) => noticeFiles.find(call, id, place).map((file) => file.id));
    return call.mail({ to, subject, text: 'You find it attached.', attachments });
  }
  // A pending notice links straight to the page for signing, any other to the messages.
  const isPending = status === SignatureStatus.Pending;
  call.mail({
    to,
    subject,
    text: isPending ? 'Please read and sign it.' : 'You find it in your messages.',
    link: isPending ? TenantNoticeRoute.Sign(id) : '/messages',
  });
}

const tellNotice = (call: Call, notice: NoticeRow) => call.record(notices, notice, ['uploaded_file', 'file', 'files']);

export const noticeSending = routes((api) => {
  // Shared by the two routes that take a document. Reading and reprinting ask for the section
  // alone.
  const access = { section: 'leases', action: 'edit', megabytes: 20 } as const;
  api.post('/landlord/notices', access, send);
  api.get('/landlord/notices/:id', { section: 'leases' }, (call) => tellNotice(call, call.row(notices)));
  api.get('/landlord/notices/:id/paper', { section: 'leases' }, readAgain);
  // The id is that of a lease here, as there is no notice yet. In the two routes above it is the
  // notice's.
  api.post('/landlord/notices/:id/preview', access, preview);
});
