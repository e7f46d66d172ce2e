import { type DocumentElement, DocumentElementKey } from '@app/features/documents/template/api/document-element';
import { documentElementI18n } from '@app/features/documents/template/api/document-element-labels';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import type { User } from '../../core/user';
import { type Filled, type Printed, pdfOf } from './printing';

/** Whom a document that was sent concerns, with the signature once it is there. */
export interface Person {
  readonly name: string;
  readonly email: string | null;
  /** Of the signature. */
  readonly day?: string;
  readonly signature?: Buffer;
  readonly initials?: Buffer;
}

/** By the keys to which fields are assigned. The sender is the first. */
export type People = ReadonlyMap<unknown, Person>;

/** By the calendar of whoever has sent it. */
export const signedOn = (moment: string, { time_zone }: Pick<User, 'time_zone'>): string =>
  DateTime.fromSQL(moment, { zone: 'utc' }).setZone(time_zone).toFormat('MMMM d, yyyy');

/** What is known of the people whom a field concerns. */
function wordsOf(people: People, element: DocumentElement): string | null | undefined {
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

/** The fields as their receivers read them. */
export const fieldsToRead = (people: People, elements: readonly DocumentElement[]): DocumentElement[] =>
  elements.map((element) => ({ ...element, prefilled_value: wordsOf(people, element) ?? null }));

/** A document as it stands now, with what everybody has filled in. */
export function printFilled(call: Call, people: People, printed: Printed): Promise<Buffer> {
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
  const signers = [...people.values()].map(({ name, signature, day }) => [name, signature, day] as const);
  return pdfOf(call, printed, { entryOf, signers });
}
