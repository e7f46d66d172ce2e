import type { Feature } from '@app/core/portals/feature';

export const feature: Feature = {
  states: {
    everyone: [
      { name: 'guideline.**', url: '/guideline', loadChildren: () => import('./guideline.module').then((file) => file.GuidelineModule) },
    ],
  },
  navigation: {
    everyone: [{ group: 'home', place: 9, icon: 'ri-palette-line', label: $localize`Guideline`, route: '/guideline/welcome' }],
  },
};
