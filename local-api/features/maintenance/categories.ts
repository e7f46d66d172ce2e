/*
 * Serves the tree of maintenance categories, once as a whole document and once as a short list for
 * filters, both sorted by position. Pictures are not kept in the row but looked up among the
 * stored files on reading. The associations of categories build on chainOf to learn what lies
 * above a category.
 */
import {
  MaintenanceCategory,
  type MaintenanceCategoryRecord,
  MaintenanceMainCategory,
} from '@app/features/maintenance/category/api/maintenance-category';
import type { StoredFile } from '@app/core/model/stored-file';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { wholeListDocument } from '../../core/document';
import { type RowOf, resource, routes } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { closedFiles } from '../files/file-owner.part';
import { rowFiles } from '../files/row-files';
import { recordOf } from '../files/stored-files';

export type CategoryRow = Omit<RowOf<MaintenanceCategoryRecord>, 'picture'>;

const TYPE = 'maintenance_request_category';
export const categoryFiles = rowFiles(TYPE);

export function pictureOf(call: Call, { id }: Row): Frozen<StoredFile> | null {
  const [file] = categoryFiles.find(call, id, 'picture');
  return file ? recordOf(call, file) : null;
}

export const categories = resource<CategoryRow, MaintenanceCategoryRecord>({
  type: TYPE,
  visible: () => true,
  attributes: { picture: (category, call) => pictureOf(call, category)?.file_url ?? null },
});

/** They are no files of the landlords. */
export const filesOfCategories = closedFiles(categories, () => true);

/** From the main category down to this one. */
export function chainOf(store: Rows, id: number | null | undefined): readonly CategoryRow[] {
  // The recursion ends at a main category, whose parent_id null finds nothing and gives []. For C
  // below B below A the result is [A, B, C], so the last entry is the one asked for. An unknown id
  // gives [] too. The parents must not form a loop, or this would not end.
  const category = store.find(categories, id);
  return category ? [...chainOf(store, category.parent_id), category] : [];
}

/** As people choose from them: each level in its own order. */
const inOrder = (store: Rows): readonly CategoryRow[] => [...store.all(categories)].sort((one, other) => one.position - other.position);

export const categoryRoutes = routes((api) => {
  api.get('/workorders/categories', (call) => wholeListDocument(call, categories, inOrder(call.store)));
  api.get('/workorders/categories/forFilter', (call) => {
    const levels = Number(call.query['levels'] ?? MaintenanceCategory.Fourth);
    // A value of levels that is no number becomes NaN, and no level is <= NaN, so the list is then
    // empty. "Other" is dropped by its id and not by its name, so an "Other" further down stays if
    // its level is asked for.
    const offered = inOrder(call.store).filter(({ id, level }) => level <= levels && id !== MaintenanceMainCategory.Other);
    return { list: offered.map(({ id, name, parent_id }) => ({ id, name, parent_id })) };
  });
});
