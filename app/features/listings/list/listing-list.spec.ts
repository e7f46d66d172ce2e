/*
 * Opens the list on a local host and checks what the cards show for a filter in the address, and
 * for whom the button to list a home is disabled. Both tests go through `open`, which mounts the
 * lazy feature for one account.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../listings.lazy-states';

const open = async (path: string, account: string) =>
  openScreen(path, {
    feature,
    host: await localHost(['properties', 'files', 'listings', 'screenings', 'leases', 'applications'], account),
  });

it('finds homes by what is known of their listings, and leads to the wizard or to the listing', async () => {
  const screen = await open('/listings', 'landlord');
  // Reads the status and the footer of a card together, so one home gives two texts: `['Listed',
  // 'View listing']` means that a single card is left.
  const cards = () => screen.texts('listing-list-card [data-test=listing-status], listing-list-card card-footer');
  expect((await cards()).length).toBeGreaterThan(3);

  await screen.goTo('/listings?marketing_status=listed');
  expect(await cards()).toEqual(['Listed', 'View listing']);
  await screen.goTo('/listings?marketing_status=draft');
  expect(await cards()).toEqual(['Draft', 'List unit']);
  await screen.goTo('/listings?syndication=advanced');
  // The period of the other one is over.
  expect(await screen.texts('[data-test=unit-name]')).toEqual(['Birch Court, Unit 3']);
});

it.each([
  ['landlord', false],
  // Without a website, there is nowhere to be seen.
  ['totp', true],
  ['assistant', true],
])('lets %s list a home, or says why not: %s', async (account, isDisabled) => {
  const screen = await open('/listings', account);
  const [create] = await screen.all(ButtonHarness.with({ name: 'List unit' }));
  expect(await create!.isDisabled()).toBe(isDisabled);
  // `assistant` can't list a home either but sees no banner, which keeps the two reasons apart.
  expect((await screen.texts('[data-test=website-banner]')).length > 0).toBe(account === 'totp');
});
