/*
 * Plays the payments screen as support staff against a local host, from the pending list to the
 * opened payment. The tests cover the lookup of shared payment methods, a cancellation and a
 * lookup that fails and is retried. Both components are imported up front, so their modules are
 * already evaluated when the route or the list asks for them.
 */
import { localHost } from '@app/core/testing/local-host';
import { type Answers, refusal } from '@app/core/testing/played-host';
import { openScreen } from '@app/ui/testing/open-screen';
import './fraud-payment-list.component';
import './fraud-payment-modal.component';
import { states } from './fraud-payments.states';

const features = [
  ...['accounting', 'contacts', 'files', 'fraud-payments', 'leases', 'maintenance', 'merchant-accounts', 'payment-provider', 'payments'],
  ...['properties', 'staff-users', 'statistics', 'verification'],
];

it('shows with what each party pays or is paid, and leads to the accounts of others who use it', async () => {
  const screen = await openScreen('/security/payments?payment_status=pending', {
    feature: { states: { staff: states } },
    host: await localHost(features, 'support'),
  });
  await screen.click('Marcus Reed');
  // The first method has to be a bank account, while the second may be a card as well.
  expect(await screen.texts('[data-test=payment-method]')).toEqual([
    expect.stringMatching(/^Bank account •••• \d{4}$/),
    expect.stringMatching(/^(Card|Bank account) •••• \d{4}$/),
  ]);
  const others = [...document.querySelectorAll('[data-test=suspicious-users] .row-link')].map((link) => link.getAttribute('href'));
  // One fitting link is enough, such as /users/landlord/account/12; the other rows may lead
  // elsewhere.
  expect(others).toContainEqual(expect.stringMatching(/^\/users\/\w+\/account\/\d+$/));
});

it('opens a payment with both parties, and is up to date once it was cancelled', async () => {
  const screen = await openScreen('/security/payments?payment_status=pending', {
    feature: { states: { staff: states } },
    host: await localHost(features, 'support'),
  });
  // Read before anything is cancelled, as the list is compared with it at the end.
  const shown = await screen.texts('tbody payment-receiver button');
  document.querySelector<HTMLElement>('tbody payment-receiver button')!.click();
  // slice(1) leaves out the modal's first heading, so that only those of the two parties are
  // compared, in order.
  expect((await screen.texts('modal h3')).slice(1)).toEqual(['Receiver', 'Sender']);
  await screen.click('Cancel payment');
  await screen.click("Yes, I'm sure");
  // The payment opened was the first row, and once cancelled it must be gone from the pending
  // list: of A, B, C only B, C remain.
  expect(await screen.texts('tbody payment-receiver button')).toEqual(shown.slice(1));
});

it('says which part could not be loaded, and has it once it is asked for again', async () => {
  // The refusal is bound to the digits 6789, so the payment opened below must have a method that
  // ends in them.
  const answers: Answers = { 'GET /admin/fraud/radar/payment_method_last_four/6789': refusal(500) };
  const screen = await openScreen('/security/payments?payment_status=pending', {
    answers,
    feature: { states: { staff: states } },
    host: await localHost(features, 'support'),
  });
  await screen.click('Marcus Reed');
  expect((await screen.texts('payment-method-users')).join()).toContain('Who else uses it could not be loaded');
  // Changes the very object that was given to openScreen. The retry succeeds only if the answers
  // are looked up at each request and not copied at the start.
  delete answers['GET /admin/fraud/radar/payment_method_last_four/6789'];
  await screen.click('Try again');
  expect((await screen.texts('payment-method-users')).join()).toContain('Others use one');
});
