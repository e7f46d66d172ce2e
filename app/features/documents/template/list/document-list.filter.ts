/*
 * Builds the filter of the list of templates, which offers the types that documentTypesFor()
 * returns.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { documentTypesFor, groupTypeI18n } from '../api/document-labels';
import type { DocumentTemplate, GroupType } from '../api/document-template';

interface DocumentListRecord {
  type: 'document';
  attributes: DocumentTemplate;
  filters: { type: GroupType };
}

/**
 * The key of an option is the type itself, and its label the translated name from groupTypeI18n.
 */
export const documentListFilterFor = (isPM: boolean) =>
  new ListFilter<DocumentListRecord>(
    { type: { label: $localize`Type`, options: documentTypesFor(isPM).map((key) => ({ key, value: groupTypeI18n[key] })) } },
    { searchKey: '' },
  );

/** All that the address can hold. */
export const documentListFilter = documentListFilterFor(true);
