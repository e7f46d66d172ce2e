import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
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
