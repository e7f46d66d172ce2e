/*
 * Walks a tenant through the checkout dialog against a local host, and checks what is shown and
 * charged on the way. pay() signs the tenant in, opens the app and starts a payment; the tests
 * then click from "Checkout" through "Payment method" to "Checkout complete", and the promise of
 * CheckoutService tells whether it was paid. Some tests pay the same transactions through the API
 * while the dialog is open, to see that it takes up what has changed. Others cover products with
 * coupons, blocked ways to pay and the title for what is paid.
 */
import type { HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { localHost, sampleProduct } from '@app/core/testing/local-host';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import type { Checkout, CheckoutTransaction } from '../api/checkout';
import { CheckoutApi } from '../api/checkout.api';
import { CheckoutService } from '../api/checkout.service';
import { PaymentProduct } from '../api/payment-product';
import { playProvider } from '../testing/play-provider';
import { CheckoutPaymentService } from './checkout-payment.service';
import { commonPlaceOf } from './checkout-steps';

/**
 * Transactions that the host knows. By the totals expected below, 100.00 is due for the rent,
 * 25.00 for the late fee and 1,200.00 for the repairs.
 */
const [RENT, LATE_FEE, REPAIRS] = [9800, 9801, 9806] as const;
const FEATURES = ['payments', 'payment-provider', 'accounting', 'leases', 'properties', 'contacts', 'files', 'maintenance'];

/**
 * Starts a payment and hands over the open dialog. The promise goes back inside an object, because
 * an async function that returned it bare would wait for the end of a payment that the test has
 * yet to click through.
 */
async function pay(...ids: number[]) {
  const host = await localHost(FEATURES, 'tenant');
  playProvider(host, () => '4242');
  const screen = await openScreen('/', { host });
  // 9999 is far more than is due for any of these. The totals below are of what is due, so a test
  // needn't know the amounts to pay in full.
  const paid = TestBed.inject(CheckoutService).payOnline(ids.map((transaction_id) => ({ transaction_id, amount: 9999 })));
  // Steps mark their title in one of two ways, so both are looked for and the first in the
  // document counts.
  const title = async () => (await screen.texts('[role=dialog] [data-test=modal-title], [role=dialog] [data-test=title]'))[0];
  return { screen, paid, title };
}

/**
 * Counts the points of the whole document from 0, so it fails when fewer are shown than the place
 * asks for.
 */
const choosePoint = (place: number) => document.querySelectorAll<HTMLElement>('control-radio-point input')[place]!.click();

it('shows each way with its fee, and pays with the card that is saved', async () => {
  const { screen, paid, title } = await pay(RENT, LATE_FEE);
  expect(await title()).toBe('Checkout');
  await screen.click('Checkout');
  expect(await title()).toBe('Payment method');
  // The fee is reckoned on the total and not on the 125.00 that is due, so that 125.00 is left
  // once it is taken off. Debit: (125.00 + 0.30) / (1 - 0.019) = 127.73, a fee of 2.73. Credit:
  // 125.30 / (1 - 0.029) = 129.04, a fee of 4.04.
  expect(await screen.texts('control-radio-scenario-short')).toEqual([
    expect.stringMatching(/^Debit card *\+\$2\.73 *Including 1\.9% \+ 30¢ fee$/),
    expect.stringMatching(/^Credit card *\+\$4\.04 *Including 2\.9% \+ 30¢ fee$/),
    expect.stringMatching(/^Bank account *\+\$0\.00 *Including no fee, arrives in 4 business days$/),
  ]);
  // By the primary card, which isn't the oldest.
  expect(await screen.texts('[data-test=total] strong')).toEqual(['$129.04']);
  // Whoever thinks better of typing a card has nothing to fill in.
  for (const place of [1, 0]) {
    // Place 1 opens the fields of a new card and place 0 goes back to the saved one. Fields that
    // stayed required after that would hold up the submit below.
    choosePoint(place);
    await title();
  }
  await screen.click('Submit payment');
  expect(await title()).toBe('Checkout complete');
  await screen.click('Done');
  // Settles only after "Done", as this payment keeps its last step.
  expect(await paid).toBe(true);
});

it('goes on with the card that was typed, once its own fee is shown', async () => {
  const { screen, title } = await pay(RENT);
  await screen.click('Checkout');
  await title();
  // Debit is chosen on purpose, while the card that gets typed is a credit card: the fee shown so
  // far is then too low.
  document.querySelector<HTMLElement>('[data-test=debit] input')!.click();
  await title();
  choosePoint(1);
  const name = InputHarness.with({ label: 'Cardholder name' });
  await (await screen.get(name)).setValue('Ann Lee');
  await screen.click('Submit payment');
  // The first submit charges nothing. It tells which kind of card it is and moves the total to the
  // credit fee: (100.00 + 0.30) / (1 - 0.029) = 103.30. Only the second submit, with that total in
  // sight, pays.
  expect(await screen.texts('[role=dialog] error-message')).toEqual([expect.stringMatching(/^This is a credit card/)]);
  expect(await screen.texts('[data-test=total] strong')).toEqual(['$103.30']);
  // The typed card has to outlive the change of kind, with one set of fields and not a second,
  // empty one.
  expect(await screen.all(name)).toHaveLength(1);
  await screen.click('Submit payment');
  expect(await title()).toBe('Checkout complete');
});

it.each([
  ['alone', true],
  ['or by card', false],
])('leads whoever may pay from a bank account %s, and has none, to where one is added', async (_how, card) => {
  const host = await localHost(FEATURES, 'tenant');
  // Takes the host's own answer and replaces just the sender, so the rest of the checkout stays
  // real. With card set to true the bank account is the one way left; with false both are open.
  const blocked = async (request: HttpRequest<unknown>) => {
    const [checkout] = (await host.answer(request)) as Checkout[];
    return [{ ...checkout!, sender: { blocked_payments: { stripe_connect: { card, bank_account: false } } } }];
  };
  // An empty list of sources is what makes the tenant somebody without a bank account.
  const answers = { 'POST /transactions/checkout/batch': blocked, 'GET /payments/stripe_connect/sources': { list: [], meta: {} } };
  const screen = await openScreen('/', { host, answers });
  void TestBed.inject(CheckoutService).payOnline([{ transaction_id: LATE_FEE, amount: 25 }]);
  await screen.click('Checkout');
  // The bank account comes last whether or not cards are listed before it, so the same check
  // serves both cases.
  expect((await screen.texts('control-radio-scenario-short')).at(-1)).toContain('You have no verified bank account.');
  await screen.click('Add a bank account');
  // The dialog has to be gone as well, or it would cover the page to which it has led.
  expect([screen.url, await screen.texts('[role=dialog]')]).toEqual(['/settings/payments/stripe_connect/account/bank', []]);
});

it.each([
  ['one home', ['A', 'A'], 'Elm House, Unit A'],
  ['several homes', ['A', 'B'], ''],
])('names the home above what is paid for %s', (_what, units, expected) => {
  const transactions = units.map(
    (name) => ({ property: { name: 'Elm House', type: PropertyType.Multi }, unit: { name } }) as CheckoutTransaction,
  );
  // The unit decides too: both transactions of the second case are in Elm House, but units A and B
  // have no single home to name, which gives an empty text.
  expect(commonPlaceOf({ transactions })).toBe(expected);
});

it('pays a part, and nothing for who thinks better of it', async () => {
  const { screen, paid } = await pay(REPAIRS);
  await (await screen.get(InputHarness)).setValue('0.5');
  await screen.click('Checkout');
  // The limit itself is refused: 0.50 is too little, and the step stays open for another amount.
  expect(await screen.texts('[role=dialog] error-message')).toEqual(["You can't pay online amount equal to or less than 0.50."]);
  await (await screen.get(InputHarness)).setValue('100');
  await screen.click('Checkout');
  expect(await screen.texts('checkout-info strong')).toEqual(['$100.00']);
  await screen.click('Back');
  await screen.click('Cancel');
  // Leaving the dialog is an answer and not a failure, so the promise gives false and doesn't
  // reject.
  expect(await paid).toBe(false);
});

it('goes on without what was paid in another tab meanwhile', async () => {
  const { screen, title } = await pay(REPAIRS, LATE_FEE);
  // The dialog has to be open with both transactions before one of them is paid elsewhere.
  await title();
  const [elsewhere] = await TestBed.inject(CheckoutApi).checkoutBatch([{ transaction_id: LATE_FEE, amount: 25 }]);
  await TestBed.inject(CheckoutPaymentService).pay(elsewhere!, { source_id: 1 });
  // The first click finds the late fee paid, names it and takes it off, which leaves the 1,200.00
  // of the repairs. It doesn't go on by itself, so the new total is seen before the second click.
  await screen.click('Checkout');
  expect(await screen.texts('[role=dialog] error-message')).toEqual([expect.stringMatching(/^"Late payment fee", .* is paid already/)]);
  expect(await screen.texts('[data-test=total]')).toEqual(['$1,200.00']);
  await screen.click('Checkout');
  expect(await title()).toBe('Payment method');
});

it('shows after "Back" what is left by then, also when that is too little to be paid online', async () => {
  const { screen, title } = await pay(REPAIRS);
  await screen.click('Checkout');
  expect(await title()).toBe('Payment method');
  const [elsewhere] = await TestBed.inject(CheckoutApi).checkoutBatch([{ transaction_id: REPAIRS, amount: 1199.7 }]);
  // The part is set by the token of the other checkout, and the checkout that comes back is the
  // one to pay.
  const part = await TestBed.inject(CheckoutApi).change(elsewhere!.token, [{ transaction_id: REPAIRS, amount: 1199.7 }]);
  await TestBed.inject(CheckoutPaymentService).pay(part, { source_id: 1 });
  await screen.click('Back');
  // 1,200.00 - 1,199.70 = 0.30, which is below the limit. The message and the disabled button have
  // to be there at once, without a click on "Checkout".
  expect(await screen.texts('[data-test=total]')).toEqual(['$0.30']);
  expect(await screen.texts('[role=dialog] error-message')).toEqual(["You can't pay online amount equal to or less than 0.50."]);
  expect(await screen.texts('[role=dialog] [type=submit]:disabled')).toEqual(['Checkout']);
});

it('charges for a product what it has shown, and a typed coupon counts first', async () => {
  const screen = await openScreen('/', { host: await localHost(FEATURES, 'tenant', {}, [sampleProduct]) });
  const product = { key: PaymentProduct.Rentrange, item_id: 1 };
  // Without the success step the promise settles right after the payment, so no "Done" is clicked
  // below.
  const paid = TestBed.inject(CheckoutService).checkoutProduct({ product }, { skipSuccessStep: true });
  const total = () => screen.texts('[data-test=total] strong');
  const coupon = async () => screen.get(InputHarness.with({ label: 'Coupon' }));
  expect(await total()).toEqual(['$25.98']);
  await (await coupon()).setValue('SPRING');
  await screen.click('Apply');
  expect(await screen.texts('[role=dialog] .pkl-error')).toEqual(['This coupon is not valid.']);
  await (await coupon()).setValue('WELCOME20');
  // A coupon that is typed but not applied turns this submit into "Apply": 25.98 less a fifth is
  // 20.78, shown beside the old price. Nothing is charged until the next submit.
  await screen.click('Submit payment');
  expect(await total()).toEqual(['$25.98 $20.78']);
  await screen.click('Submit payment');
  expect(await paid).toBe(true);
});
