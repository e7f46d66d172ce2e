import { localHost } from '@app/core/testing/local-host';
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
const invoices: NgHybridStateDeclaration = { name: 'transactions', parent: 'app.root', url: '/transactions', redirectTo: 'feed' };
const states = { ...feature.states, owner: [...feature.states!.owner!, invoices] };
const open = async (who: string) => openScreen('/feed', { feature: { ...feature, states }, host: await localHost(hosts, who) });

class Observer {
  observe(): void {}
  disconnect(): void {}
}
beforeEach(() => void vi.stubGlobal('IntersectionObserver', Observer));

it('keeps the buttons of a request until it is answered', async () => {
  const screen = await open('tenant');
  const buttons = () => screen.texts('[data-test=connect-buttons]');
  await vi.waitFor(async () => expect(await buttons()).toHaveLength(1));
  await screen.click('Decline');
  await (await screen.get(ConfirmHarness)).decline();
  expect(await buttons()).toHaveLength(1);
  await screen.click('Accept');
  await (await screen.get(ConfirmHarness.with({ title: 'Well done!' }))).decline();
  expect(await buttons()).toEqual([]);
});

it('links a landlord to no contact that a service pro has not chosen', async () => {
  const screen = await open('pro');
  const buttons = () => screen.texts('[data-test=connect-buttons]');
  await vi.waitFor(async () => expect(await buttons()).toHaveLength(1));
  await screen.click('Accept');
  const way = await screen.get(ChoiceGroupHarness);
  await way.choose('Link to existing contact');
  await screen.click('Accept');
  expect((await screen.texts('accept-connection-modal'))[0]).toContain('Required field');
  await way.choose('Create new contact');
  await screen.click('Accept');
  await vi.waitFor(async () => expect(await buttons()).toEqual([]));
});

it('takes an item as read, whichever of its links somebody follows', async () => {
  const screen = await open('owner');
  const news = () => screen.texts('.is-new h2');
  const [before, invoice] = [await news(), 'New invoiceNew'];
  expect(before).toContain(invoice);
  await screen.click('by Reed Property Management');
  await vi.waitFor(async () => expect(await news()).toEqual(before.filter((title) => title !== invoice)));
});
