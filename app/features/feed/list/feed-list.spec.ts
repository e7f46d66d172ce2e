/*
 * Opens the feed at `/feed` against a played host, signed in as tenant, service pro or owner, and
 * checks what its buttons and links do. `open` is the common way in: it builds a host from the
 * named parts, adds the answers a test overrides, and returns a screen to click on and read from.
 * Counting the `connect-buttons` elements tells whether a request still waits for an answer.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { feature } from '../feed.lazy-states';

const hosts = [
  ...['accounting', 'applications', 'contacts', 'counters', 'feed', 'files', 'leases', 'listings', 'maintenance', 'merchant-accounts'],
  ...['messenger', 'notices', 'payments', 'properties', 'rentals', 'screenings'],
];
/** Links show only where their page is there. */
const invoices: NgHybridStateDeclaration = { name: 'transactions', parent: 'app.root', url: '/transactions' };
/**
 * A copy of the feature's states in which only the owner gets the extra page, so the owner's
 * invoice link has somewhere to lead.
 */
const states = { ...feature.states, owner: [...feature.states!.owner!, invoices] };
const open = async (who: string, answers = {}) =>
  openScreen('/feed', { feature: { ...feature, states }, host: await localHost(hosts, who), answers });

/**
 * Takes no callback and reports nothing, so no code under test is told that an element came into
 * view.
 */
class Observer {
  observe(): void {}
  disconnect(): void {}
}
beforeEach(() => void vi.stubGlobal('IntersectionObserver', Observer));

it('keeps the buttons of a request until it is answered', async () => {
  const screen = await open('tenant');
  const buttons = () => screen.texts('[data-test=connect-buttons]');
  // The buttons come from a promise, so they can appear later than the item itself.
  await vi.waitFor(async () => expect(await buttons()).toHaveLength(1));
  await screen.click('Decline');
  await (await screen.get(ConfirmHarness)).decline();
  expect(await buttons()).toHaveLength(1);
  await screen.click('Accept');
  // Turning down this second dialog only closes it: the request was accepted before it opened, so
  // the buttons go all the same.
  await (await screen.get(ConfirmHarness.with({ title: 'Well done!' }))).decline();
  expect(await buttons()).toEqual([]);
});

it('asks for no lease that came with the connection', async () => {
  const homes: object[] = [];
  // Each call adds a home and returns all but the first: none at the first call, one at the
  // second.
  const screen = await open('tenant', { 'GET /tenant/rentals': () => (homes.push({}), homes.slice(1)) });
  await screen.click('Accept');
  await (await screen.get(ConfirmHarness.with({ title: 'Well done!' }))).confirm();
  expect(screen.url).toBe('/');
});

it('links a landlord to no contact that a service pro has not chosen', async () => {
  const screen = await open('pro');
  const buttons = () => screen.texts('[data-test=connect-buttons]');
  await vi.waitFor(async () => expect(await buttons()).toHaveLength(1));
  await screen.click('Accept');
  const way = await screen.get(ChoiceGroupHarness);
  await way.choose('Link to existing contact');
  // Nothing has been chosen for the link yet, so the modal has to stay open with its error.
  await screen.click('Accept');
  expect((await screen.texts('accept-connection-modal'))[0]).toContain('Required field');
  await way.choose('Create new contact');
  await screen.click('Accept');
  await vi.waitFor(async () => expect(await buttons()).toEqual([]));
});

it('takes an item as read before it follows one of its links, and stays where that is refused', async () => {
  const invoice = 'New invoiceNew';
  // Refuses ids 600 to 799, so the test need not know the id of the item it clicks.
  const seeded = Array.from({ length: 200 }, (_, index) => [`PUT /feeds/${600 + index}/viewed`, refusal(500)]);
  const refused = await open('owner', Object.fromEntries(seeded));
  await refused.click('by Reed Property Management');
  expect([refused.url, (await refused.notices()).length]).toEqual(['/feed', 1]);
  expect(await refused.texts('.is-new h2')).toContain(invoice);

  // TestBed can't be configured again once it is in use, so the second screen needs a reset, and
  // starts without the refusals.
  TestBed.resetTestingModule();
  const screen = await open('owner');
  await screen.click('by Reed Property Management');
  await vi.waitFor(() => expect(screen.url).toBe('/transactions'));
  await screen.goTo('/feed');
  expect(await screen.texts('.is-new h2')).not.toContain(invoice);
});
