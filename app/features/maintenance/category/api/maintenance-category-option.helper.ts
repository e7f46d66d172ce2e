import type { SelectOption } from '@app/ui/forms/options/select-option';
import { everydayWords } from './everyday-words';
import type { MaintenanceCategoryItem } from './maintenance-category';
import { MaintenanceCategoryHelper } from './maintenance-category.helper';

/** Categories as choices. */
export class MaintenanceCategoryOptionHelper {
  /** Of one level. */
  static getOptions(categories: readonly MaintenanceCategoryItem[]): SelectOption<number>[] {
    return categories.map(({ id, name }) => ({ key: id, value: name }));
  }

  /** Of the whole tree. Each stands below its parent, and can be found by the names of all above it, and by everyday words. */
  static getSearchOptions(categories: readonly MaintenanceCategoryItem[]): SelectOption<number>[] {
    return categories.map(({ id, name, parent_id }) => {
      const above = MaintenanceCategoryHelper.getParentCategoriesById(parent_id, categories);
      const words = [...above.map((category) => category.name), name].map((each) => everydayWords[each] ?? '').join(' ');
      const parent = above.pop();
      return { key: id, value: parent ? `${parent.name} -> ${name}` : name, note: MaintenanceCategoryHelper.getFullName(above), words };
    });
  }
}
