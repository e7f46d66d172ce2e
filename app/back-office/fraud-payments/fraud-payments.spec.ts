import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import './fraud-payment-list.component';
import './fraud-payment-modal.component';
import { states } from './fraud-payments.states';

const features = ['fees', 'payments', 'payment-provider', 'accounting', 'staff-users', 'statistics', 'verification'];

it('opens a payment with both parties, and is up to date once it was cancelled', async () => {
  const screen = await openScreen('/security/payments?payment_status=pending', {
    feature: { states: { staff: states } },
    host: await localHost(features, 'support'),
  });
  const shown = await screen.texts('tbody payment-receiver button');
  document.querySelector<HTMLElement>('tbody payment-receiver button')!.click();
  expect((await screen.texts('modal h3')).slice(1, 3)).toEqual(['Receiver', 'Sender']);
  await screen.click('Cancel payment');
  await screen.click("Yes, I'm sure");
  expect(await screen.texts('tbody payment-receiver button')).toEqual(shown.slice(1));
});
