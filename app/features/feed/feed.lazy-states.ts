import type { Feature } from '@app/core/portals/feature';
import { mainPage, plainPage } from '@app/shell/plain/plain-page';

const notifications = { place: 5, icon: 'ri-notification-2-line', label: $localize`Notifications`, route: '/feed' };

/** Each header leads there. */
export const feature: Feature = {
  states: { everyone: [plainPage({ name: 'feed', url: notifications.route, data: { title: notifications.label, ...mainPage } })] },
  navigation: { everyone: [{ ...notifications, group: 'home' }] },
  pushes: { notification: { link: { routerLink: notifications.route } } },
};
