/*
 * Tests the two pages through their real states against a local host: approving takes a request
 * off the list, and a status in the address narrows the other list. The bare component imports
 * load both modules up front, so the lazy imports in the states find them ready.
 */
import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import './faster-payment-list.component';
import './faster-payment-request-list.component';
import { fasterPaymentStates, requestStates } from './faster-payments.states';

const features = ['faster-payments', 'fraud-score', 'payments', 'accounting', 'staff-users', 'statistics'];
/**
 * Joins the states of both pages into one feature, directly and without lazyStates, so the tests
 * do not cover the lazy registration or the menu.
 */
const open = async (path: string) =>
  openScreen(path, {
    feature: { states: { staff: [...fasterPaymentStates.states, ...requestStates.states] } },
    host: await localHost(features, 'support'),
  });

// Approves through the menu of the first row and its confirmation; 7 requests become 6, which
// shows that the list is refreshed after the action.
it('shows a request no more once it is approved', async () => {
  const screen = await open('/security/faster_payments_requests');
  expect(await screen.texts('tbody .title a')).toHaveLength(7);
  document.querySelector<HTMLElement>('tbody td.tools button')!.click();
  await screen.click('Approve');
  await screen.click('Confirm');
  expect(await screen.texts('tbody .title a')).toHaveLength(6);
});

// The address has to win over the suggested status, Enabled: exactly one row is left, and it reads
// Declined.
it('shows those in the status that the address names', async () => {
  const screen = await open('/security/faster_payments?status=declined');
  expect(await screen.texts('tbody td.corner e-status')).toEqual(['Declined']);
});
