/*
 * Opens the verification page of user 6 and checks where its menu leads for a new ticket.
 */
import { localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { states } from './verification.states';
import './view/verification-view.component';

it('leads from a verification to a ticket for that user', async () => {
  const screen = await openScreen('/security/verifications/6', {
    feature: { states: { staff: states } },
    host: await localHost(['staff-verification', 'verification', 'staff-users', 'files', 'timeline'], 'support'),
  });
  const menu = await screen.get(MenuHarness.with({ ancestor: 'view-page' }));
  await menu.open();
  // Searched in the whole document, and only once the menu is open. If the link is missing, the
  // result is undefined and the comparison fails.
  expect(document.querySelector('[data-test=add-ticket]')?.getAttribute('href')).toBe('/ticket/add?receiver_id=6');
});
