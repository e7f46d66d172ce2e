/*
 * Opens the transaction screens as a tenant or an owner would see them and checks the texts that
 * appear. Each test builds its own host from a list of features and a role, hands it to
 * `openScreen`, and then works through that one screen by address, click and `data-test` selector.
 * The host holds what is posted to it, so a payment made in a test changes what the same screen
 * shows afterwards.
 */
import { HttpRequest } from '@angular/common/http';
import { localHost } from '@app/core/testing/local-host';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../accounting.lazy-states';

it('shows tenants what they owe, month by month, and leads to an invoice on which they can change nothing', async () => {
  const host = await localHost(['accounting', 'contacts', 'files', 'leases', 'properties', 'team'], 'tenant');
  const screen = await openScreen('/transactions', { feature, host });
  // A heading is a month with its year, so a "1 " in front makes it a day that can be parsed and
  // compared as a number.
  const months = (await screen.texts('[data-test=heading]')).map((month) => Date.parse(`1 ${month}`));
  expect(months.length).toBeGreaterThan(1);
  // One comparison checks two things: a repeated month would make the set shorter than the list,
  // and a month out of place would differ from the descending sort.
  expect(months).toEqual([...new Set(months)].sort((one, other) => other - one));
  expect(await screen.texts('[data-test=deposits]')).toEqual(['$6,350.00']);
  expect(await screen.texts('[data-test=property]')).toContain('Oak House');

  await screen.goTo('/transactions?sort=-amount');
  // Sorted by amount, rows of one month no longer stand together, so no month may head them.
  expect(await screen.texts('[data-test=heading]')).toEqual([]);

  await screen.goTo('/transactions/2006/details');
  expect(await screen.texts('[data-test=payer-payee], [data-test=property], [data-test=client-name]')).toEqual([
    'Reed Property Management',
    'Oak House',
    'Ethan Brooks',
  ]);
  expect(await screen.texts('[data-test=mark-as-paid], [data-test=property] a')).toEqual([]);
});

it('proposes to pay all that can be paid online, leaves out what the tenant thinks better of, and ticks the rest again once it is paid', async () => {
  const features = ['accounting', 'contacts', 'files', 'leases', 'maintenance', 'payment-provider', 'payments', 'properties', 'team'];
  const screen = await openScreen('/transactions?search=fee', { feature, host: await localHost(features, 'tenant') });
  // The checkbox is looked up anew at each call, so no harness is kept across a redrawn list.
  const tick = async (label: RegExp) => (await screen.get(ControlCheckboxHarness.with({ label }))).toggle();
  const selected = () => screen.texts('[data-test=paying] [role=status]');
  expect(await selected()).toEqual(['4 selected $210.00']);
  await tick(/Pet fee/);
  // The pet fee is $30.00 of the $210.00. Leaving out the late fee in the dialog takes off another
  // $25.00, which makes $155.00. Once that is paid, these two remain and are ticked again: $30.00
  // + $25.00 = $55.00.
  expect(await selected()).toEqual(['3 selected $180.00']);
  await screen.click('Pay online');
  await screen.click('Leave out Late payment fee');
  expect(await screen.texts('[role=dialog] [data-test=total]')).toEqual(['$155.00']);
  await screen.click('Checkout');
  await screen.click('Submit payment');
  await screen.click('Done');
  expect(await selected()).toEqual(['2 selected $55.00']);
});

it('lets owners pay their contribution with a card, and no rent of their tenants', async () => {
  const features = [
    'accounting',
    'contacts',
    'files',
    'leases',
    'maintenance',
    'owner-portal',
    'payment-provider',
    'payments',
    'properties',
    'team',
  ];
  const host = await localHost(features, 'owner');
  // Talks to the host directly, past the screen. The cast is unchecked: callers rely on an `id` in
  // the answer.
  const post = (path: string, body: object) =>
    host.answer(new HttpRequest('POST', `http://api.test${path}`, body)) as Promise<{ id: string }>;
  const card = { key: 'pk_local_keystead', name: 'Grace Whitfield', last4: '4242', exp_month: 12, exp_year: 2098 };
  // The order matters: the method's id goes into the setup intent, and the intent's id into the
  // source as its addon. The card must be in place before the screen opens.
  const { id } = await post('/dev/payments/methods', card);
  const { id: addon_id } = await post('/payments/stripe_connect/setup_intents', { payment_method: id });
  const details = { owner: { first_name: 'Grace', last_name: 'Whitfield' } };
  const addons = [{ addon_id, addon_type: 'setup_intent' }];
  await post('/payments/stripe_connect/sources', { type: 'card', is_default: true, addons, details });

  const screen = await openScreen('/transactions?status=with_balance', { feature, host });
  expect(await screen.texts('[data-test=contribution], [data-test=paying] [role=status]')).toEqual(['$480.00', '1 selected $480.00']);
  // Several clients are listed, yet only one item was selected above, so the rents of tenants are
  // shown without being payable.
  expect((await screen.texts('[data-test=client-name]')).length).toBeGreaterThan(1);
  for (const button of ['Pay online', 'Checkout', 'Submit payment', 'Done']) await screen.click(button);
  // A single text is left: the contribution is down to zero and the bar for paying is gone.
  expect(await screen.texts('[data-test=contribution], [data-test=paying]')).toEqual(['$0.00']);
});

it('shows owners the rent of their homes as income and the work there as costs, and names nobody as payer who is none', async () => {
  const host = await localHost(['accounting', 'contacts', 'files', 'leases', 'owner-portal', 'properties', 'team'], 'owner');
  const screen = await openScreen('/transactions', { feature, host });
  const colours = async (search: string) => {
    await screen.goTo(`/transactions?search=${search}`);
    const [all, green] = [await screen.texts('[data-test=amount]'), await screen.texts('[data-test=amount] .good')];
    // Gives "green" if all amounts are, "dark" if none is, and the count if some are: 2 of 3 gives
    // "2". An empty result must be told apart first, as 0 of 0 would pass for "green".
    return all.length ? `${green.length === all.length ? 'green' : green.length || 'dark'}` : 'none';
  };
  const shown = [];
  // One after the other, because all searches navigate the same screen.
  for (const search of ['standard rent', 'service pros', 'management fee', 'contribution']) shown.push(await colours(search));
  expect(shown).toEqual(['green', 'dark', 'dark', 'dark']);

  await screen.goTo('/transactions/2001/details');
  expect(await screen.texts('transaction-view-client p')).toEqual(['Property managerReed Property Management']);
  expect(await screen.texts('[data-test=client-name]')).toEqual(['Another payer']);
});
