/*
 * Gives components the names of categories by id, reading the shared label tables and keeping no
 * state; the full name is put together from the other methods.
 */
import { Injectable } from '@angular/core';
import { type EquipmentMainCategory, mainCategoryOf } from './equipment-categories';
import { equipmentMainCategoryI18n, equipmentSubCategoryI18n } from './equipment-category-labels';

/** Names what a piece of equipment is. */
@Injectable({ providedIn: 'root' })
export class EquipmentCategoryService {
  /** Nothing for a main category. */
  getMainCategoryID(categoryId: number): EquipmentMainCategory | null {
    return mainCategoryOf(categoryId);
  }

  getMainCategoryName(mainCategoryId: number): string | undefined {
    return equipmentMainCategoryI18n[mainCategoryId as EquipmentMainCategory];
  }

  getSubCategoryName(mainCategoryId: number, subCategoryId: number): string | null {
    // An unknown main category and a sub-category that is not below it both end in null.
    return equipmentSubCategoryI18n[mainCategoryId as EquipmentMainCategory]?.[subCategoryId] ?? null;
  }

  /** "Appliance / Boiler" */
  getFullCategoryName(categoryId: number): string | undefined {
    const main = this.getMainCategoryID(categoryId);
    // 10 gives "Appliance / Boiler", 6 has nothing above it and gives "Other".
    return main ? `${this.getMainCategoryName(main)} / ${this.getSubCategoryName(main, categoryId)}` : this.getMainCategoryName(categoryId);
  }
}
