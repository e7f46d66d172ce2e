/*
 * Lets a landlord preview, send and cancel the agreements of a lease. Sending checks the request,
 * prepares rows and papers, then checks the lease once more before it writes anything. It replaces
 * what wasn't signed to the end, sets up the signers, shares the lease and tells both sides. With
 * no signers the agreements become papers at once. Cancelling mails those who were asked, then
 * removes agreements and signers by the same path as a replacement.
 */
import { UserRole } from '@app/core/user/user-role';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { AgreementRoute } from '@app/features/leases/api/agreement-route';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { idOf, list, maybe, optional, record, yesNo } from '../../core/fields';
import { userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { otherContactOf } from '../contacts/connecting';
import { demandOnlyContact, wayTo } from '../contacts/connections';
import { nameOf } from '../contacts/name-of';
import { copySignature, demandSignature, documentFields, written } from '../documents/sent-documents';
import { filesSent } from '../files/row-files';
import type { FileRow } from '../files/stored-files';
import { isCurrent } from '../leases/lease-status';
import { shareWith } from '../leases/lease-tenants';
import { type LeaseRow, hasPendingAgreements, leaseRoommates, leases } from '../leases/leases';
import { placeName } from '../properties/properties';
import { type AgreementRow, agreementFiles, agreements, signerFiles, signers, tellAgreements, tenantsOnLease } from './agreements';
import { printNew } from './agreement-pdf';
import { keepPapers, mailPapers } from './signed-papers';
import { tellPdf } from '../files/pdf-files';
import { templateValues } from './template-values';

/** At once, and all together. */
const MOST = 10;

/**
 * One shape for previewing and sending, so whatever can be previewed can be sent.
 */
const agreement = record({ ...documentFields, files: filesSent, can_review_files: maybe(yesNo) });

type Sent = ReturnType<typeof readOne>;

/**
 * `is_renew` is accepted in the body, but just the agreement is handed on.
 */
const readOne = (call: Call) => call.body({ agreement, is_renew: optional(yesNo) }).agreement;

/** With what is known of the lease today. */
const copyFor = async (call: Call, lease: LeaseRow, sent: Sent) => ({
  ...(await written(sent, templateValues(call, lease))),
  can_review_files: !!sent.can_review_files && !!sent.files?.length,
  accountId: lease.accountId,
  lease_id: lease.id,
  status: null as SignatureStatus | null,
  created_at: call.now,
  updated_at: call.stamp(),
});

function demandCurrent(call: Call): LeaseRow {
  // Used before the slow work, and when sending also after it, as the lease can change in between.
  const lease = call.row(leases);
  if (!isCurrent(lease, call)) throw invalid({}, 'Agreements are for leases that run, or are about to.');
  return lease;
}

async function preview(call: Call) {
  const lease = demandCurrent(call);
  const sent = readOne(call);
  const row = await copyFor(call, lease, sent);
  // The row is printed without being stored, so a preview leaves no agreement behind.
  return { file_url: tellPdf(call, sent.name, await printNew(call, lease, row, sent.uploaded_file)) };
}

/** What was signed stays. What nobody has signed to the end is replaced. */
const replaceable = (call: Call, { id }: LeaseRow): AgreementRow[] =>
  call.store.by(agreements, 'lease_id', id).filter(({ status }) => status !== SignatureStatus.Signed);

function withdraw(call: Call, { id }: LeaseRow, sent: readonly AgreementRow[]): void {
  for (const agreement of sent) call.removeWhole(agreements, agreement.id);
  // Signers belong to the lease, not to an agreement, so all of them go, whichever agreements are
  // passed in.
  for (const signer of call.store.by(signers, 'lease_id', id)) call.removeWhole(signers, signer.id);
}

/** Whoever takes signatures back has to say so. */
function demandUnsigned({ store }: Call, lease: LeaseRow): void {
  // The landlord's row is signed from the start but has no contact, so it doesn't count as begun.
  // Signatures on agreements that are finished don't block either, as nothing is pending then.
  const isBegun = store.by(signers, 'lease_id', lease.id).some(({ contact_id, signed_at }) => contact_id && signed_at);
  if (isBegun && hasPendingAgreements(lease, store))
    throw invalid({}, 'Somebody has signed the agreements that were sent before. Cancel those first.');
}

async function send(call: Call) {
  const asked = call.body({ agreements: list(agreement, MOST), signers: list(idOf('userClient')) });
  const lease = demandCurrent(call);
  const tenants = tenantsOnLease(lease, call.store);
  if (!asked.agreements.length) throw invalid({ agreements: 'Choose at least one template.' });
  if (asked.signers.some((id) => !tenants.some((tenant) => tenant.id === id)))
    throw invalid({ signers: 'Only tenants of this lease can sign.' });
  const addresses = tenants.flatMap(({ id, email }) => (asked.signers.includes(id) ? (email?.toLowerCase() ?? null) : []));
  if (addresses.includes(null)) throw invalid({ signers: 'Some tenants have no email address.' });
  // One account signs for one contact.
  if (new Set(addresses).size < addresses.length) throw invalid({ signers: 'Each signer needs an email address of their own.' });
  for (const tenant of tenants) demandOnlyContact(call, tenant, asked.signers.includes(tenant.id) ? [] : tenants.map(({ id }) => id));
  const own = demandSignature(call, asked.agreements);

  const isToSign = asked.signers.length > 0;
  const rows = [];
  const papers: Buffer[] = [];
  // Everything that has to be awaited happens in this loop, before the first row is written. If
  // printing fails, the former agreements are untouched.
  for (const sent of asked.agreements) {
    const row = await copyFor(call, lease, sent);
    rows.push({ ...row, ...(isToSign && { status: SignatureStatus.Pending }) });
    // What nobody has to sign is a paper at once.
    if (!isToSign) papers.push(await printNew(call, lease, row, sent.uploaded_file));
  }
  // Somebody may have ended the lease, or signed, meanwhile.
  demandCurrent(call);
  // Nothing is awaited from the check of the lease to the end, so no other request can slip in
  // between these checks and the writes that rely on them.
  demandUnsigned(call, lease);
  const kept = call.store.by(agreements, 'lease_id', lease.id).filter(({ status }) => status === SignatureStatus.Signed);
  // The list alone can't exceed the limit, but signed agreements stay and count too: three kept
  // and eight new make eleven and are refused. Those about to be replaced don't count.
  if (kept.length + rows.length > MOST) throw invalid({ agreements: `A lease can have ${MOST} agreements.` });
  // Has to be read before the new rows are added. These aren't signed either, and would be
  // withdrawn together with the old ones.
  const former = replaceable(call, lease);
  const made: number[] = [];
  rows.forEach((row, index) => {
    const added = call.store.add(agreements, row);
    const { uploaded_file, files } = asked.agreements[index]!;
    agreementFiles.keep(call, added.id, { uploaded_file, files });
    // Papers exist just when nobody signs, and then stand at the index of their row.
    if (papers[index]) made.push(...keepPapers(call, lease, added, papers[index]));
  });
  // Some of the new ones may have their files.
  withdraw(call, lease, former);
  // Signers come after `withdraw`, which removes all signers of the lease and would take the new
  // ones along.
  if (own) addSigner(call, lease, null, own);
  for (const id of asked.signers) addSigner(call, lease, id);
  share(call, lease, asked.signers);
  tellAgreements(call, lease);
  // With signers the mails have gone out in `share`, and there is no paper to send yet.
  if (!isToSign) mailPapers(call, lease, `The lease agreement of ${placeName(lease, call)}`, 'Your landlord has shared it with you.', made);
}

/** The landlord signs by sending. */
function addSigner(
  call: Call,
  { id, accountId }: LeaseRow,
  contact_id: number | null,
  drawn?: Record<'signature' | 'initials', FileRow>,
): void {
  // A signer with pictures has signed by being added; one without them is still to sign.
  const signer = call.store.add(signers, { accountId, lease_id: id, contact_id, signed_at: drawn ? call.now : null });
  if (drawn) signerFiles.keep(call, signer.id, copySignature(call, accountId, drawn));
}

/** Whoever gets the agreements sees the lease. Who isn't connected yet comes to them by connecting. */
function share(call: Call, lease: LeaseRow, signing: readonly number[]): void {
  const home = placeName(lease, call);
  const sender = nameOf(call.store.find(userTable, lease.accountId)!);
  for (const roommate of call.store.by(leaseRoommates, 'lease_id', lease.id)) {
    // Nobody has to sign, so each roommate just gets the lease shared. The mail follows at the end
    // of `send`.
    if (!signing.length) {
      shareWith(call, roommate);
      continue;
    }
    const tenant = call.store.find(clients, roommate.contact_id)!;
    // A tenant for whom another contact turns up isn't reached: the lease isn't marked as shared
    // with them, and no mail goes out.
    const isReached = !otherContactOf(call, tenant);
    call.store.change(leaseRoommates, roommate.id, { is_shared: isReached });
    if (!tenant.email || !isReached) continue;
    // Tenants who don't sign are written to as well, with a link to the start page instead of the
    // signing page.
    const mustSign = signing.includes(tenant.id);
    const { text, link } = wayTo(call, tenant, mustSign ? AgreementRoute.Sign(lease.id) : '/');
    const purpose = mustSign
      ? `${sender} asks you to read and sign it.`
      : `${sender} has sent it to others. You get your copy once they have signed.`;
    call.mail({
      about: mustSign ? NotificationGroupKey.LeaseSignatureInsuranceRequired : NotificationGroupKey.LeaseShared,
      to: tenant.email,
      subject: mustSign ? `Please sign the lease agreement of ${home}` : `The lease agreement of ${home}`,
      text: [purpose, text].filter(Boolean).join(' '),
      link,
    });
  }
}

function cancel(call: Call): void {
  const lease = call.row(leases);
  if (!hasPendingAgreements(lease, call.store)) throw invalid({}, 'These agreements are signed already, or were cancelled.');
  // Read before `withdraw` removes these rows: they tell who was asked, and whose signature is
  // lost.
  const asked = call.store.by(signers, 'lease_id', lease.id);
  const home = placeName(lease, call);
  const sender = nameOf(call.store.find(userTable, lease.accountId)!);
  for (const { id, email } of tenantsOnLease(lease, call.store)) {
    const signer = asked.find(({ contact_id }) => contact_id === id);
    // Tenants who weren't asked to sign hear nothing of the cancelling by mail.
    if (!signer || !email) continue;
    const loss = signer.signed_at ? 'Your signature was deleted with it. ' : '';
    const text = `${sender} has taken it back. ${loss}You get an email if there is something else to sign.`;
    call.mail({ to: email, subject: `The lease agreement of ${home} was cancelled`, text });
  }
  // Agreements that were signed by everybody stay on the lease.
  withdraw(call, lease, replaceable(call, lease));
  tellAgreements(call, lease);
}

export const agreementSending = routes((api) => {
  // Shared by the three routes below. The roles keep tenants out, also those who live on the
  // lease.
  const access = { section: 'leases', action: 'edit', megabytes: 20, roles: [UserRole.Landlord, UserRole.LandlordAdmin] } as const;
  api.resource('/leases/agreements', agreements);
  api.put('/leases/agreements/:id', access, send);
  api.delete('/leases/agreements/:id', access, cancel);
  api.post('/landlord/leases/:id/agreements/preview', access, preview);
});
