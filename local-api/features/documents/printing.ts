/*
 * Turns a document into a PDF on one of two paths: its text is drawn with each field replaced in
 * place, or the fields are stamped on the pages of an uploaded file. Apart from autofills and
 * checkboxes on an uploaded file, both ask the same entryOf what stands in a field: what people
 * have filled in, or else a description of who has to do so. The table of signatures belongs to
 * the text path alone.
 */
import { autofillFieldsFor } from '@app/features/documents/template/api/autofill-labels';
import {
  DocumentAssigneeType,
  type DocumentElement,
  DocumentElementKey,
  DocumentElementType,
} from '@app/features/documents/template/api/document-element';
import { documentElementI18n, documentLabelI18n } from '@app/features/documents/template/api/document-element-labels';
import { type GroupType } from '@app/features/documents/template/api/document-template';
import { boxOf } from '@app/features/documents/template/api/field-position';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { readContent } from '../../core/data';
import { notFound } from '../../core/errors';
import { userTable } from '../../core/user';
import type { FileRow } from '../files/stored-files';
import { contentOf } from '../files/drawn-pictures';
import { seenPictures } from '../files/text-pictures';
import { type Stamp, finishPdf } from './finished-pdf';
import { drawBeside } from './printed-text';
import { signatureFiles } from './signatures';

export interface Printed {
  readonly type?: GroupType;
  readonly content?: string | null;
  readonly elements?: readonly DocumentElement[] | null;
  readonly is_default_signature_enabled?: boolean | null;
  readonly uploaded_file?: FileRow | null;
}

const SIGNED: readonly string[] = [DocumentElementKey.Signature, DocumentElementKey.Initials];

/** A document that was sent, as far as people have filled it in. */
export interface Filled {
  readonly entryOf: (element: DocumentElement) => Entry | undefined;
  readonly signers: readonly Signer[];
}

/** The document with its fields: each says whose it is and what belongs there, as long as nobody has filled it in. */
export function pdfOf(call: Call, printed: Printed, filled?: Filled): Promise<Buffer> {
  const { content, elements, type, is_default_signature_enabled, uploaded_file } = printed;
  const entryOf = (element: DocumentElement) => filled?.entryOf(element) ?? describe(call, element, type);
  // An uploaded file wins over the text, which is then left unread.
  if (uploaded_file) return fillIn(call, uploaded_file, elements ?? [], entryOf, type);
  return drawBeside({
    content: content ?? '',
    fields: new Map(elements?.map((element) => [element.token, writeField(entryOf(element))])),
    pictures: seenPictures(call, content ?? ''),
    signatures: is_default_signature_enabled ? signaturesBelow(filled?.signers ?? signersOf(call, type)) : '',
    mode: call.store.find(userTable, call.me.accountId)?.mode,
  });
}

/** The pages of an uploaded file, with the fields on them. */
async function fillIn(
  call: Call,
  file: FileRow,
  elements: readonly DocumentElement[],
  entryOf: (element: DocumentElement) => Entry,
  type?: GroupType,
): Promise<Buffer> {
  const content = await contentOf(call, file);
  if (!content) throw notFound('The file of this template is no longer there.');
  const labels: Partial<Record<string, string>> = autofillFieldsFor(type, call.store.find(userTable, call.me.accountId)?.mode);
  const stamps = elements.map((element): Stamp => {
    const place = { ...boxOf(element), page: element.page_number ?? 1 };
    if (element.type === DocumentElementType.Autofill) {
      // Null and undefined both show the label, with a colour, as nothing is known yet. An empty
      // string is a value: written stores one where it knows none, and the field then stays blank
      // instead of showing its label.
      const text = element.prefilled_value;
      return text == null
        ? { ...place, text: labels[element.field_key], isFree: true, color: '#dcf2dc' }
        : { ...place, text, isFree: true };
    }
    // Stamped as a tick rather than as the words that describe would give, so it is settled before
    // entryOf is asked.
    if (element.field_key === DocumentElementKey.Checkbox) return { ...place, isTicked: !!element.prefilled_value };
    const { picture, words, isOpen } = entryOf(element);
    // A picture takes the place of words, and the colour marks just words that are still open.
    return { ...place, ...(picture ? { picture } : { text: words, ...(isOpen && { color: OPEN }) }) };
  });
  return Buffer.from(await finishPdf(content, stamps));
}

/** What stands in a field. */
export interface Entry {
  readonly picture?: Buffer;
  readonly words?: string;
  /** Somebody still has to fill it in. */
  readonly isOpen?: boolean;
}

/**
 * The order matters: a checkbox comes first, then a fixed label or a prefilled value, then the
 * sender's stored picture, and what remains is open. An empty prefilled value counts as nothing
 * and falls through.
 */
function describe(call: Call, { field_key, assignee_type, prefilled_value }: DocumentElement, type?: GroupType): Entry {
  if (field_key === DocumentElementKey.Checkbox) return { words: prefilled_value ? '☑' : '☐' };
  const words = documentLabelI18n[field_key] ?? prefilled_value;
  if (words) return { words };
  const isSender = assignee_type === DocumentAssigneeType.Sender;
  // A receiver's field is not looked up here, so it stays open even when the account has a
  // signature.
  const drawn =
    isSender && SIGNED.includes(field_key) && picture(call, field_key === DocumentElementKey.Initials ? 'initials' : 'signature');
  if (drawn) return { picture: drawn };
  const title = documentElementI18n[field_key as DocumentElementKey] ?? field_key;
  return { words: `${isSender ? senderOf(call) : receiverOf(type)}: ${title}`, isOpen: true };
}

/**
 * A missing type gives Owner too.
 */
const receiverOf = (type?: GroupType): string => (type?.includes('tenant') ? 'Tenant' : 'Owner');

export function senderOf({ store, me }: Call): string {
  const { firstName, lastName, company, isCompany } = store.find(userTable, me.accountId)!;
  // A company flag with an empty company name falls back to the person. The trim removes the space
  // left over when one of the two names is empty.
  return (isCompany && company) || `${firstName} ${lastName}`.trim();
}

const OPEN = '#e4e7eb';

const mark = (words: string): string => `<span style="background-color: ${OPEN}">${escapeHtml(words)}</span>`;

function writeField({ picture: drawn, words = '', isOpen }: Entry): string {
  if (drawn) return writePicture(drawn);
  // Escaping comes first: the other way round, the line breaks put in here would be escaped too
  // and show as text.
  return isOpen ? mark(words) : escapeHtml(words).replaceAll('\n', '<br>');
}

const writePicture = (drawn: Buffer): string => `<img height="48" src="data:image/png;base64,${drawn.toString('base64')}">`;

function picture(call: Call, which: 'signature' | 'initials'): Buffer | undefined {
  const file = signatureFiles(call)?.[which];
  return file && readContent(call, file.content);
}

/** Somebody's name, and their signature once it is there. */
export type Signer = readonly [name: string, drawn: Buffer | undefined, day?: string];

const signersOf = (call: Call, type?: GroupType): readonly Signer[] => [
  [senderOf(call), picture(call, 'signature')],
  [receiverOf(type), undefined],
];

function signaturesBelow(signers: readonly Signer[]): string {
  const lines = signers.map(([name, drawn, day = '']) => {
    // A missing signature gives a marked placeholder and a missing day an empty cell, so each row
    // has three cells.
    const cells = [escapeHtml(name), drawn ? writePicture(drawn) : mark(documentElementI18n.signature), escapeHtml(day)];
    return `<tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr>`;
  });
  return `<h3>Signatures</h3><table><tbody>${lines.join('')}</tbody></table>`;
}
