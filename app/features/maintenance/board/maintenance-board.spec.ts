/*
 * Opens the board as a whole screen and checks the column counts before and after a move, the
 * service pro's board at phone width, and what remains when the feature is off. Each test sets up
 * its own host and screen.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';

const features = ['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team', 'timeline'];
const heads = 'board-page h2';

it('a column for each status counts its requests, also after a menu has moved one', async () => {
  const screen = await openScreen('/maintenance_board?property_id=102', { feature, host: await localHost(features, 'pm') });
  expect(await screen.texts(heads)).toEqual([
    ...['New (3)', 'In progress (2)', 'In review (1)', 'Resolved (1)', 'Canceled (1)', 'Archived (1)'],
  ]);
  await (await screen.all(MenuHarness.with({ ancestor: '[data-test="New"] article:first-of-type' })))[0]!.choose('Change status');
  await (await screen.get(SelectHarness.with({ label: 'Status' }))).choose('In review');
  await screen.click('Change');
  // New falls from 3 to 2 and In review rises from 1 to 2, while In progress between them stays at
  // 2.
  expect((await screen.texts(heads)).slice(0, 3)).toEqual(['New (2)', 'In progress (2)', 'In review (2)']);
});

it('a service pro has one too, with a slide for each status on phones', async () => {
  const screen = await openScreen('/maintenance_board', { feature, width: 375, host: await localHost(features, 'pro') });
  // Six buttons for the six statuses that the first test lists as columns.
  expect(await screen.all(ButtonHarness.with({ ancestor: 'board-page > nav' }))).toHaveLength(6);
  expect(await screen.texts('[data-test="New"] [data-test=maintenance-card-title]')).toContain('Pool pump is noisy');
});

it('asks for nothing while the feature is off', async () => {
  const host = await localHost(features, 'pm');
  // The user stays as the host gives it, except that an empty list of package options turns the
  // feature off.
  const screen = await openScreen('/maintenance_board', { feature, host, user: { ...host.user, package_options: [] } });
  // The selector also covers the total in the navigation, so a single text proves that no total
  // was shown.
  expect(await screen.texts('header-page [data-test=add], header-page [data-test=nav-total]')).toEqual(['Add request']);
  expect(await screen.texts('placeholder-no-feature, board-page')).toEqual([expect.stringContaining('temporarily unavailable')]);
});
