/*
 * Opens the sidebar for a role and a width, without groups, and compares the texts of its links.
 */
import type { Feature } from '@app/core/portals/feature';
import { openScreen } from '@app/ui/testing/open-screen';
import { SidebarNavigationComponent } from './sidebar-navigation.component';

const entry = { icon: 'ri-key-2-line' };
const feature: Feature = {
  navigation: {
    everyone: [
      { ...entry, place: 3, label: 'Keys', route: '/keys' },
      { ...entry, place: 1, label: 'Guide', route: '/guide', group: 'home' },
      { ...entry, place: 2, label: 'Messages', route: '/messages', group: 'phone' },
    ],
    tenant: [{ ...entry, place: 1, label: 'Rent', route: '/rent' }],
    owner: [{ ...entry, place: 4, label: 'Reports', route: '/reports' }],
  },
};

// Places sort the shared and the role's own entries together: Rent 1, Messages 2, Keys 3. Messages
// belongs to phone and so shows at 375 pixels but not at 1280; Guide, of home, shows in no case.
it.each([
  ['tenant', 1280, ['Rent', 'Keys']],
  ['tenant', 375, ['Rent', 'Messages', 'Keys']],
  ['owner', 1280, ['Keys', 'Reports']],
] as const)('shows the %s at %i pixels what features have for them, in its order', async (user, width, links) => {
  const screen = await openScreen(SidebarNavigationComponent, { user, feature, width });
  expect(await screen.texts('nav a')).toEqual(links);
});
