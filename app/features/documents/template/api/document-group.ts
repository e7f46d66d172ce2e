import type { DocumentGroupKind, DocumentGroupSource, GroupType } from './document-template';

/** One form of the library, with a template for each place where it reads differently. */
export interface DocumentGroupRecord {
  type: 'document_group';
  section: 'templates';
  attributes: {
    name: string;
    type: GroupType;
    section: DocumentGroupKind;
    source_type: DocumentGroupSource;
    documents_count: number;
    updated_at: string;
  };
  filters: { section: DocumentGroupKind };
  written: { name: string; type: GroupType; section?: DocumentGroupKind };
}
