import {
  MaintenanceCategory,
  type MaintenanceCategoryRecord,
  MaintenanceMainCategory,
} from '@app/features/maintenance/category/api/maintenance-category';
import { wholeListDocument } from '../../core/document';
import { type RowOf, resource, routes } from '../../core/feature';
import type { Rows } from '../../core/store';

export type CategoryRow = RowOf<MaintenanceCategoryRecord>;

export const categories = resource<CategoryRow, MaintenanceCategoryRecord>({
  type: 'maintenance_request_category',
  visible: () => true,
});

/** From the main category down to this one. */
export function chainOf(store: Rows, id: number | null | undefined): readonly CategoryRow[] {
  const category = store.find(categories, id);
  return category ? [...chainOf(store, category.parent_id), category] : [];
}

/** As people choose from them: each level in its own order. */
const inOrder = (store: Rows): readonly CategoryRow[] => [...store.all(categories)].sort((one, other) => one.position - other.position);

export const categoryRoutes = routes((api) => {
  api.get('/workorders/categories', (call) => wholeListDocument(call, categories, inOrder(call.store)));
  api.get('/workorders/categories/forFilter', (call) => {
    const levels = Number(call.query['levels'] ?? MaintenanceCategory.Fourth);
    const offered = inOrder(call.store).filter(({ id, level }) => level <= levels && id !== MaintenanceMainCategory.Other);
    return { list: offered.map(({ id, name, parent_id }) => ({ id, name, parent_id })) };
  });
});
