/*
 * Turns the label tables into sorted options and looks up names by number. The lists build on each
 * other: subcategories are made per main category, and the full lists walk through the main ones
 * in their order. Nothing is kept between calls.
 */
import { Injectable } from '@angular/core';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { SelectOptionsHelper } from '@app/ui/forms/options/select-options.helper';
import { ProfessionalCategory } from './professional-category';
import {
  isOtherSubcategory,
  professionalCategoryI18n,
  professionalSubcategoryI18n,
  professionalSubcategoryI18nByCategory,
} from './professional-category-labels';

export interface SubcategoryOption extends SelectOption<number> {
  /** The main category. */
  parent: number;
}

const { Other } = ProfessionalCategory;
/**
 * Object keys are strings, hence Number. Number-like keys also come in ascending order, whatever
 * the order in the table, so the callers sort.
 */
const toOptions = (labels: Record<number, string>): SelectOption<number>[] =>
  Object.entries(labels).map(([key, value]) => ({ key: Number(key), value }));

/** What service pros work in, as options and names. */
@Injectable({ providedIn: 'root' })
export class ProfessionalCategoriesService {
  getMainCategoryOptions(): SelectOption<number>[] {
    // The second argument names what goes last instead of by its text.
    return SelectOptionsHelper.sort(toOptions(professionalCategoryI18n), Other);
  }

  getSubCategoryOptions(parent: number): SubcategoryOption[] {
    // The parent must be one of the main categories: for another number there is no table, and
    // Object.entries throws. Other has an empty table and gives an empty list.
    const options = toOptions(professionalSubcategoryI18nByCategory[parent as ProfessionalCategory]);
    const others = options.map(({ key }) => key).filter(isOtherSubcategory);
    return SelectOptionsHelper.sort(options, others).map((option) => ({ ...option, parent }));
  }

  getAllSubcategoriesOptions(): SubcategoryOption[] {
    return this.getMainCategoryOptions().flatMap(({ key }) => this.getSubCategoryOptions(key));
  }

  /** Both levels in one list, under the names of the main categories. */
  getAllCategoryOptions(joiner = '->'): (SelectOption<number> & { group: string; html: string })[] {
    return this.getMainCategoryOptions().flatMap(({ key, value: group }) => {
      // Other has no subcategories and would drop out of the list, so it stands for itself under
      // key 37.
      if (key === Other) return { key, value: group, group, html: group };
      return this.getSubCategoryOptions(key).map((sub) => ({
        key: sub.key,
        value: `${group} ${joiner} ${sub.value}`,
        group,
        html: sub.value,
      }));
    });
  }

  /**
   * Takes '154' as well as 154 and gives 150. A number that is no subcategory, 37 among them,
   * gives undefined.
   */
  getMainCategoryBySubcategory(id: number | string): number | undefined {
    return this.getAllSubcategoriesOptions().find(({ key }) => key === Number(id))?.parent;
  }

  getSubcategoryName(id: number | string, withMain = false, joiner = '->'): string | undefined {
    // 37 is a main category and missing from the subcategory names, so it is answered first,
    // without a prefix.
    if (Number(id) === Other) return professionalCategoryI18n[Other];
    const name = professionalSubcategoryI18n[Number(id)];
    // The search runs only when a prefix is wanted and the name is known: 101 gives 'Cleaning ->
    // Carpet Cleaning'. An unknown number gives undefined.
    const main = withMain && name && this.getMainCategoryBySubcategory(id);
    return main ? `${professionalCategoryI18n[main as ProfessionalCategory]} ${joiner} ${name}` : name;
  }
}
