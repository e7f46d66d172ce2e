import { DocumentAssigneeType, type DocumentElement, DocumentElementKey } from '@app/features/documents/template/api/document-element';

interface Filled {
  readonly elements: readonly DocumentElement[];
}

const signed: readonly string[] = [DocumentElementKey.Signature, DocumentElementKey.Initials];

export const isOwn = ({ assignee_id, assignee_type }: DocumentElement, contactId: number): boolean =>
  assignee_id ? Number(assignee_id) === contactId : assignee_type === DocumentAssigneeType.Receiver;

/** What the contact still has to fill in, or to sign. */
export const missingFields = ({ elements }: Filled, contactId: number, hasSigned: boolean): DocumentElement[] =>
  elements.filter((element) => {
    if (!isOwn(element, contactId)) return false;
    if (signed.includes(element.field_key)) return !hasSigned;
    return element.field_key === DocumentElementKey.TextBox && !element.prefilled_value?.trim();
  });

/** They sign in the documents themselves, and need no step for it. */
export const isSigningFromUser = (agreements: readonly Filled[], contactId: number): boolean =>
  agreements.every(({ elements }) =>
    elements.some((element) => element.field_key === DocumentElementKey.Signature && isOwn(element, contactId)),
  );
