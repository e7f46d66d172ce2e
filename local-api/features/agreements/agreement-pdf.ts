import { DocumentAssigneeType, type DocumentElement, DocumentElementKey } from '@app/features/documents/template/api/document-element';
import { GroupType } from '@app/features/documents/template/api/document-template';
import { documentElementI18n } from '@app/features/documents/template/api/document-element-labels';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { userTable } from '../../core/user';
import { nameOf } from '../contacts/clients';
import { type Filled, pdfOf } from '../documents/printing';
import { contentOf } from '../files/drawn-pictures';
import { type FileRow, files } from '../files/stored-files';
import type { LeaseRow } from '../leases/leases';
import { placeOf } from '../files/row-files';
import { type AgreementRow, type SignerRow, signers, tenantsOnLease } from './agreements';

interface Person {
  readonly name: string;
  readonly email: string | null;
  readonly day?: string;
  readonly signature?: Buffer;
  readonly initials?: Buffer;
}

const dayOf = (moment: string): string => DateTime.fromSQL(moment).toFormat('MMMM d, yyyy');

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
async function peopleOf(call: Call, lease: LeaseRow, own?: NewSignature): Promise<ReadonlyMap<unknown, Person>> {
  const { store } = call;
  const landlord = store.find(userTable, lease.accountId)!;
  const rows = store.by(signers, 'lease_id', lease.id);
  const told = async (contact: number | null, name: string, email: string | null): Promise<Person> => {
    if (own && contact === own.contactId) return { name, email, day: dayOf(call.now), signature: own.signature, initials: own.initials };
    const signer = rows.find(({ contact_id }) => contact_id === contact);
    if (!signer?.signed_at) return { name, email };
    const [signature, initials] = await Promise.all([pictureOf(call, signer, 'signature'), pictureOf(call, signer, 'initials')]);
    return { name, email, day: dayOf(signer.signed_at), signature, initials };
  };
  const people = await Promise.all([
    told(null, nameOf(landlord), landlord.email),
    ...tenantsOnLease(lease, store).map((tenant) => told(tenant.id, nameOf(tenant), tenant.email ?? null)),
  ]);
  const keys = [DocumentAssigneeType.Sender, ...tenantsOnLease(lease, store).map(({ id }) => id)];
  return new Map(people.map((person, index) => [keys[index], person]));
}

/** What is known of the people whom a field concerns. */
function wordsOf(people: ReadonlyMap<unknown, Person>, element: DocumentElement): string | null | undefined {
  const { field_key, assignee_id, assignee_type, group_number, prefilled_value } = element;
  const person = people.get(assignee_id ?? assignee_type);
  const named = [...people.values()][(group_number ?? 0) - 1] ?? person;
  const own: Partial<Record<string, string | null>> = {
    [DocumentElementKey.DateSigned]: person?.day,
    [DocumentElementKey.UserName]: named?.name,
    [DocumentElementKey.UserEmail]: prefilled_value ?? named?.email,
  };
  return own[field_key] ?? prefilled_value;
}

/** The fields as the tenants read them. */
export async function fieldsToRead(call: Call, lease: LeaseRow, { elements }: AgreementRow): Promise<DocumentElement[]> {
  const people = await peopleOf(call, lease);
  return elements.map((element) => ({ ...element, prefilled_value: wordsOf(people, element) ?? null }));
}

/** An agreement as it stands now, with what everybody has filled in. */
export async function printAgreement(
  call: Call,
  lease: LeaseRow,
  agreement: AgreementRow,
  uploaded_file: FileRow | undefined,
  own?: NewSignature,
): Promise<Buffer> {
  const people = await peopleOf(call, lease, own);
  const inOrder = [...people.values()];
  const entryOf = (element: DocumentElement): ReturnType<Filled['entryOf']> => {
    const { field_key, assignee_id, assignee_type, prefilled_value } = element;
    const person = people.get(assignee_id ?? assignee_type);
    const own: Partial<Record<string, { picture?: Buffer; words?: string | null }>> = {
      [DocumentElementKey.Signature]: { picture: person?.signature },
      [DocumentElementKey.Initials]: { picture: person?.initials },
      [DocumentElementKey.Checkbox]: { words: prefilled_value ? '☑' : '☐' },
    };
    const { picture, words = wordsOf(people, element) } = own[field_key] ?? {};
    if (picture) return { picture };
    if (words) return { words };
    const title = documentElementI18n[field_key as DocumentElementKey] ?? '';
    return person?.day ? { words: '' } : { words: `${person?.name ?? ''}: ${title}`, isOpen: true };
  };
  const asked = inOrder.map(({ name, signature, day }) => [name, signature, day] as const);
  return pdfOf(call, { ...agreement, type: GroupType.AgreementTenant, uploaded_file }, { entryOf, signers: asked });
}
