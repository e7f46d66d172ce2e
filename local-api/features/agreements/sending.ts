import {
  DocumentAssigneeType,
  type DocumentElement,
  DocumentElementKey,
  DocumentElementType,
} from '@app/features/documents/template/api/document-element';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import type { Call } from '../../core/call';
import { readContent } from '../../core/data';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { anything, choice, idOf, list, nullable, optional, record, text, whole, yesNo } from '../../core/fields';
import { pageLink } from '../accounts/email-codes';
import { fillBeside } from '../documents/printed-text';
import { keepPicture, signatureFiles } from '../documents/signatures';
import { textFields } from '../documents/template-fields';
import { fileSent } from '../files/row-files';
import type { FileRow } from '../files/stored-files';
import { isCurrent } from '../leases/lease-status';
import { type LeaseRow, leaseRoommates, leases } from '../leases/leases';
import { placeName } from '../properties/properties';
import { type AgreementRow, agreementFiles, agreements, signerFiles, signers, tenantsOnLease } from './agreements';
import { printAgreement } from './agreement-pdf';
import { tellPdf } from '../files/pdf-files';
import { templateValues } from './template-values';

/** At once, and all together. */
const MOST = 10;

const { content, elements } = textFields;
const fields = {
  id: optional(anything),
  name: text(100),
  source_type: choice(Object.values(DocumentSourceType)),
  document_id: optional(nullable(whole(1, 1e9))),
  is_default_signature_enabled: optional(nullable(yesNo)),
  content,
  elements,
  uploaded_file: fileSent,
};

type Sent = ReturnType<typeof readOne>;

const readOne = (call: Call) => call.body({ agreement: record(fields), is_renew: optional(yesNo) }).agreement;

const isSignature = ({ field_key }: DocumentElement): boolean =>
  [DocumentElementKey.Signature, DocumentElementKey.Initials].includes(field_key as DocumentElementKey);

/** The landlord's own copy, with what is known of the lease today. */
async function written(call: Call, lease: LeaseRow, sent: Sent) {
  const values = templateValues(call, lease);
  const { name, source_type, document_id = null } = sent;
  return {
    name,
    source_type,
    document_id,
    accountId: lease.accountId,
    lease_id: lease.id,
    is_default_signature_enabled: !!sent.is_default_signature_enabled,
    content: await fillBeside(sent.content ?? '', values),
    elements: (sent.elements ?? []).map((element) =>
      element.type === DocumentElementType.Autofill
        ? { ...element, prefilled_value: values[element.field_key as keyof typeof values] ?? '' }
        : element,
    ),
  };
}

function demandCurrent(call: Call): LeaseRow {
  const lease = call.row(leases);
  if (!isCurrent(lease, call)) throw invalid({}, 'Agreements are for leases that run, or are about to.');
  return lease;
}

async function preview(call: Call) {
  const lease = demandCurrent(call);
  const sent = readOne(call);
  const row = { ...(await written(call, lease, sent)), id: 0, status: null, created_at: call.now, updated_at: '' };
  return { file_url: tellPdf(call, sent.name, await printAgreement(call, lease, row, sent.uploaded_file ?? undefined)) };
}

/** What was signed stays. What nobody has signed to the end is replaced. */
const replaceable = (call: Call, { id }: LeaseRow): AgreementRow[] =>
  call.store.by(agreements, 'lease_id', id).filter(({ status }) => status !== SignatureStatus.Signed);

function withdraw(call: Call, { id }: LeaseRow, sent: readonly AgreementRow[]): void {
  for (const agreement of sent) call.removeWhole(agreements, agreement.id);
  for (const signer of call.store.by(signers, 'lease_id', id)) call.removeWhole(signers, signer.id);
}

async function send(call: Call) {
  const asked = call.body({ agreements: list(record(fields), MOST), signers: list(idOf('userClient')) });
  const lease = demandCurrent(call);
  const tenants = tenantsOnLease(lease, call.store);
  if (!asked.agreements.length) throw invalid({ agreements: 'Choose at least one template.' });
  if (asked.signers.some((id) => !tenants.some((tenant) => tenant.id === id)))
    throw invalid({ signers: 'Only tenants of this lease can sign.' });
  const unreached = tenants.find(({ id, email }) => asked.signers.includes(id) && !email);
  if (unreached) throw invalid({ signers: 'Some tenants have no email address.' });
  const isSignedByMe = asked.agreements.some(
    ({ is_default_signature_enabled, elements: placed }) =>
      is_default_signature_enabled || placed?.some((element) => isSignature(element) && isOfSender(element)),
  );
  const own = signatureFiles(call);
  if (isSignedByMe && !own) throw invalid({ signature: 'Please add your signature first.' });

  const rows = [];
  for (const sent of asked.agreements) rows.push(await written(call, lease, sent));
  // Somebody may have ended the lease, or signed, meanwhile.
  demandCurrent(call);
  const kept = call.store.by(agreements, 'lease_id', lease.id).filter(({ status }) => status === SignatureStatus.Signed);
  if (kept.length + rows.length > MOST) throw invalid({ agreements: `A lease can have ${MOST} agreements.` });
  const former = replaceable(call, lease);
  const status = asked.signers.length ? SignatureStatus.Pending : null;
  rows.forEach((row, index) => {
    const { id } = call.store.add(agreements, { ...row, status, created_at: call.now, updated_at: call.stamp() });
    agreementFiles.keep(call, id, { uploaded_file: asked.agreements[index]!.uploaded_file });
  });
  // Some of the new ones may have their files.
  withdraw(call, lease, former);
  if (isSignedByMe && own) addSigner(call, lease, null, own);
  for (const id of asked.signers) addSigner(call, lease, id);
  share(call, lease, asked.signers);
}

const isOfSender = ({ assignee_id, assignee_type }: DocumentElement): boolean =>
  (assignee_id ?? assignee_type) === DocumentAssigneeType.Sender;

/** The landlord signs by sending. */
function addSigner(
  call: Call,
  { id, accountId }: LeaseRow,
  contact_id: number | null,
  drawn?: Record<'signature' | 'initials', FileRow>,
): void {
  const signer = call.store.add(signers, { accountId, lease_id: id, contact_id, signed_at: drawn ? call.now : null });
  if (!drawn) return;
  // The landlord's own ones stay when the agreements are taken back.
  const copy = ({ name, content: drawing }: FileRow) =>
    keepPicture(call, accountId, name.replace(/\.png$/, ''), readContent(call, drawing)!);
  signerFiles.keep(call, signer.id, { signature: copy(drawn.signature), initials: copy(drawn.initials) });
}

/** Whoever gets the agreements sees the lease. */
function share(call: Call, lease: LeaseRow, signing: readonly number[]): void {
  const home = placeName(lease, call);
  for (const roommate of call.store.by(leaseRoommates, 'lease_id', lease.id)) {
    call.store.change(leaseRoommates, roommate.id, { is_shared: true });
    const tenant = tenantsOnLease(lease, call.store).find(({ id }) => id === roommate.contact_id);
    if (!tenant?.email) continue;
    const mustSign = signing.includes(tenant.id);
    call.mail({
      to: tenant.email,
      subject: mustSign ? `Please sign the lease agreement of ${home}` : `The lease agreement of ${home}`,
      text: mustSign ? 'Your landlord asks you to read and sign it.' : 'Your landlord has shared it with you.',
      link: pageLink(call, `/rentals/${lease.id}/agreement`),
    });
  }
}

function cancel(call: Call): void {
  const lease = call.row(leases);
  const pending = call.store.by(agreements, 'lease_id', lease.id).some(({ status }) => status === SignatureStatus.Pending);
  if (!pending) throw invalid({}, 'These agreements are signed already, or were cancelled.');
  withdraw(call, lease, replaceable(call, lease));
}

export const agreementSending = routes((api) => {
  const access = { section: 'leases', action: 'edit', megabytes: 20 } as const;
  api.resource('/leases/agreements', agreements);
  api.put('/leases/agreements/:id', access, send);
  api.delete('/leases/agreements/:id', access, cancel);
  api.post('/landlord/leases/:id/agreements/preview', access, preview);
});
