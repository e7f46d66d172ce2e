import { ProfessionalCategory } from '@app/features/professional-categories/api/professional-category';
import { isOtherSubcategory } from '@app/features/professional-categories/api/professional-category-labels';

export enum ProfessionalOnBoardingCategory {
  Profession = 'profession',
  Connect = 'connect',
  BusinessProfile = 'business_profile',
}

export enum ProfessionalOnBoardingStep {
  ProfessionProfile = 'profession_profile',
  ProfessionProfileServices = 'profession_profile_services',
  ProfessionOtherProfile = 'profession_other_profile',
  ConnectLL = 'connect_ll',
  BusinessProfileCreate = 'business_profile_create',
  BusinessProfileName = 'business_profile_name',
  BusinessProfileContact = 'business_profile_contact',
  BusinessProfileAddress = 'business_profile_address',
  BusinessProfileSubdomain = 'business_profile_subdomain',
}

/** What a service pro offers, and tells customers. */
export interface ProfessionalProfile {
  category?: ProfessionalCategory | null;
  subcategories?: number[] | null;
  /** The pro's own words for what has no name here. */
  other_text?: string | null;
  firstName?: string;
  lastName?: string;
  company?: string | null;
  phone?: string | null;
  email?: string | null;
  address?: string | null;
  city?: string | null;
  state?: string | null;
  zip?: string | null;
  country?: string | null;
  show_short_address?: boolean;
  subdomain?: string | null;
}

/** Own words only count where there are no others. */
export function getProfessionStepData({ category, subcategories, other_text }: ProfessionalProfile): ProfessionalProfile {
  if (category === ProfessionalCategory.Other) return { category, other_text };
  return { category, subcategories, other_text: subcategories?.some(isOtherSubcategory) ? other_text : null };
}

interface ProfessionCard {
  /** Of its pictures. */
  image: string;
  description: string;
}

const { Cleaning, GeneralProviders, HandymanRepairs, HomeServices, LandlordServices, Other, Plumbing } = ProfessionalCategory;

export const PROFESSION_CARDS: Record<ProfessionalCategory, ProfessionCard> = {
  [Cleaning]: { image: 'cleaning', description: $localize`Homes, carpets, windows` },
  [GeneralProviders]: { image: 'general-providers', description: $localize`Utilities, insurance, supplies` },
  [HandymanRepairs]: { image: 'handyman-repairs', description: $localize`Painting, roofs, floors` },
  [HomeServices]: { image: 'home-services', description: $localize`Electricity, heating, gardens` },
  [LandlordServices]: { image: 'landlord-services', description: $localize`Leasing, management, law` },
  [Plumbing]: { image: 'plumbing', description: $localize`Leaks, pools, sewers` },
  [Other]: { image: 'other', description: $localize`In your own words` },
};
