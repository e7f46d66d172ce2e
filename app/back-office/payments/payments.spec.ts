/*
 * Opens the balances screen inside a staff host, signed in with a chosen role, and checks what is
 * rendered. The first test follows the rows through a change of sorting, the second checks where a
 * role without access ends up.
 */
import { localHost } from '@app/core/testing/local-host';
import { UserRole } from '@app/core/user/user-role';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import './balances/balance-list.component';
import { states } from './payments.states';

const features = [
  'merchant-accounts',
  'payments',
  'payment-provider',
  'accounting',
  'leases',
  'properties',
  'contacts',
  'files',
  'maintenance',
];
const open = async (role: UserRole) =>
  openScreen('/security/balances', {
    feature: { states: { staff: states } },
    host: await localHost([...features, 'search'], 'staff', { role }),
  });

it('shows the highest balance first, then the lowest', async () => {
  const screen = await open(UserRole.Support);
  const balances = () => screen.texts('tbody [data-test=balance]');
  expect(await balances()).toEqual(['$85.00', '$0.00', '$0.00', '—']);
  document.querySelector<HTMLElement>('[data-test=balance-sorting]')!.click();
  // Ascending order moves $85.00 from the first row to the third, and the status and menu checks
  // below rely on that position. The row with a dash instead of an amount stays last in both
  // directions.
  expect(await balances()).toEqual(['$0.00', '$0.00', '$85.00', '—']);
  expect(await screen.texts('tbody tr:nth-child(3) e-status')).toEqual(['Active', 'Verified', 'Safe']);
  const menu = await screen.get(MenuHarness.with({ ancestor: 'tbody tr:nth-child(3)' }));
  expect(await menu.entries()).toEqual(['Account and fraud', 'View on Stripe']);
});

it('leads those away who have nothing to do with money', async () => {
  // Legal is not among the viewers of SupportPermission, which are Super, Support and Sale, so the
  // guard on the state ends the visit at the home address.
  expect((await open(UserRole.Legal)).url).toBe('/');
});
