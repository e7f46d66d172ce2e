/*
 * Registers listings with two portals: landlords get the pages for managing them and two
 * navigation entries, tenants get the search. The states stand behind dynamic imports, so their
 * code isn't loaded along with the navigation.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';

/**
 * Shared by both entries below; the one for creating asks for `Create` in addition.
 */
const section = PermissionSection.Listings;

export const feature: Feature = {
  states: {
    landlord: [lazyStates('listings', '/listings', () => import('./listings.states'))],
    tenant: [lazyStates('listing_search', '/applications/listings', () => import('./search/listing-search.states'))],
  },
  navigation: {
    landlord: [
      { group: NavigationMainGroup.Leasing, place: 1, label: $localize`Listings`, route: '/listings', section },
      {
        group: 'create-new',
        place: 3,
        icon: 'ri-megaphone-line',
        label: $localize`Listing`,
        route: '/listings/wizard',
        section,
        action: PermissionAction.Create,
      },
    ],
  },
};
