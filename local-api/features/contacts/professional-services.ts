import { ProfessionalGeneralProvider } from '@app/features/professional-categories/api/general-provider';
import {
  ProfessionalCategory,
  ProfessionalCleaning,
  ProfessionalHandymanRepair,
  ProfessionalHomeService,
  ProfessionalLandlordService,
  ProfessionalPlumbing,
} from '@app/features/professional-categories/api/professional-category';

const { Cleaning, GeneralProviders, HandymanRepairs, HomeServices, LandlordServices, Plumbing, Other } = ProfessionalCategory;

const numbers = (terms: object): number[] => Object.values(terms).filter((value) => typeof value === 'number');

/** The main category of each service. Who works in something else has no service of a list. */
const categories = new Map<number, ProfessionalCategory>([
  ...numbers(ProfessionalCleaning).map((id) => [id, Cleaning] as const),
  ...numbers(ProfessionalGeneralProvider).map((id) => [id, GeneralProviders] as const),
  ...numbers(ProfessionalHandymanRepair).map((id) => [id, HandymanRepairs] as const),
  ...numbers(ProfessionalHomeService).map((id) => [id, HomeServices] as const),
  ...numbers(ProfessionalLandlordService).map((id) => [id, LandlordServices] as const),
  ...numbers(ProfessionalPlumbing).map((id) => [id, Plumbing] as const),
  [Other, Other],
]);

/** What the category of a service pro can be. */
export const services = [...categories.keys()];

export const categoryOf = (service: number | undefined): ProfessionalCategory | undefined => categories.get(service ?? 0);
