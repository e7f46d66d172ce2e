import { HomeRoute } from '@app/core/links/home-route';
import type { Feature } from '@app/core/portals/feature';

const home = [{ place: 0, icon: 'ri-layout-masonry-line', label: $localize`Dashboard`, route: HomeRoute.Main, test: 'Dashboard' }];

/** The state itself is there from the start: addresses without one lead to it. Staff begin with the first page of their sidebar. */
export const feature: Feature = {
  navigation: { landlord: home, tenant: home, owner: home, professional: home },
};
