/*
 * Holds the table of field kinds from which both the choice of fields and their drawing take
 * titles, icons and limits. `kind` fills in what the entries have in common, and `kindsFor`
 * narrows the table to one sort of document and user, adding the key to each entry. The table is a
 * full record over the keys, so a new key doesn't compile until it has an entry here.
 */
import { DocumentElementKey, DocumentElementType } from '../../api/document-element';
import { documentElementI18n } from '../../api/document-element-labels';

export interface DocumentElementKind {
  readonly title: string;
  readonly icon: string;
  readonly description: string;
  readonly type: DocumentElementType;
  /** Staff alone place it. */
  readonly isSystem?: boolean;
  /** Has its place on a page, not between words. */
  readonly onlyPdf?: boolean;
  /**
   * In characters. `writeTextBox` relies on it when an element has no limit, so the kind it draws
   * must have one.
   */
  readonly defaultLengthLimit?: number;
}

export enum TextBoxLimit {
  Small = 20,
  Medium = 50,
  Large = 100,
  Huge = 500,
}

/**
 * `more` is spread last and can therefore override any of the defaults, the title and type
 * included.
 */
const kind = (key: DocumentElementKey, icon: string, description: string, more?: Partial<DocumentElementKind>): DocumentElementKind => ({
  title: documentElementI18n[key],
  icon,
  description,
  type: DocumentElementType.Custom,
  ...more,
});

/**
 * A written text offers neither kinds for pages nor those of staff, whoever asks: six of the nine.
 * Otherwise staff get all nine, and everybody else the seven that aren't marked as system.
 */
export class DocumentElementConfig {
  static readonly textBoxLimit = TextBoxLimit;

  /** What people fill in, in the order in which authors see it. */
  static readonly tabs: Readonly<Record<DocumentElementKey, DocumentElementKind>> = {
    [DocumentElementKey.Signature]: kind(DocumentElementKey.Signature, 'ri-quill-pen-line', $localize`A place to sign`),
    [DocumentElementKey.Initials]: kind(DocumentElementKey.Initials, 'ri-font-size-2', $localize`Confirms a single clause`),
    [DocumentElementKey.DateSigned]: kind(DocumentElementKey.DateSigned, 'ri-calendar-check-line', $localize`The day of the signature`),
    [DocumentElementKey.TextBox]: kind(DocumentElementKey.TextBox, 'ri-input-field', $localize`An answer in words`, {
      defaultLengthLimit: TextBoxLimit.Small,
    }),
    [DocumentElementKey.Checkbox]: kind(DocumentElementKey.Checkbox, 'ri-checkbox-line', $localize`Ticked, or left open`, {
      onlyPdf: true,
    }),
    [DocumentElementKey.UserName]: kind(DocumentElementKey.UserName, 'ri-user-line', $localize`Of the person who signs`),
    [DocumentElementKey.UserEmail]: kind(DocumentElementKey.UserEmail, 'ri-mail-line', $localize`Of the person who signs`),
    [DocumentElementKey.UserLabel]: kind(DocumentElementKey.UserLabel, 'ri-user-line', $localize`Stands before a name`, { isSystem: true }),
    [DocumentElementKey.DateLabel]: kind(DocumentElementKey.DateLabel, 'ri-calendar-line', $localize`Stands before a day`, {
      isSystem: true,
    }),
  };

  /** What a written text, or a PDF, can hold. */
  static readonly kindsFor = (isTextEditor: boolean, isStaff: boolean) =>
    Object.entries(DocumentElementConfig.tabs)
      .filter(([, { onlyPdf, isSystem }]) => (isTextEditor ? !onlyPdf && !isSystem : isStaff || !isSystem))
      .map(([key, kind]) => ({ key: key as DocumentElementKey, ...kind }));
}
