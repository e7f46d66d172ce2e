/** As the addresses of their pages end. The blog has a list of its own. */
export enum SubscriberType {
  EBook = 'ebook',
  NewLandlordEBook = 'new_landlord_ebook',
  Digest = 'digest',
  /**
   * Shorter than the member's name: the page is /subscribers/maintenance.
   */
  MaintenanceGuide = 'maintenance',
  PetFriendly = 'pet_friendly',
  BuildingStrongTeam = 'building_strong_team',
  PropertyManagerEBook = 'property_manager_e_book',
}

/**
 * Kept out of the enum because its subscribers come from an endpoint of their own, which is asked
 * without a type.
 */
export const BLOG = 'blog';
/**
 * typeof BLOG is the literal 'blog' and not string, so the union stays closed and the texts below
 * must cover each list.
 */
export type SubscriberList = SubscriberType | typeof BLOG;

export interface Subscriber {
  id: number;
  name: string;
  email: string;
  company: string | null;
  job_title: string | null;
  created_at: string;
}

interface ListTexts {
  title: string;
  /** Within a sentence. */
  some: string;
}

/** In the order in which they are offered. */
export const subscriberTexts: Record<SubscriberList, ListTexts> = {
  [BLOG]: { title: $localize`Blog subscribers`, some: $localize`blog subscribers` },
  [SubscriberType.EBook]: { title: $localize`eBook subscribers`, some: $localize`eBook subscribers` },
  [SubscriberType.NewLandlordEBook]: { title: $localize`New landlord eBook subscribers`, some: $localize`new landlord eBook subscribers` },
  [SubscriberType.Digest]: { title: $localize`Digest subscribers`, some: $localize`digest subscribers` },
  [SubscriberType.MaintenanceGuide]: { title: $localize`Maintenance guide subscribers`, some: $localize`maintenance guide subscribers` },
  [SubscriberType.PetFriendly]: { title: $localize`Pet friendly landlord subscribers`, some: $localize`pet friendly landlord subscribers` },
  [SubscriberType.BuildingStrongTeam]: {
    title: $localize`Building Strong Teams subscribers`,
    some: $localize`building strong teams subscribers`,
  },
  [SubscriberType.PropertyManagerEBook]: {
    title: $localize`Property Manager eBook subscribers`,
    some: $localize`property manager eBook subscribers`,
  },
};

/**
 * Object.keys is typed as string[], hence the cast; the Record type above makes sure that the keys
 * are the lists. They come in the order written, blog first. content.states.ts joins them into the
 * pattern of the list's address, so a list added above becomes a valid address too.
 */
export const subscriberLists = Object.keys(subscriberTexts) as SubscriberList[];
