import { HomeRoute } from '@app/core/links/home-route';
import type { Feature } from '@app/core/portals/feature';

/** The state itself is there from the start: addresses without one lead to it. */
export const feature: Feature = {
  navigation: {
    everyone: [{ place: 0, icon: 'ri-layout-masonry-line', label: $localize`Dashboard`, route: HomeRoute.Main, test: 'Dashboard' }],
  },
};
