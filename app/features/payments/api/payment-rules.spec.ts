/*
 * Pins down the rules that decide which ways of paying are open to somebody and what may be done
 * with a payment. Most cases are tables whose last columns hold the expected answers. They cover
 * blocked methods, active gateways and their currencies, enrolment in faster payments, the
 * precedence of action rules, and the grouping of history steps. The helpers are called directly
 * with plain objects, so no Angular setup is needed.
 */
import type { UserPayments } from '@app/core/user/user';
import { ActionRule } from './action-rule';
import { BlockedPaymentMethodHelper, type BlockedPayments } from './blocked-payment-method.helper';
import { FasterPaymentStatus } from './faster-payment-status';
import { type FasterPayment, FasterPaymentHelper } from './faster-payment.helper';
import { PaymentGateway } from './payment-gateway';
import { PaymentGatewayHelper } from './payment-gateway.helper';
import { PaymentActionStatus, PaymentHistoryHelper } from './payment-history';
import { PaymentSourceType } from './payment-source-type';

const { Stripe, StripeConnect } = PaymentGateway;

// The last two columns differ when a gateway is blocked in part: with `card: true` alone,
// StripeConnect still has some way through (true) but not every way (false). Blocking both kinds
// gives false twice. The last row shows that a block on Stripe doesn't touch StripeConnect.
it.each<[BlockedPayments | undefined, PaymentGateway, boolean, boolean]>([
  [undefined, StripeConnect, true, true],
  [{ stripe: false }, Stripe, true, true],
  [{ stripe_connect: { card: true } }, StripeConnect, true, false],
  [{ stripe_connect: { card: true, bank_account: true } }, StripeConnect, false, false],
  [{ stripe: true }, Stripe, false, false],
  [{ stripe: true }, StripeConnect, true, true],
])('blocked %j leaves some way through %s: %s, every way: %s', (blocked, gateway, some, every) => {
  expect(BlockedPaymentMethodHelper.isAllowed(blocked, gateway)).toBe(some);
  expect(BlockedPaymentMethodHelper.isAllowedAll(blocked, gateway)).toBe(every);
});

it('blocks cards and bank accounts apart', () => {
  const isBlocked = (source: PaymentSourceType) =>
    BlockedPaymentMethodHelper.isBlockedStripeConnectPaymentOption({ stripe_connect: { card: true } }, source);
  // The expected list follows the order in which the enum declares its values: Card first, which
  // is blocked, then BankAccount, which isn't. Reordering the enum would break this.
  expect(Object.values(PaymentSourceType).map(isBlocked)).toEqual([true, false]);
});

/**
 * A working gateway that the cases below spread and change in one property at a time.
 */
const connect = { is_active: true, currencies: ['USD'] };

// The first two rows differ in the block list alone: undefined leaves an option even without
// gateways, an empty object doesn't. After that an option needs an active gateway with at least
// one method that isn't blocked.
it.each<[UserPayments['gateway'], BlockedPayments | undefined, boolean]>([
  [{}, undefined, true],
  [{}, {}, false],
  [{ stripe_connect: connect }, { stripe_connect: { card: true } }, true],
  [{ stripe_connect: connect }, { stripe_connect: { card: true, bank_account: true } }, false],
  [{ stripe_connect: { ...connect, is_active: false } }, {}, false],
])('gateways %j with %j blocked leave the payer an option: %s', (gateway, blocked, left) => {
  expect(PaymentGatewayHelper.hasUserAvailablePaymentOption({ gateway }, blocked)).toBe(left);
});

it('takes a currency through the active gateways that know it', () => {
  // `stripe_product` is active but names no currencies, so neither answer may contain it. USD is
  // known to the other two, CAD to `stripe_connect` alone.
  const gateway = { stripe: connect, stripe_product: { is_active: true }, stripe_connect: { ...connect, currencies: ['USD', 'CAD'] } };
  expect(PaymentGatewayHelper.getPaymentGateways({ gateway }, 'USD')).toEqual([Stripe, StripeConnect]);
  expect(PaymentGatewayHelper.getPaymentGateways({ gateway }, 'CAD')).toEqual([StripeConnect]);
});

// Both conditions must hold: Pending without rules gives false, and so does Enabled although its
// rules allow enrolment.
it.each<[FasterPayment | undefined, boolean]>([
  [undefined, false],
  [{ status: FasterPaymentStatus.Pending }, false],
  [{ status: FasterPaymentStatus.Pending, meta: { rules: { enable: { allowed: true } } } }, true],
  [{ status: FasterPaymentStatus.Enabled, meta: { rules: { enable: { allowed: true } } } }, false],
])('%j may be enrolled: %s', (payment, isOffered) => {
  expect(FasterPaymentHelper.isShowAchNotification(payment)).toBe(isOffered);
});

it('chains rules: hidden before forbidden before allowed', () => {
  const [allowed, forbidden, hidden] = [ActionRule.allow(), ActionRule.forbid('code'), ActionRule.hide()];
  // The hidden rule comes last and still wins, so precedence counts and not position. `toBe`
  // compares identity: the chain must hand back the very rule it was given, not a copy.
  expect(ActionRule.chain(allowed, forbidden, hidden)).toBe(hidden);
  expect(ActionRule.chain(allowed, forbidden, allowed)).toBe(forbidden);
  // A check that passes doesn't take the place of the allowed rule before it.
  expect(ActionRule.chain(allowed, ActionRule.check('x', 'code'))).toBe(allowed);
});

it('groups the steps of a payment for lists and their filter', () => {
  // Taken off the class and called bare, so neither function may rely on `this`.
  const { getHistoryStatus, mappingHistoryStatus } = PaymentHistoryHelper;
  for (const status of ['success', 'pending', 'failed']) {
    // Runs the two mappings against each other: the steps that `getHistoryStatus` puts in a group
    // must be the ones that `mappingHistoryStatus` lists for it. Sets are compared, as the order
    // of the steps doesn't matter.
    const found = Object.values(PaymentActionStatus).filter((action) => getHistoryStatus(action) === status);
    expect(new Set(mappingHistoryStatus(status))).toEqual(new Set(found));
  }
  // No filter gives null, but an unknown one gives the string 'null'; the two must not be
  // confused.
  expect([mappingHistoryStatus(''), mappingHistoryStatus('other')]).toEqual([null, 'null']);
  // The cast lets a value from outside the enum through, to show that an unknown step throws
  // instead of falling into some group.
  expect(() => getHistoryStatus('lost' as PaymentActionStatus)).toThrow('Unhandled action "lost"');
});
