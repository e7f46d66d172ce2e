import type { Feature } from '@app/core/portals/feature';
import { BusinessProfileRoute } from './api/business-profile-route';

export const feature: Feature = {
  states: {
    professional: [
      { name: 'business_profile', parent: 'app.root', url: BusinessProfileRoute.Main, abstract: true },
      {
        name: 'business_profile.profile',
        url: '/profile',
        loadComponent: () => import('./settings/business-profile.component').then((file) => file.BusinessProfileComponent),
      },
      {
        name: 'business_profile.job_preferences',
        url: '/job_preferences',
        loadComponent: () =>
          import('./settings/business-profile-job-preferences.component').then((file) => file.BusinessProfileJobPreferencesComponent),
      },
    ],
  },
  settings: {
    professional: [
      {
        place: 1,
        icon: 'ri-briefcase-line',
        title: $localize`Business profile`,
        description: $localize`What customers learn about you on your public page, and where you take jobs.`,
        test: 'business-profile',
        links: [
          { label: $localize`Business profile`, route: BusinessProfileRoute.Profile, test: 'business-profile-link' },
          { label: $localize`Job preferences`, route: BusinessProfileRoute.JobPreferences, test: 'job-preferences-link' },
        ],
      },
    ],
  },
};
