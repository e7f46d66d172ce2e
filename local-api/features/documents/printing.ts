import { DocumentAssigneeType, type DocumentElement, DocumentElementKey } from '@app/features/documents/template/api/document-element';
import { documentElementI18n } from '@app/features/documents/template/api/document-element-labels';
import { type GroupType } from '@app/features/documents/template/api/document-template';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { readContent } from '../../core/data';
import { userTable } from '../../core/user';
import { seenPictures } from '../files/text-pictures';
import { drawBeside } from './printed-text';
import { signatureFiles } from './signatures';

interface Printed {
  readonly type?: GroupType;
  readonly content?: string | null;
  readonly elements?: readonly DocumentElement[] | null;
  readonly is_default_signature_enabled?: boolean | null;
}

const SIGNED: readonly string[] = [DocumentElementKey.Signature, DocumentElementKey.Initials];

/** The text with its fields: each says whose it is and what belongs there, as long as nobody has filled it in. */
export function pdfOf(call: Call, { content, elements, type, is_default_signature_enabled }: Printed): Promise<Buffer> {
  return drawBeside({
    content: content ?? '',
    fields: new Map(elements?.map((element) => [element.token, tellField(call, element, type)])),
    pictures: seenPictures(call, content ?? ''),
    signatures: is_default_signature_enabled ? signaturesBelow(call, type) : '',
    mode: call.store.find(userTable, call.me.accountId)?.mode,
  });
}

const receiverOf = (type?: GroupType): string => (type?.includes('tenant') ? 'Tenant' : 'Owner');

function senderOf({ store, me }: Call): string {
  const { firstName, lastName, company, isCompany } = store.find(userTable, me.accountId)!;
  return (isCompany && company) || `${firstName} ${lastName}`.trim();
}

const mark = (words: string): string => `<span style="background-color: #e4e7eb">${escapeHtml(words)}</span>`;

function tellField(call: Call, { field_key, assignee_type, prefilled_value }: DocumentElement, type?: GroupType): string {
  const isSender = assignee_type === DocumentAssigneeType.Sender;
  if (prefilled_value) return escapeHtml(prefilled_value).replaceAll('\n', '<br>');
  const drawn =
    isSender && SIGNED.includes(field_key) && picture(call, field_key === DocumentElementKey.Initials ? 'initials' : 'signature');
  const title = documentElementI18n[field_key as DocumentElementKey] ?? field_key;
  return drawn || mark(`${isSender ? senderOf(call) : receiverOf(type)}: ${title}`);
}

function picture(call: Call, which: 'signature' | 'initials'): string | undefined {
  const file = signatureFiles(call)?.[which];
  const content = file && readContent(call, file.content);
  return content && `<img height="48" src="data:image/png;base64,${content.toString('base64')}">`;
}

function signaturesBelow(call: Call, type?: GroupType): string {
  const people = [
    [senderOf(call), picture(call, 'signature')],
    [receiverOf(type), undefined],
  ] as const;
  const lines = people.map(
    ([name, drawn]) => `<tr><td>${escapeHtml(name)}</td><td>${drawn ?? mark(documentElementI18n.signature)}</td></tr>`,
  );
  return `<h3>Signatures</h3><table><tbody>${lines.join('')}</tbody></table>`;
}
