/*
 * Plays a scripted host and bank against the real payment service, then checks what the payer ends
 * up with and which calls were made, in order. The order matters as much as the ending: it proves
 * when a hold is cancelled and that a lost answer never leads to a second capture. The later tests
 * pin down how a fee is worked out, how it is worded and who bears it.
 */
import { TestBed } from '@angular/core/testing';
import { Currency } from '@app/ui/services/currency/currency.options';
import { provideStore } from '@ngxs/store';
import { CheckoutApi } from '../api/checkout.api';
import { type FeeEntry, FeeType, calculateFee, feeFor } from '../api/payment-fee';
import { PaymentFeeService } from '../api/payment-fee.service';
import { StripeSdkService } from '../api/stripe-sdk.service';
import { HttpErrorResponse } from '@angular/common/http';
import { CheckoutPaymentService } from './checkout-payment.service';

/**
 * Status 0 is what Angular reports when no response came back, so the service cannot know what the
 * host did and has to settle.
 */
const LOST = new HttpErrorResponse({ status: 0 });
/**
 * Here the host did answer. The service passes such a refusal on at once, without a cancel.
 */
const REFUSED = new HttpErrorResponse({ status: 422, error: { message: 'Your card was declined.' } });

/**
 * A string is the status the host answers with; an error response is thrown instead.
 */
type Step = string | HttpErrorResponse;

/** What the host answers to each step, and the bank to its question. */
async function pay(steps: { authorize?: Step; capture?: Step; cancel?: Step }, question?: string): Promise<[string, string[]]> {
  const asked: string[] = [];
  // The name is noted before the answer is played, so a step that fails still counts as asked.
  const play = (name: 'authorize' | 'capture' | 'cancel', otherwise: Step) => async () => {
    asked.push(name);
    const answer = steps[name] ?? otherwise;
    if (answer instanceof HttpErrorResponse) throw answer;
    return { id: 'pi', status: answer, client_secret: 'secret' };
  };
  const api = {
    authorize: play('authorize', 'requires_capture'),
    capture: play('capture', 'succeeded'),
    cancel: play('cancel', 'canceled'),
  };
  // The bank's no comes back as a value and not as a rejection; the service itself turns it into
  // an error.
  const sdk = { confirmCardPayment: async () => (question ? { error: { message: question } } : {}) };
  TestBed.configureTestingModule({
    providers: [
      { provide: CheckoutApi, useValue: api },
      { provide: StripeSdkService, useValue: sdk },
    ],
  });
  const paid = TestBed.inject(CheckoutPaymentService).pay({ token: 't', gateway: 'stripe_connect', meta: { key: 'pk' } } as never, {});
  // Folds both endings into one string. The message in the body goes first, because an
  // HttpErrorResponse also has a general message of its own.
  const end = await paid.then(
    ({ status }) => status as string,
    (error) => error.error?.message ?? error.message,
  );
  return [end, asked];
}

// For example, with capture lost and cancel answering 'succeeded', the service settles, finds the
// money taken and returns that payment as if nothing had gone wrong.
it.each<[string, Parameters<typeof pay>, string | RegExp, string[]]>([
  ['is answered', [{}], 'succeeded', ['authorize', 'capture']],
  ['is declined', [{ authorize: REFUSED }], 'Your card was declined.', ['authorize']],
  ['was taken, but the answer was lost', [{ capture: LOST, cancel: 'succeeded' }], 'succeeded', ['authorize', 'capture', 'cancel']],
  ['is on its way, but the answer was lost', [{ capture: LOST, cancel: 'processing' }], 'processing', ['authorize', 'capture', 'cancel']],
  ['was never taken', [{ authorize: LOST }], /No money was taken/, ['authorize', 'cancel']],
  ['is lost for good', [{ capture: LOST, cancel: LOST }], /We don't know yet/, ['authorize', 'capture', 'cancel']],
  ['is refused by the bank', [{ authorize: 'requires_action' }, 'Refused.'], 'Refused.', ['authorize', 'cancel']],
  ['is approved at the bank', [{ authorize: 'requires_action' }], 'succeeded', ['authorize', 'capture']],
])('a payment that %s', async (_what, given, end, steps) => {
  const [ended, asked] = await pay(...given);
  expect(ended).toMatch(end);
  expect(asked).toEqual(steps);
});

const percent = (size: number): FeeEntry => ({ type: FeeType.Percent, size });
const fixed = (size: number): FeeEntry => ({ type: FeeType.Fixed, size });

// The fee is also charged on itself: (100 + 0.30) / (1 - 0.029) is 103.2956, so 3.30 on top of
// 100. In the last row only the first percent entry counts: 100 / 0.99 gives 1.01.
it.each<[number, FeeEntry[], number, string]>([
  [100, [percent(2.9), fixed(0.3)], 3.3, '2.9% + 30¢'],
  [50, [], 0, 'no'],
  [50, [percent(0)], 0, 'no'],
  [10, [fixed(1.5)], 1.5, '$1.50'],
  [100, [percent(1), percent(9)], 1.01, '1%'],
])('of %s, the fees %j take %s and read "%s"', (amount, fees, fee, text) => {
  TestBed.configureTestingModule({ providers: [provideStore([])] });
  expect(feeFor(amount, fees)).toBe(fee);
  expect(TestBed.inject(PaymentFeeService).getInfo(fees, Currency.USA)).toBe(text);
});

it('charges the payer nothing of what the receiver bears', () => {
  const card_fee = [percent(2.9)];
  // The receiver bears the card fees, so they are 0 here, while the bank fee stays with the payer:
  // 100 / 0.971 leaves 2.99.
  expect(calculateFee(100, { card_fee, bank_account_fee: card_fee, charge_responsible: 'receiver', ach_responsible: 'payer' })).toEqual({
    sender_card_fee: 0,
    sender_debit_card_fee: 0,
    sender_bank_account_fee: 2.99,
  });
});
