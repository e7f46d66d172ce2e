/*
 * Names the places of one agreement that would go out empty, as labels a user can read. Autofill
 * keys are gathered from the cards in the text and from the elements placed on it, then checked
 * against the known values; signatures are checked against the tenants who sign.
 */
import { type DocumentElement, DocumentElementType } from '@app/features/documents/template/api/document-element';
import { documentElementI18n } from '@app/features/documents/template/api/document-element-labels';
import type { AutofillFields } from '@app/features/documents/template/api/autofill-labels';
import { DocumentElementHelper } from '@app/features/documents/template/shared/elements/document-element.helper';
import type { DocumentPerson } from '@app/features/documents/template/shared/elements/document-option.service';

interface Paper {
  readonly content?: string;
  readonly elements?: readonly DocumentElement[] | null;
}

/**
 * What the paper is held against; one such set can serve several papers.
 */
interface Known {
  /** Of what is filled in by itself. */
  readonly values: Readonly<Partial<Record<string, string>>>;
  readonly labels: AutofillFields;
  readonly tenants: readonly DocumentPerson[];
  /** Who is asked to sign. */
  readonly signers: readonly number[];
}

/** What nobody fills in, as it is to be sent: values that aren't known, and signatures of tenants who aren't asked. */
export function blankPlaces({ content = '', elements }: Paper, { values, labels, tenants, signers }: Known): string[] {
  // Parsed into a document of its own, so the page that is shown isn't touched.
  const { body } = new DOMParser().parseFromString(content, 'text/html');
  const placed = elements ?? [];
  const keys = [
    ...Array.from(body.querySelectorAll('.h-card:not(.disabled)'), (field) => field.getAttribute('key')),
    ...placed.filter(({ type }) => type === DocumentElementType.Autofill).map(({ field_key }) => field_key),
  ];
  // An empty value counts as unknown. A key without a label is passed over, as there would be
  // nothing to call it.
  const unknown = keys.flatMap((key) => (key && !values[key] && (labels as Partial<Record<string, string>>)[key]) || []);
  const unsigned = placed.flatMap(({ assignee_id, field_key }) => {
    // Fields of the landlord, or of nobody yet, match no tenant and are left out.
    const tenant = tenants.find(({ id }) => id === assignee_id);
    const isBlank = tenant && DocumentElementHelper.isElementToSign(field_key) && !signers.includes(tenant.id);
    return isBlank ? `${documentElementI18n[field_key as keyof typeof documentElementI18n]} (${tenant.name})` : [];
  });
  // A value missing in three places is named once. Values come first, then signatures.
  return [...new Set([...unknown, ...unsigned])];
}
