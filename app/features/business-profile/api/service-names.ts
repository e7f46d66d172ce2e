import {
  professionalCategoryI18n,
  professionalSubcategoryI18n,
  isOtherSubcategory,
} from '@app/features/professional-categories/api/professional-category-labels';
import { ProfessionalCategory } from '@app/features/professional-categories/api/professional-category';
import type { ProfessionalProfile } from './professional-profile';

type Services = Pick<ProfessionalProfile, 'category' | 'other_text'> & { subcategories?: readonly number[] | null };

/** The same for client and host. Where our lists have no name for something, the pro's own words stand for it. */
export function serviceNames({ category, other_text, subcategories }: Services): string[] {
  if (!category) return [];
  const other = other_text || professionalCategoryI18n[ProfessionalCategory.Other];
  if (category === ProfessionalCategory.Other) return [other];
  const names = (subcategories ?? []).flatMap((id) => (isOtherSubcategory(id) ? other : (professionalSubcategoryI18n[id] ?? [])));
  return names.length ? names : [professionalCategoryI18n[category]];
}
