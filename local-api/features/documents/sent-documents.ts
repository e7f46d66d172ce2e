/*
 * Checks what a landlord sends, makes the copy of it, and takes in what a receiver adds. On
 * sending, written fixes the known values into text and elements, demandSignature finds out
 * whether the sender signs, and copySignature gives the document pictures of its own. When a
 * receiver answers, fillOwn starts from the elements already placed and takes just the values from
 * what was sent.
 */
import {
  DocumentAssigneeType,
  type DocumentElement,
  DocumentElementKey,
  DocumentElementType,
} from '@app/features/documents/template/api/document-element';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { fitText } from '@app/features/documents/template/api/field-text';
import { isOwn } from '@app/features/leases/api/agreement-fields';
import type { Call } from '../../core/call';
import { readContent } from '../../core/data';
import { invalid } from '../../core/errors';
import { anything, choice, list, maybe, optional, record, type Sent, text, whole, yesNo } from '../../core/fields';
import { demandOneself } from '../../core/personal';
import { fileSent } from '../files/row-files';
import type { FileRow } from '../files/stored-files';
import { fillBeside } from './printed-text';
import { keepPicture, signatureFiles } from './signatures';
import { textFields } from './template-fields';

const { content, elements } = textFields;

/** What landlords send to be read, or to be signed. */
export const documentFields = {
  id: optional(anything),
  name: text(100),
  source_type: choice(Object.values(DocumentSourceType)),
  document_id: maybe(whole(1, 1e9)),
  is_default_signature_enabled: maybe(yesNo),
  content,
  elements,
  uploaded_file: fileSent,
};

type SentDocument = Sent<typeof documentFields>;

/** The sender's own copy, with the values of that day. */
export async function written(sent: SentDocument, values: Readonly<Partial<Record<string, string>>>) {
  const { name, source_type, document_id = null } = sent;
  // Unknown autofills end differently in the two halves: the text shows a line to write on, while
  // an element gets an empty string, which printing takes as a value and leaves blank.
  return {
    name,
    source_type,
    document_id,
    is_default_signature_enabled: !!sent.is_default_signature_enabled,
    content: await fillBeside(sent.content ?? '', values as Record<string, string>),
    elements: (sent.elements ?? []).map((element) =>
      element.type === DocumentElementType.Autofill ? { ...element, prefilled_value: values[element.field_key] ?? '' } : element,
    ),
  };
}

/**
 * The id goes before the type: an element with assignee_id 7 is not the sender's, even if its type
 * says Sender.
 */
const isOfSender = ({ assignee_id, assignee_type }: DocumentElement): boolean =>
  (assignee_id ?? assignee_type) === DocumentAssigneeType.Sender;

export const isToSign = ({ field_key }: DocumentElement): boolean =>
  [DocumentElementKey.Signature, DocumentElementKey.Initials].includes(field_key as DocumentElementKey);

/** The sender signs by sending, where one of the documents has a place for it. */
export function demandSignature(call: Call, sent: readonly SentDocument[]): Record<'signature' | 'initials', FileRow> | undefined {
  const isSigned = sent.some(
    ({ is_default_signature_enabled, elements: placed }) =>
      is_default_signature_enabled || placed?.some((element) => isToSign(element) && isOfSender(element)),
  );
  // Documents without a place for the sender's signature end here, so they need no stored one.
  if (!isSigned) return undefined;
  demandOneself(call, 'signature');
  const own = signatureFiles(call);
  // It is undefined also when just one of the two pictures is there.
  if (!own) throw invalid({ signature: 'Please add your signature first.' });
  return own;
}

/** For a document, which keeps it whatever becomes of the sender's own one. */
export function copySignature(call: Call, accountId: number, drawn: Record<'signature' | 'initials', FileRow>) {
  // keepPicture puts .png on the name again, so it is cut first: MR.png becomes MR and then
  // MR.png, not MR.png.png.
  const copy = ({ name, content: drawing }: FileRow) =>
    keepPicture(call, accountId, name.replace(/\.png$/, ''), readContent(call, drawing)!);
  return { signature: copy(drawn.signature), initials: copy(drawn.initials) };
}

/** These come with the signature. */
const made: readonly string[] = [
  DocumentElementKey.Signature,
  DocumentElementKey.Initials,
  DocumentElementKey.DateSigned,
  DocumentElementKey.UserName,
  DocumentElementKey.UserEmail,
];

/** What a receiver has filled in. */
export const filledElements = list(record({ token: text(60), prefilled_value: maybe(text(500, 0)) }), 2000);

/** Of what was sent, the values of the receiver's own fields alone. Notes in `errors` those that are still empty. */
export function fillOwn(
  placed: readonly DocumentElement[],
  contactId: number,
  sent: Sent<{ elements: typeof filledElements }>['elements'],
  errors: Record<string, string>,
): DocumentElement[] {
  // A token sent twice counts with its last value. Tokens that match no fillable element have no
  // effect.
  const values = new Map(sent.map(({ token, prefilled_value }) => [token, prefilled_value ?? null]));
  return placed.map((element) => {
    const isFillable = element.type === DocumentElementType.Custom && !made.includes(element.field_key) && isOwn(element, contactId);
    if (!isFillable) return element;
    // A field left out of the answer becomes null, also when it had a value before.
    const prefilled_value = values.get(element.token) ?? null;
    if (element.field_key === DocumentElementKey.TextBox) {
      const { width, height } = element;
      // Spaces alone count as empty. Whether the text fits is checked just for a box that has both
      // measures.
      if (!prefilled_value?.trim()) errors[element.token] = 'Required field';
      else if (width && height && !fitText(prefilled_value, { width, height }).isWhole)
        errors[element.token] = 'This is too long for its box.';
    }
    // The value goes in even when an error was noted, so the caller has to look at errors before
    // using the result.
    return { ...element, prefilled_value };
  });
}
