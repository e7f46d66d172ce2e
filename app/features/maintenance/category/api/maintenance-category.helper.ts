import { MaintenanceConfig } from '../../api/maintenance-terms';
import type { MaintenanceCategoryItem as Category } from './maintenance-category';

const other = $localize`Other`;

type Id = number | null | undefined;

/** Reads a tree of categories that is given as a list. */
export class MaintenanceCategoryHelper {
  static isOther({ name }: Category): boolean {
    return name === other;
  }

  /** From the main category down to the one with this id. */
  static getParentCategoriesById(id: Id, categories: readonly Category[]): Category[] {
    const category = id && categories.find((each) => each.id === id);
    return category ? [...this.getParentCategoriesById(category.parent_id, categories), category] : [];
  }

  /** Of nothing: the main categories. */
  static getChildCategories(id: Id, categories: readonly Category[]): Category[] {
    return categories.filter(({ parent_id }) => parent_id === (id ?? null)).sort((one, next) => one.position - next.position);
  }

  static getFullName(chain: readonly Pick<Category, 'name'>[]): string {
    return chain.map(({ name }) => name).join(' / ');
  }

  /** The full name, or the deepest names of it that a request's title has room for. */
  static getTitle(chain: readonly Category[], maxLength = MaintenanceConfig.MAX_TITLE): string {
    const title = this.getFullName(chain);
    return title.length > maxLength && chain.length > 1 ? this.getTitle(chain.slice(1), maxLength) : title.slice(0, maxLength);
  }
}
