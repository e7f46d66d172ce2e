/*
 * Opens the owner's home and the property list against a local host with played data and checks
 * what an owner reads there. The home has no route in the feature itself, so a state for it is
 * declared here and handed to each opening of that page. The property list is reached through the
 * feature's real states.
 */
import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { OwnerHomeComponent } from './home/owner-home.component';
import { feature } from './owner-home.lazy-states';

/**
 * Names the features whose local data the host is built from; both rows end up in one flat list.
 */
const features = [
  ...['accounting', 'agreements', 'contacts', 'documents', 'feed', 'files', 'leases', 'maintenance', 'merchant-accounts', 'messenger'],
  ...['owner-agreements', 'owner-portal', 'payment-provider', 'payments', 'properties', 'team', 'timeline'],
];

/**
 * Both parameters are dynamic, so going from one tab to another keeps the component and only
 * changes its signals.
 */
const home: NgHybridStateDeclaration = {
  name: 'owner_home',
  parent: 'app.root',
  url: '/dashboard?tab&page',
  params: { tab: { dynamic: true }, page: { dynamic: true } },
  component: OwnerHomeComponent,
};
/**
 * The name chooses whose data the host plays; the owner is the default.
 */
const openHome = async (path: string, name = 'owner') =>
  openScreen(path, { feature: { states: { owner: [home] } }, host: await localHost(features, name) });

// The numbers 1004 and 1007 also fix the order of the banners.
it('begins with what is to be signed, and with the money between the owner and the managers', async () => {
  const screen = await openHome('/dashboard');
  expect(await screen.texts('[data-test=banner-description]')).toEqual([
    'Reed Property Management has sent Grace Whitfield an invitation to sign the property management agreement #1004.',
    'Reed Property Management has sent Grace Whitfield an invitation to sign the property management agreement #1007.',
  ]);
  expect(await screen.texts('[data-test=contribution]')).toEqual(['$480.00']);
  // Only the shape is checked, digits and nothing else, so the count itself may change with the
  // data.
  expect((await screen.texts('[data-test=approvals]'))[0]).toMatch(/^\d+$/);
});

it('opens at the agreements, and at what is open when the address names nothing that is there', async () => {
  const screen = await openHome('/dashboard?tab=agreements');
  expect((await screen.texts('[data-test=agreement-card] strong')).length).toBeGreaterThan(3);
  // Moves on within the open screen, so this also covers a tab that changes after the page was
  // built.
  await screen.goTo('/dashboard?tab=other');
  expect(await screen.texts('tabs [aria-selected=true]')).toEqual(['Outstanding']);
});

// The co-owner's data has a single home, and the link to the statement shows that its manager
// allows it.
it('shows each home with its manager, and the statement where the manager shares it', async () => {
  const screen = await openScreen('/property', { feature, host: await localHost(features, 'coowner') });
  expect(await screen.texts('h2, [data-test=user-name], [data-test=monthly-report]')).toEqual([
    'Fairview House',
    'View monthly report',
    'Reed Property Management',
  ]);
});
