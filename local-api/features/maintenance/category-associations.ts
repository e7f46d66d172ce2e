import { matchedCategories } from '@app/features/equipment/api/equipment-category-matcher';
import { SystemCategoryType } from '@app/features/maintenance/category/api/system-category-type';
import { unanswered } from '../../core/errors';
import { routes } from '../../core/feature';
import type { Rows } from '../../core/store';
import { equipment } from '../equipment/equipment';
import { chainOf } from './categories';

/** Whether one of them is the other, or lies below it. */
const areRelated = (store: Rows, one: number, other: number): boolean =>
  chainOf(store, one).some(({ id }) => id === other) || chainOf(store, other).some(({ id }) => id === one);

export const associationRoutes = routes((api) => {
  api.get('/landlord/workorders/category_associations', { section: 'workorders' }, (call) => {
    const { category_id, type, property_id } = call.query;
    if (type !== SystemCategoryType.Equipment) throw unanswered(`what "${String(type)}" has to do with requests`);
    const kinds = new Set(call.rows(equipment, property_id ? { property_id } : {}).map((piece) => piece.category_id));
    const list = [...kinds].filter((kind) => areRelated(call.store, matchedCategories[kind] ?? 0, Number(category_id)));
    return { list: list.map((id) => ({ id })) };
  });
});
