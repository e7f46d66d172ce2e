/*
 * Names the categories and steps of the service pro's wizard, trims the profession data before it
 * is saved, and holds the picture and text for each profession card. The wizard compares steps by
 * their place in the enum here.
 */
import type { ProfessionalProfile } from '@app/features/business-profile/api/professional-profile';
import { ProfessionalCategory } from '@app/features/professional-categories/api/professional-category';
import { isOtherSubcategory } from '@app/features/professional-categories/api/professional-category-labels';

export enum ProfessionalOnBoardingCategory {
  Profession = 'profession',
  Connect = 'connect',
  BusinessProfile = 'business_profile',
}

/**
 * The order matters: the wizard lists these values and takes each one before the saved step as
 * done. A new step belongs where it appears in the wizard, and the strings must match the saved
 * progress.
 */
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

/** Own words only count where there are no others. */
export function getProfessionStepData({ category, subcategories, other_text }: ProfessionalProfile): ProfessionalProfile {
  // The subcategories key is left out altogether here, not sent as null.
  if (category === ProfessionalCategory.Other) return { category, other_text };
  // Text left over from an "other" service that is no longer chosen is sent as null. Missing
  // subcategories also give null.
  return { category, subcategories, other_text: subcategories?.some(isOtherSubcategory) ? other_text : null };
}

interface ProfessionCard {
  /** Of its pictures. */
  image: string;
  description: string;
}

const { Cleaning, GeneralProviders, HandymanRepairs, HomeServices, LandlordServices, Other, Plumbing } = ProfessionalCategory;

/**
 * The Record type demands a card for every category, so a new one without a card does not compile.
 * The wizard looks cards up by key; their order here has no effect on the page.
 */
export const PROFESSION_CARDS: Record<ProfessionalCategory, ProfessionCard> = {
  [Cleaning]: { image: 'cleaning', description: $localize`Homes, carpets, windows` },
  [GeneralProviders]: { image: 'general-providers', description: $localize`Utilities, insurance, supplies` },
  [HandymanRepairs]: { image: 'handyman-repairs', description: $localize`Painting, roofs, floors` },
  [HomeServices]: { image: 'home-services', description: $localize`Electricity, heating, gardens` },
  [LandlordServices]: { image: 'landlord-services', description: $localize`Leasing, management, law` },
  [Plumbing]: { image: 'plumbing', description: $localize`Leaks, pools, sewers` },
  [Other]: { image: 'other', description: $localize`In your own words` },
};
