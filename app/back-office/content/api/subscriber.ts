/** As the addresses of their pages end. */
export enum SubscriberType {
  Blog = 'blog',
  EBook = 'ebook',
  NewLandlordEBook = 'new_landlord_ebook',
  Digest = 'digest',
  MaintenanceGuide = 'maintenance',
  PetFriendly = 'pet_friendly',
  BuildingStrongTeam = 'building_strong_team',
  PropertyManagerEBook = 'property_manager_e_book',
}

export const subscriberTypes = Object.values(SubscriberType);

export interface Subscriber {
  id: number;
  name: string;
  email: string;
  company: string | null;
  job_title: string | null;
  created_at: string;
}

export const subscriberLabels: Record<SubscriberType, string> = {
  [SubscriberType.Blog]: $localize`Blog subscribers`,
  [SubscriberType.EBook]: $localize`eBook subscribers`,
  [SubscriberType.NewLandlordEBook]: $localize`New landlord eBook subscribers`,
  [SubscriberType.Digest]: $localize`Digest subscribers`,
  [SubscriberType.MaintenanceGuide]: $localize`Maintenance guide subscribers`,
  [SubscriberType.PetFriendly]: $localize`Pet friendly landlord subscribers`,
  [SubscriberType.BuildingStrongTeam]: $localize`Building Strong Teams subscribers`,
  [SubscriberType.PropertyManagerEBook]: $localize`Property manager eBook subscribers`,
};
