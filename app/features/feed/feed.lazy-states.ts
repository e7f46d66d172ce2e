/*
 * Registers the feed with the app: its lazily loaded states, its navigation link and the target of
 * its notification push. All four roles share the same arrays, so a change to one array reaches
 * every role.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

const notifications = { place: 5, icon: 'ri-notification-2-line', label: $localize`Notifications`, route: '/feed' };
const states = [lazyStates('feed', notifications.route, () => import('./feed.states'))];
/**
 * The const assertion keeps the group as the literal 'home' instead of a plain string.
 */
const links = [{ ...notifications, group: 'home' } as const];

/** Each header leads there. */
export const feature: Feature = {
  states: { landlord: states, tenant: states, owner: states, professional: states },
  navigation: { landlord: links, tenant: links, owner: links, professional: links },
  pushes: { notification: { link: { routerLink: notifications.route } } },
};
