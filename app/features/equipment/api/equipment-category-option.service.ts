/*
 * Turns the label tables into options for the selects. The sub-category lists are built and sorted
 * once, when the service is created, and then handed out by main category; the main categories are
 * mapped anew on each call.
 */
import { Injectable } from '@angular/core';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { SelectOptionsHelper } from '@app/ui/forms/options/select-options.helper';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import {
  EquipmentApplianceCategory,
  EquipmentExteriorCategory,
  EquipmentHouseholdCategory,
  type EquipmentMainCategory,
  EquipmentPoolCategory,
  EquipmentYardCategory,
} from './equipment-categories';
import { equipmentMainCategoryI18n, equipmentSubCategoryI18n } from './equipment-category-labels';

/**
 * Ids 32, 43, 56, 61 and 66. One list serves all main categories, as each of them holds at most
 * one of these.
 */
const others = [
  EquipmentApplianceCategory.Other,
  EquipmentExteriorCategory.Other,
  EquipmentHouseholdCategory.Other,
  EquipmentPoolCategory.Other,
  EquipmentYardCategory.Other,
];

/** The categories of equipment as choices. */
@Injectable({ providedIn: 'root' })
export class EquipmentCategoryOptionService {
  /** By main category, "Other" last. */
  readonly categories = new Map<number, SelectOption<number>[]>(
    Object.entries(equipmentSubCategoryI18n).map(([main, labels]) => [
      Number(main),
      SelectOptionsHelper.sort<SelectOption<number>>(transMapper<number>(labels), others),
    ]),
  );

  getMainCategories(): SelectOption<EquipmentMainCategory>[] {
    return transMapper(equipmentMainCategoryI18n);
  }

  /**
   * Null and undefined become 0, which is no main category, so the result is undefined, as for an
   * unknown id.
   */
  getSubCategories(mainCategoryId: number | null | undefined): readonly SelectOption<number>[] | undefined {
    return this.categories.get(mainCategoryId ?? 0);
  }
}
