import { NavigationMainGroup } from '@app/core/portals/navigation';

/** The headers of the landlord's sidebar. Features fill them; an empty one is left out. */
export const landlordGroups = [
  { place: 1, key: NavigationMainGroup.Portfolio, icon: 'ri-building-line', label: $localize`Portfolio` },
  { place: 2, key: NavigationMainGroup.Contacts, icon: 'ri-contacts-book-2-line', label: $localize`Contacts` },
  { place: 3, key: NavigationMainGroup.Leasing, icon: 'ri-key-2-line', label: $localize`Leasing` },
  { place: 4, key: NavigationMainGroup.Accounting, icon: 'ri-wallet-3-line', label: $localize`Accounting` },
  { place: 5, key: NavigationMainGroup.Maintenance, icon: 'ri-tools-line', label: $localize`Maintenance` },
  { place: 6, key: NavigationMainGroup.Calendar, icon: 'ri-calendar-line', label: $localize`Calendar` },
  { place: 7, key: NavigationMainGroup.Documents, icon: 'ri-file-text-line', label: $localize`Documents` },
];
