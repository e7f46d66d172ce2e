import type { DocumentElementChange, DocumentElementType } from '../../api/document-element';

/** A field as the markup of a text names it. */
export interface DocumentField {
  readonly token: string;
  readonly name: string;
  readonly type: string;
  /** Those of a field that comes from the clipboard, as JSON. */
  readonly settings?: string | null;
  /** The field from which it was copied. */
  readonly copyOf?: string;
  /** What was typed into it. */
  readonly prefilled_value?: string | null;
}

/** As the editor tells it. */
export interface DocumentFieldChange {
  readonly type: DocumentElementChange;
  readonly elements: readonly DocumentField[];
}

/** What can be dragged from the aside into a text, or put there. */
export interface FieldSource {
  readonly type: DocumentElementType;
  readonly key: string;
}
