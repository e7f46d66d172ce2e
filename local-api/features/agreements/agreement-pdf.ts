/*
 * Prints lease agreements as PDFs, and prepares their fields for tenants to read. Both start from
 * a map of people, keyed by the assignee a field names, holding name, email and, once signed, the
 * day and pictures. These come from stored signer rows or from a signature passed in that isn't
 * stored yet. New agreements go through the same printing with the signer rows left out.
 */
import { DocumentAssigneeType, type DocumentElement } from '@app/features/documents/template/api/document-element';
import { GroupType } from '@app/features/documents/template/api/document-template';
import type { Call } from '../../core/call';
import { readContent } from '../../core/data';
import { userTable } from '../../core/user';
import { nameOf } from '../contacts/name-of';
import { type People, type Person, fieldsToRead, printFilled, signedOn } from '../documents/filled-documents';
import { signatureFiles } from '../documents/signatures';
import { contentOf } from '../files/drawn-pictures';
import { type FileRow, files } from '../files/stored-files';
import type { LeaseRow } from '../leases/leases';
import { placeOf } from '../files/row-files';
import { type AgreementRow, type SignerRow, signers, tenantsOnLease } from './agreements';

async function pictureOf(call: Call, { id }: SignerRow, name: string): Promise<Buffer | undefined> {
  // Takes the first file at the place made of the signer's id and the relation name; without one
  // the picture stays undefined.
  const [file] = call.store.by(files, 'place', placeOf(signers.type, id, name));
  return file && contentOf(call, file);
}

/** A signature that isn't stored yet. */
export interface NewSignature {
  /** Nobody for the landlord. */
  readonly contactId: number | null;
  readonly signature: Buffer;
  readonly initials: Buffer;
}

/** With their signatures, as far as they are there. The landlord is the first. */
async function peopleOf(call: Call, lease: LeaseRow, rows: readonly SignerRow[], own?: NewSignature): Promise<People> {
  const { store } = call;
  const landlord = store.find(userTable, lease.accountId)!;
  const told = async (contact: number | null, name: string, email: string | null): Promise<Person> => {
    // A signature just being given goes before whatever the rows say, and its day is the time of
    // the call. For the landlord both sides of the comparison are null.
    if (own && contact === own.contactId)
      return { name, email, day: signedOn(call.now, landlord), signature: own.signature, initials: own.initials };
    const signer = rows.find(({ contact_id }) => contact_id === contact);
    // Whoever hasn't signed has no day and no pictures, just name and email.
    if (!signer?.signed_at) return { name, email };
    const [signature, initials] = await Promise.all([pictureOf(call, signer, 'signature'), pictureOf(call, signer, 'initials')]);
    // The day is worked out with the landlord's row for tenants too, so one paper follows one
    // reckoning.
    return { name, email, day: signedOn(signer.signed_at, landlord), signature, initials };
  };
  const people = await Promise.all([
    told(null, nameOf(landlord), landlord.email),
    ...tenantsOnLease(lease, store).map((tenant) => told(tenant.id, nameOf(tenant), tenant.email ?? null)),
  ]);
  // Matched to `people` by index, so both lists need the same order: tenants 211 and 212 give the
  // sender, 211, 212.
  const keys = [DocumentAssigneeType.Sender, ...tenantsOnLease(lease, store).map(({ id }) => id)];
  return new Map(people.map((person, index) => [keys[index], person]));
}

const signersOf = ({ store }: Call, { id }: LeaseRow) => store.by(signers, 'lease_id', id);

/** The fields as the tenants read them. */
export const agreementFields = async (call: Call, lease: LeaseRow, { elements }: AgreementRow): Promise<DocumentElement[]> =>
  fieldsToRead(await peopleOf(call, lease, signersOf(call, lease)), elements);

/** An agreement as it stands now, with what everybody has filled in. */
export async function printAgreement(
  call: Call,
  lease: LeaseRow,
  agreement: Omit<AgreementRow, 'id'>,
  uploaded_file: FileRow | undefined,
  own?: NewSignature,
  known = signersOf(call, lease),
): Promise<Buffer> {
  return printFilled(call, await peopleOf(call, lease, known, own), { ...agreement, type: GroupType.AgreementTenant, uploaded_file });
}

/** One that is about to be sent: the landlord's signature stands in it, and no others. */
export function printNew(
  call: Call,
  lease: LeaseRow,
  agreement: Omit<AgreementRow, 'id'>,
  uploaded_file?: FileRow | null,
): Promise<Buffer> {
  const own = signatureFiles(call);
  // Without a signature on file `own` is empty, and the landlord is printed by name and email
  // alone.
  const drawn = own && {
    contactId: null,
    signature: readContent(call, own.signature.content)!,
    initials: readContent(call, own.initials.content)!,
  };
  // The empty list matters: left out, the default would read the lease's signers, and signatures
  // given to an earlier sending would be printed on the new paper.
  return printAgreement(call, lease, agreement, uploaded_file ?? undefined, drawn, []);
}
