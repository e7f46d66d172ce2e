/*
 * Plays the screen for ending a lease against a local host and checks what a landlord sees and
 * what is sent. `open` mounts the screen at a lease's path, and `answers` lets a test replace the
 * host's reply to a request. The tests cover declining and accepting the deposit warning, a fresh
 * look at the deposits on clicking, and a lease that has already ended.
 */
import type { Feature } from '@app/core/portals/feature';
import { localHost } from '@app/core/testing/local-host';
import { documentOf, refusal } from '@app/core/testing/played-host';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { leaseEndState } from '../shared/lease-end.states';

const feature: Feature = {
  states: { landlord: [{ name: 'tenants', parent: 'app.root', url: '/users/tenants', abstract: true }, leaseEndState] },
};
const features = ['accounting', 'contacts', 'files', 'leases', 'properties', 'team', 'inspections', 'timeline'];
const HELD = 'GET /transactions/payments/liability';
/**
 * An asymmetric matcher: the dialog's text may hold more than this sentence and `toEqual` still
 * passes.
 */
const linked = expect.stringContaining('There is a deposit linked to this lease.');

const open = async (path: string, answers = {}) =>
  openScreen(`/users/tenants/${path}/end`, { feature, host: await localHost(features, 'pm'), answers });

it('says what is still held, and ends the lease of whoever goes on', async () => {
  const screen = await open('214/leases/10202');
  expect(await screen.texts('[data-test=return-deposit]')).toEqual(['Return deposits']);
  await screen.click('End lease');
  expect(await screen.texts('modal-confirm')).toEqual([linked]);
  // Declining must leave the URL as it was and send no PUT, hence the empty list.
  await (await screen.get(ConfirmHarness)).decline();
  expect([screen.url, screen.sent('PUT /landlord/leases/10202/end')]).toEqual(['/users/tenants/214/leases/10202/end', []]);
  await screen.click('End lease');
  await screen.click('Continue');
  expect([decodeURIComponent(screen.url), await screen.notices()]).toEqual([
    '/users/tenants',
    [expect.stringContaining('You have ended the lease')],
  ]);
});

it('asks anew what is held, since a deposit may have been paid meanwhile, and sends nothing if it can not', async () => {
  const deposit = {
    id: 1,
    client_id: 215,
    account_to_id: 1,
    currency: 'USD',
    meta: { balance: 5 },
    transaction: { account: { name: 'Pets' } },
  };
  // Read by the closure below at each request, so assigning it changes the next reply without
  // reopening the screen.
  let answer: unknown = documentOf([]);
  const screen = await open('215/leases/10203', { [HELD]: () => answer });
  expect(await screen.texts('[data-test=return-deposit]')).toEqual([]);
  // A refused request must not be taken for "nothing held": neither a dialog nor a PUT may follow.
  answer = refusal(500);
  await screen.click('End lease');
  expect([await screen.all(ConfirmHarness), screen.sent('PUT /landlord/leases/10203/end')]).toEqual([[], []]);
  answer = documentOf([deposit]);
  await screen.click('End lease');
  expect(await screen.texts('modal-confirm')).toEqual([linked]);
  // The page follows the fresh reply too: the button was missing at first, and for one deposit it
  // reads in the singular.
  expect(await screen.texts('[data-test=return-deposit]')).toEqual(['Return deposit']);
});

it('opens no form for a lease that has ended', async () => {
  const screen = await open('254/leases/90004');
  expect(await screen.texts('placeholder-title, [data-test=end-lease]')).toEqual(["This lease can't be ended"]);
});
