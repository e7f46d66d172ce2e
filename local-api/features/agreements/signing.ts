import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { SignatureStatus, type TenantRental } from '@app/features/leases/api/lease-agreement';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { Refusal, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { list, record, text, whole } from '../../core/fields';
import { userTable } from '../../core/user';
import { nameOf } from '../contacts/name-of';
import { writeByHand } from '../documents/handwriting';
import { fillOwn, filledElements } from '../documents/sent-documents';
import { keepPicture, pictureOf, signatureFields, tellSignature } from '../documents/signatures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { type LeaseRow, leases } from '../leases/leases';
import { postRenewalFee } from '../leases/posting';
import { sharedLeases } from '../leases/shared-with';
import { agreementFields, printAgreement } from './agreement-pdf';
import {
  type AgreementRow,
  agreementFiles,
  agreements,
  ownContact,
  signerFiles,
  signers,
  tellAgreements,
  tenantsOnLease,
} from './agreements';
import { keepPapers, tellSigned } from './signed-papers';

/** Of the tenant who is signed in, as far as the landlord shares it. */
function rentalOf(call: Call): LeaseRow {
  const lease = sharedLeases(call).find(({ id }) => id === call.id);
  if (!lease) throw notFound();
  return lease;
}

function tell(call: Call, lease: LeaseRow): Frozen<TenantRental> {
  const { store } = call;
  const landlord = store.find(userTable, lease.accountId)!;
  const rows = store.by(signers, 'lease_id', lease.id);
  const own = ownContact(lease, call)!;
  const signed = (contact: number | null) => {
    const signer = rows.find(({ contact_id }) => contact_id === contact);
    const made = (name: string) => (signer?.signed_at ? signerFiles.one(name).made(signer, call) : null);
    const stored = !signer?.signed_at && contact === own.id ? tellSignature(call) : {};
    return { signature: made('signature'), initials: made('initials'), signed_at: signer?.signed_at ?? null, ...stored };
  };
  return {
    ...(call.record(leases, lease, ['landlord', 'property', 'unit']) as Omit<TenantRental, 'userLandlord' | 'roommates'>),
    userLandlord: { name: nameOf(landlord), mode: landlord.mode ?? UserLandlordMode.Landlord, ...signed(null) },
    roommates: tenantsOnLease(lease, store).map((tenant) => ({
      id: tenant.id,
      tenant_id: tenant.relation_id,
      name: nameOf(tenant),
      is_signature_required: rows.some(({ contact_id }) => contact_id === tenant.id),
      ...signed(tenant.id),
    })),
  };
}

async function tellAgreement(call: Call, lease: LeaseRow, agreement: AgreementRow) {
  const { accountId: _, ...told } = agreement;
  const elements = await agreementFields(call, lease, agreement);
  const made = {
    uploaded_file: agreementFiles.one('uploaded_file').made(agreement, call),
    files: agreementFiles.many('files').made(agreement, call),
  };
  return { ...told, ...made, elements };
}

const fields = {
  agreements: list(
    record({
      id: whole(1, 1e9),
      updated_at: text(40),
      elements: filledElements,
    }),
  ),
  signature: record(signatureFields),
};

type Sent = ReturnType<typeof read>;
const read = (call: Call) => call.body(fields);

/** The agreements as they are signed: of what was sent, the values of the tenant's own fields alone. */
function filledBy(call: Call, lease: LeaseRow, contactId: number, sent: Sent): AgreementRow[] {
  const pending = call.store.by(agreements, 'lease_id', lease.id).filter(({ status }) => status === SignatureStatus.Pending);
  const signer = call.store.by(signers, 'lease_id', lease.id).find(({ contact_id }) => contact_id === contactId);
  if (!pending.length || !signer) throw invalid({}, 'There is nothing to sign any more: your landlord has taken these agreements back.');
  if (signer.signed_at) throw invalid({}, 'You have signed these agreements already.');
  const errors: Record<string, string> = {};
  const filled = pending.map((agreement) => {
    const seen = sent.agreements.find(({ id }) => id === agreement.id);
    if (seen?.updated_at !== agreement.updated_at) {
      throw new Refusal(409, { message: 'Your landlord has sent the agreements anew. Please read them again before you sign.' });
    }
    return { ...agreement, elements: fillOwn(agreement.elements, contactId, seen.elements, errors) };
  });
  if (Object.keys(errors).length) throw invalid(errors);
  return filled;
}

const fileOf = ({ id }: AgreementRow, { store }: Call) => store.by(files, 'place', placeOf(agreements.type, id, 'uploaded_file'))[0];

/** The last one makes the paper that everybody keeps. */
function isLastBut({ store }: Call, lease: LeaseRow, contactId: number): boolean {
  // Whoever has left the lease meanwhile signs no more.
  const others = tenantsOnLease(lease, store).filter(({ id }) => id !== contactId);
  const open = store.by(signers, 'lease_id', lease.id).filter(({ signed_at }) => !signed_at);
  return !open.some(({ contact_id }) => others.some(({ id }) => id === contact_id));
}

async function sign(call: Call) {
  const lease = rentalOf(call);
  const { id: contactId } = ownContact(lease, call)!;
  const sent = read(call);
  const wanted = filledBy(call, lease, contactId, sent);
  const own = { contactId, signature: await pictureOf(call, sent.signature), initials: await writeByHand(sent.signature.initials) };
  const isLast = isLastBut(call, lease, contactId);
  const papers = new Map<number, Buffer>();
  if (isLast) for (const each of wanted) papers.set(each.id, await printAgreement(call, lease, each, fileOf(each, call), own));

  // Others may have signed, and the landlord may have taken everything back, while this was drawn.
  const filled = filledBy(call, lease, contactId, sent);
  if (isLast !== isLastBut(call, lease, contactId))
    throw new Refusal(409, { message: 'Somebody else has signed just now. Please try again.' });
  const { store, me, now } = call;
  const signer = store.by(signers, 'lease_id', lease.id).find(({ contact_id }) => contact_id === contactId)!;
  signerFiles.keep(call, signer.id, {
    signature: keepPicture(call, me.accountId, 'Signature', own.signature),
    initials: keepPicture(call, me.accountId, sent.signature.initials, own.initials),
  });
  store.change(signers, signer.id, { signed_at: now });
  const made: number[] = [];
  for (const { id, elements } of filled) {
    const signed = store.change(agreements, id, { elements, ...(isLast && { status: SignatureStatus.Signed }) });
    if (isLast) made.push(...keepPapers(call, lease, signed, papers.get(id)!));
  }
  tellSigned(call, lease, made);
  tellAgreements(call, lease);
  if (isLast) postRenewalFee(call, lease.id);
  return tell(call, lease);
}

export const tenantAgreements = routes((api) => {
  const access = { roles: [UserRole.Tenant] };
  api.get('/tenant/rentals/:id', access, (call) => tell(call, rentalOf(call)));
  api.get('/tenant/rentals/:id/agreements', access, (call) => {
    const lease = rentalOf(call);
    return Promise.all(call.store.by(agreements, 'lease_id', lease.id).map((agreement) => tellAgreement(call, lease, agreement)));
  });
  api.post('/tenant/rentals/:id/sign', { ...access, isPersonal: 'signature', megabytes: 4 }, sign);
});
