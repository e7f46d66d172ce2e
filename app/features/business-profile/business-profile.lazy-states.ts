/*
 * Describes the business profile's pages for professionals: their router states and the entry in
 * the settings that links to them. Both pages hang below an abstract parent, which cannot be
 * entered itself but lends them its address. Their components come by dynamic import, so their
 * code is fetched only when it is needed.
 */
import type { Feature } from '@app/core/portals/feature';
import { BusinessProfileRoute } from './api/business-profile-route';

export const feature: Feature = {
  states: {
    professional: [
      { name: 'business_profile', parent: 'app.root', url: BusinessProfileRoute.Main, abstract: true },
      {
        name: 'business_profile.profile',
        url: '/profile',
        // The url above, put after Main, has to give BusinessProfileRoute.Profile, since the link
        // in the settings leads there.
        loadComponent: () => import('./settings/business-profile.component').then((file) => file.BusinessProfileComponent),
      },
      {
        name: 'business_profile.job_preferences',
        url: '/job_preferences',
        // The same holds here for BusinessProfileRoute.JobPreferences.
        loadComponent: () =>
          import('./settings/business-profile-job-preferences.component').then((file) => file.BusinessProfileJobPreferencesComponent),
      },
    ],
  },
  settings: {
    professional: [
      {
        place: 1,
        icon: 'ri-account-box-line',
        title: $localize`Business profile`,
        description: $localize`Provide the business details. Discover and engage with potential clients.`,
        test: 'business-profile-title',
        links: [
          { label: $localize`Business profile`, route: BusinessProfileRoute.Profile, test: 'settings-business-profile' },
          { label: $localize`Job preferences`, route: BusinessProfileRoute.JobPreferences, test: 'job-preferences' },
        ],
      },
    ],
  },
};
