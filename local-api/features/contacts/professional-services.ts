import { ProfessionalGeneralProvider } from '@app/features/professional-categories/api/general-provider';
import {
  ProfessionalCategory,
  ProfessionalCleaning,
  ProfessionalHandymanRepair,
  ProfessionalHomeService,
  ProfessionalLandlordService,
  ProfessionalPlumbing,
} from '@app/features/professional-categories/api/professional-category';
import {
  isOtherSubcategory,
  professionalCategoryI18n,
  professionalSubcategoryI18n,
} from '@app/features/professional-categories/api/professional-category-labels';
import { numbersOf } from '../../core/fields';
import type { ProfessionalProfile } from '../on-boarding/professional-profile';

const { Cleaning, GeneralProviders, HandymanRepairs, HomeServices, LandlordServices, Plumbing, Other } = ProfessionalCategory;

/** The main category of each service. Who works in something else has no service of a list. */
const categories = new Map<number, ProfessionalCategory>([
  ...numbersOf(ProfessionalCleaning).map((id) => [id, Cleaning] as const),
  ...numbersOf(ProfessionalGeneralProvider).map((id) => [id, GeneralProviders] as const),
  ...numbersOf(ProfessionalHandymanRepair).map((id) => [id, HandymanRepairs] as const),
  ...numbersOf(ProfessionalHomeService).map((id) => [id, HomeServices] as const),
  ...numbersOf(ProfessionalLandlordService).map((id) => [id, LandlordServices] as const),
  ...numbersOf(ProfessionalPlumbing).map((id) => [id, Plumbing] as const),
  [Other, Other],
]);

/** What the category of a service pro can be. */
export const services = [...categories.keys()];

export const categoryOf = (service: number | undefined): ProfessionalCategory | undefined => categories.get(service ?? 0);

/** Contacts have one: the first that a business profile names, or else "Other" of its main category. */
export const serviceOf = ({ category, subcategories }: Pick<ProfessionalProfile, 'category' | 'subcategories'>): number =>
  subcategories?.find((id) => categories.has(id)) ?? services.find((id) => categoryOf(id) === category && isOtherSubcategory(id)) ?? Other;

/** "Plumbing / Drain cleaning" */
export const serviceName = (service: number | undefined): string =>
  [professionalCategoryI18n[categoryOf(service)!], professionalSubcategoryI18n[service ?? 0]].filter(Boolean).join(' / ');
