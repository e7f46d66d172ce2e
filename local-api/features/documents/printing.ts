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

interface Printed {
  readonly type?: GroupType;
  readonly content?: string | null;
  readonly elements?: readonly DocumentElement[] | null;
  readonly is_default_signature_enabled?: boolean | null;
  readonly uploaded_file?: FileRow | null;
}

const SIGNED: readonly string[] = [DocumentElementKey.Signature, DocumentElementKey.Initials];

/** The document with its fields: each says whose it is and what belongs there, as long as nobody has filled it in. */
export function pdfOf(call: Call, { content, elements, type, is_default_signature_enabled, uploaded_file }: Printed): Promise<Buffer> {
  if (uploaded_file) return fillIn(call, uploaded_file, elements ?? [], type);
  return drawBeside({
    content: content ?? '',
    fields: new Map(elements?.map((element) => [element.token, writeField(describe(call, element, type))])),
    pictures: seenPictures(call, content ?? ''),
    signatures: is_default_signature_enabled ? signaturesBelow(call, type) : '',
    mode: call.store.find(userTable, call.me.accountId)?.mode,
  });
}

/** The pages of an uploaded file, with the fields on them. */
async function fillIn(call: Call, file: FileRow, elements: readonly DocumentElement[], type?: GroupType): Promise<Buffer> {
  const content = await contentOf(call, file);
  if (!content) throw notFound('The file of this template is no longer there.');
  const labels: Partial<Record<string, string>> = autofillFieldsFor(type, call.store.find(userTable, call.me.accountId)?.mode);
  const stamps = elements.map((element): Stamp => {
    const place = { ...boxOf(element), page: element.page_number ?? 1 };
    if (element.type === DocumentElementType.Autofill) return { ...place, text: labels[element.field_key], isFree: true, color: '#dcf2dc' };
    if (element.field_key === DocumentElementKey.Checkbox) return { ...place, isTicked: !!element.prefilled_value };
    const { picture, words, isOpen } = describe(call, element, type);
    return { ...place, ...(picture ? { picture } : { text: words, ...(isOpen && { color: OPEN }) }) };
  });
  return Buffer.from(await finishPdf(content, stamps));
}

/** What stands in a field. */
interface Entry {
  readonly picture?: Buffer;
  readonly words?: string;
  /** Somebody still has to fill it in. */
  readonly isOpen?: boolean;
}

function describe(call: Call, { field_key, assignee_type, prefilled_value }: DocumentElement, type?: GroupType): Entry {
  if (field_key === DocumentElementKey.Checkbox) return { words: prefilled_value ? '☑' : '☐' };
  const words = documentLabelI18n[field_key] ?? prefilled_value;
  if (words) return { words };
  const isSender = assignee_type === DocumentAssigneeType.Sender;
  const drawn =
    isSender && SIGNED.includes(field_key) && picture(call, field_key === DocumentElementKey.Initials ? 'initials' : 'signature');
  if (drawn) return { picture: drawn };
  const title = documentElementI18n[field_key as DocumentElementKey] ?? field_key;
  return { words: `${isSender ? senderOf(call) : receiverOf(type)}: ${title}`, isOpen: true };
}

const receiverOf = (type?: GroupType): string => (type?.includes('tenant') ? 'Tenant' : 'Owner');

function senderOf({ store, me }: Call): string {
  const { firstName, lastName, company, isCompany } = store.find(userTable, me.accountId)!;
  return (isCompany && company) || `${firstName} ${lastName}`.trim();
}

const OPEN = '#e4e7eb';

const mark = (words: string): string => `<span style="background-color: ${OPEN}">${escapeHtml(words)}</span>`;

function writeField({ picture: drawn, words = '', isOpen }: Entry): string {
  if (drawn) return writePicture(drawn);
  return isOpen ? mark(words) : escapeHtml(words).replaceAll('\n', '<br>');
}

const writePicture = (drawn: Buffer): string => `<img height="48" src="data:image/png;base64,${drawn.toString('base64')}">`;

function picture(call: Call, which: 'signature' | 'initials'): Buffer | undefined {
  const file = signatureFiles(call)?.[which];
  return file && readContent(call, file.content);
}

function signaturesBelow(call: Call, type?: GroupType): string {
  const people = [
    [senderOf(call), picture(call, 'signature')],
    [receiverOf(type), undefined],
  ] as const;
  const lines = people.map(
    ([name, drawn]) => `<tr><td>${escapeHtml(name)}</td><td>${drawn ? writePicture(drawn) : mark(documentElementI18n.signature)}</td></tr>`,
  );
  return `<h3>Signatures</h3><table><tbody>${lines.join('')}</tbody></table>`;
}
