import { localHost } from '@app/core/testing/local-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import type { TenantRecurring } from '../api/autopay';
import { feature } from '../rentals.lazy-states';

const OAK_HOUSE = 10_101;

it('can be turned off also while the landlord takes no online payments any more', async () => {
  const features = 'accounting autopays contacts files leases merchant-accounts payment-provider payments properties';
  const host = await localHost(features.split(' '), 'tenant');
  const blocked_payments = { stripe_connect: { card: true, bank_account: true } };
  const contacts = host.authData.contacts!.map((contact) => ({ ...contact, blocked_payments }));
  const screen = await openScreen(`/rentals/autopay/${OAK_HOUSE}`, {
    feature,
    host: { ...host, authData: { ...host.authData, contacts } },
  });
  expect(await screen.texts('explanation-banner-title, [data-test=disable]')).toEqual(['Online payments are blocked', 'Turn off auto pay']);
});

it('asks for each day what the rent costs that is paid first, and says which one is left to the tenant', async () => {
  const features = 'accounting autopays contacts files leases merchant-accounts payment-provider payments properties';
  const host = await localHost(features.split(' '), 'tenant');
  const path = `GET /tenant/transactions/recurrings/${OAK_HOUSE}`;
  const changing = async (request: Parameters<typeof host.answer>[0]) => {
    const rent = (await host.answer(request)) as TenantRecurring;
    const dates = { maxEndDate: '2028-01-01', nextInitiationDates: { 0: '2027-01-01', 3: '2027-01-29', 5: '2027-01-27' } };
    const autopay = { canSetupAutopay: true, dates, nextAmounts: { 0: 3100, 3: 3410, 5: 3410 } };
    return { ...rent, autopay: null, meta: { ...rent.meta, autopay } };
  };
  const screen = await openScreen(`/rentals/autopay/${OAK_HOUSE}`, { feature, host, answers: { [path]: changing } });
  const told = async () => [
    await (await screen.get(InputHarness.with({ label: 'Amount' }))).value(),
    ...(await screen.texts('[data-test=left_out]')),
  ];
  expect(await told()).toEqual(['$3,410.00', expect.stringContaining('The rent of Jan 01, 2027 is due too soon')]);
  await (await screen.get(SelectHarness.with({ label: 'Initiate the Auto pay' }))).choose('On the due day');
  expect(await told()).toEqual(['$3,100.00']);
});
