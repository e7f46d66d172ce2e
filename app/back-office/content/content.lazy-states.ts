/*
 * Registers the staff's content addresses and menu entries without loading the screens behind
 * them. Most states are given by name and address, and their declarations come from
 * content.states.ts on demand; the legal pages are declared in full here and load just their
 * component late. Names and addresses have to agree with those built in content.states.ts, and
 * menu routes with the addresses.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { PromoPermission, SubscriberPermission, SupportPermission } from '../shell/api/staff-permissions';
import type { LegalPage } from './api/legal.api';

/**
 * Shared by the lazy entries below. A module is evaluated once however often it is imported, so
 * each entry simply picks its own set of states from it.
 */
const load = () => import('./content.states');
const group = StaffGroup.Content;
const promo = { group, access: PromoPermission };
/**
 * as const keeps the type at the literal true; without it the property would widen to boolean.
 */
const main = { ...promo, isMainOnly: true as const };

/**
 * Page 'terms' with '/terms' gives the state legal_terms at /terms/edit, the route its menu entry
 * names. The crumb repeats the title unless one is passed, as for fair housing, where the two
 * differ in case.
 */
const legal = (page: LegalPage, url: string, title: string, crumb = title) => ({
  name: `legal_${page}`,
  parent: 'app.root',
  url: `${url}/edit`,
  data: { legal: { page, title, crumb } },
  loadComponent: () => import('./legal/legal-text.component').then((file) => file.LegalTextComponent),
});

const fairHousing = $localize`Fair Housing`;

/**
 * Places are counted within a group, so they start again at 1 under Notifications. There the group
 * is written after the spread of promo, because the later value wins; before it, the entries would
 * land under Content. Subscribers have a permission of their own, with more roles than promo's.
 */
export const feature: Feature = {
  states: {
    staff: [
      lazyStates('content_blog', '/blog', () => load().then((file) => file.contentStates.blog)),
      lazyStates('content_law', '/laws', () => load().then((file) => file.contentStates.laws)),
      lazyStates('content_podcast', '/podcasts', () => load().then((file) => file.contentStates.podcasts)),
      lazyStates('content_webinar', '/webinars', () => load().then((file) => file.contentStates.webinars)),
      lazyStates('content_shortcode', '/shortcodes', () => load().then((file) => file.contentStates.shortcodes)),
      lazyStates('content_product_update', '/product_updates', () => load().then((file) => file.contentStates.productUpdates)),
      lazyStates('content_admin_feed', '/feed', () => load().then((file) => file.contentStates.feeds)),
      lazyStates('content_global_notification', '/dash', () => load().then((file) => file.contentStates.dash)),
      lazyStates('help_center', '/help_center', () => load().then((file) => file.helpStates)),
      lazyStates('subscribers', '/subscribers', () => load().then((file) => file.subscriberStates)),
      legal('terms', '/terms', $localize`Terms And Conditions`),
      legal('privacy_policy', '/privacy-policy', $localize`Privacy Policy`),
      legal('fair_housing', '/fair-housing', fairHousing, $localize`Fair housing`),
    ],
  },
  navigation: {
    staff: [
      { ...main, place: 1, label: $localize`Blog`, route: '/blog' },
      { ...main, place: 2, label: $localize`Laws`, route: '/laws' },
      { ...main, place: 3, label: $localize`Podcasts`, route: '/podcasts' },
      { ...main, place: 4, label: $localize`Webinars`, route: '/webinars' },
      { ...main, place: 5, label: $localize`Shortcodes`, route: '/shortcodes' },
      { group, access: SubscriberPermission, isMainOnly: true, place: 6, label: $localize`Email subscribers`, route: '/subscribers' },
      { ...promo, place: 7, label: $localize`Terms and conditions`, route: '/terms/edit' },
      { ...promo, place: 8, label: $localize`Privacy policy`, route: '/privacy-policy/edit' },
      { ...promo, place: 9, label: fairHousing, route: '/fair-housing/edit' },
      { ...promo, group: StaffGroup.Notifications, place: 1, label: $localize`Dash notifications`, route: '/dash' },
      { ...promo, group: StaffGroup.Notifications, place: 2, label: $localize`Feed notifications`, route: '/feed' },
      { group: StaffGroup.Support, access: SupportPermission, place: 7, label: $localize`Help center`, route: '/help_center' },
      { group: StaffGroup.Support, access: SupportPermission, place: 8, label: $localize`Product Updates`, route: '/product_updates' },
    ],
  },
};
