import { DocumentAssigneeType, type DocumentElement } from '@app/features/documents/template/api/document-element';
import { GroupType } from '@app/features/documents/template/api/document-template';
import type { Call } from '../../core/call';
import { userTable } from '../../core/user';
import { nameOf } from '../contacts/clients';
import { type People, type Person, fieldsToRead, printFilled, signedOn } from '../documents/filled-documents';
import { contentOf } from '../files/drawn-pictures';
import { type FileRow, files } from '../files/stored-files';
import type { LeaseRow } from '../leases/leases';
import { placeOf } from '../files/row-files';
import { type AgreementRow, type SignerRow, signers, tenantsOnLease } from './agreements';

async function pictureOf(call: Call, { id }: SignerRow, name: string): Promise<Buffer | undefined> {
  const [file] = call.store.by(files, 'place', placeOf(signers.type, id, name));
  return file && contentOf(call, file);
}

/** A signature that isn't stored yet. */
export interface NewSignature {
  readonly contactId: number;
  readonly signature: Buffer;
  readonly initials: Buffer;
}

/** With their signatures, as far as they are there. The landlord is the first. */
async function peopleOf(call: Call, lease: LeaseRow, own?: NewSignature): Promise<People> {
  const { store } = call;
  const landlord = store.find(userTable, lease.accountId)!;
  const rows = store.by(signers, 'lease_id', lease.id);
  const told = async (contact: number | null, name: string, email: string | null): Promise<Person> => {
    if (own && contact === own.contactId)
      return { name, email, day: signedOn(call.now, landlord), signature: own.signature, initials: own.initials };
    const signer = rows.find(({ contact_id }) => contact_id === contact);
    if (!signer?.signed_at) return { name, email };
    const [signature, initials] = await Promise.all([pictureOf(call, signer, 'signature'), pictureOf(call, signer, 'initials')]);
    return { name, email, day: signedOn(signer.signed_at, landlord), signature, initials };
  };
  const people = await Promise.all([
    told(null, nameOf(landlord), landlord.email),
    ...tenantsOnLease(lease, store).map((tenant) => told(tenant.id, nameOf(tenant), tenant.email ?? null)),
  ]);
  const keys = [DocumentAssigneeType.Sender, ...tenantsOnLease(lease, store).map(({ id }) => id)];
  return new Map(people.map((person, index) => [keys[index], person]));
}

/** The fields as the tenants read them. */
export const agreementFields = async (call: Call, lease: LeaseRow, { elements }: AgreementRow): Promise<DocumentElement[]> =>
  fieldsToRead(await peopleOf(call, lease), elements);

/** An agreement as it stands now, with what everybody has filled in. */
export async function printAgreement(
  call: Call,
  lease: LeaseRow,
  agreement: AgreementRow,
  uploaded_file: FileRow | undefined,
  own?: NewSignature,
): Promise<Buffer> {
  return printFilled(call, await peopleOf(call, lease, own), { ...agreement, type: GroupType.AgreementTenant, uploaded_file });
}
