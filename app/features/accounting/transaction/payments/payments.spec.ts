/*
 * Tests the payment forms, the options for payment methods, and the service that judges a payment
 * by its viewer. The form tests create the models directly from small fixtures and often read the
 * value of the group, where a missing key means a disabled control. The service tests use TestBed
 * and replace UserService alone, so the viewer's role is set while the services under test do
 * their real work.
 */
import { TestBed } from '@angular/core/testing';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { RefundCode } from '@app/features/payments/api/refund-code';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { Payment } from '../api/payment';
import { PaymentMethod } from '../api/payment-method';
import type { Transaction } from '../api/transaction';
import { TransactionCategory } from '../api/transaction-terms';
import { PaymentFormModel, PaymentRefundFormModel } from './payment.form';
import { PaymentMethodHelper } from './payment-method.helper';
import { PaymentService } from './payment.service';

const { Cash, Check, PaymentsCard } = PaymentMethod;
const today = DateTime.from('2026-01-20');
/**
 * Cast because it is only a fragment; the form model takes the client's id and the balance from
 * it.
 */
const invoice = { date: '2026-01-02', balance: 60, client: { id: 7 } } as unknown as Transaction;
/**
 * Amount and refundable differ on purpose of the checks: a refund form that started from the wrong
 * one would show 40 instead of 30.
 */
const payment = { date: '2026-01-05', amount: 40, refundable: 30, client_id: 8, method: Check, method_details: '1042', files: [] };
const paid = (changes: object = {}) => ({ ...payment, ...changes }) as unknown as Payment;

it('offers ways to pay by name, "Other" at the end', () => {
  expect(PaymentMethodHelper.getFormMethodOptions().map(({ value }) => value)).toEqual([
    ...['ACH', 'Cash', "Cashier's check", 'Check', 'Credit card', 'Direct deposit', 'EFT', 'Electronic payment', 'Money order', 'Other'],
  ]);
  // The full list is longer than the ten methods that a form offers.
  expect(PaymentMethodHelper.getMethodOptions()).toHaveLength(17);
  expect(PaymentMethodHelper.getMethodOptions().at(-1)?.value).toBe('Other');
});

it('asks for what is left, and keeps the number of a check while another method is chosen', () => {
  const { formGroup } = new PaymentFormModel(invoice, undefined, 60, today);
  const { amount, method, method_details } = formGroup.controls;
  expect(formGroup.value).toMatchObject({ client_id: 7, date: '01/20/2026', amount: 60, method: null });
  // No method is chosen yet, so the field for its number is closed.
  expect(method_details.disabled).toBe(true);
  // Values just outside the two ends of the permitted range, 0.01 to 60.
  for (const value of [0, 60.01]) {
    amount.setValue(value);
    expect(amount.valid).toBe(false);
  }
  method.setValue(Check);
  method_details.setValue('1042');
  // Cash closes the number field without clearing it. The number therefore vanishes from the value
  // of the form, yet is back as soon as Check is chosen again.
  method.setValue(Cash);
  expect(formGroup.value).not.toHaveProperty('method_details');
  method.setValue(Check);
  expect(formGroup.value.method_details).toBe('1042');
});

// Each row gives a title, changes to the fixture, the patch mode and the keys that stay open. No
// row lists client_id, because an existing payment locks it.
it.each([
  ['a check', {}, false, ['date', 'amount', 'details', 'method', 'method_details', 'files']],
  ['a reconciled check', {}, true, ['details', 'method', 'method_details', 'files']],
  ['an online payment', { method: PaymentsCard, online: { gateway: PaymentGateway.StripeConnect } }, true, ['details', 'files']],
])('lets %s be changed', (_what, changes, isPatch, open) => {
  // The keys are compared in order, so the expected lists follow the order of the controls in the
  // form group.
  expect(Object.keys(new PaymentFormModel(invoice, paid(changes), 100, today, isPatch).formGroup.value)).toEqual(open);
});

it('gives back what is left of a payment, and no more', () => {
  const { amount, method, method_details } = new PaymentRefundFormModel(paid()).formGroup.controls;
  expect(amount.value).toBe(30);
  // One cent above the refundable 30.
  amount.setValue(30.01);
  // A refund form insists on the number for a method that has one, so an empty one is invalid
  // while Check is chosen.
  method_details.setValue('');
  expect([amount.valid, method_details.valid]).toEqual([false, false]);
  method.setValue(Cash);
  expect(method_details.disabled).toBe(true);
  const cameOnline = (online: object) => new PaymentRefundFormModel(paid({ method: PaymentsCard, method_details: null, online })).formGroup;
  // The form is valid although method_details is null and required, because Angular doesn't
  // validate a disabled control.
  expect([cameOnline({ token: 'pi_1' }).controls.method.disabled, cameOnline({ token: 'pi_1' }).valid]).toEqual([true, true]);
  // Two reasons why money can't return online: there is no token, or there is one along with a
  // refusal. Both must open the method and start it empty instead of keeping PaymentsCard.
  for (const online of [{ is_entity_deleted: true }, { token: 'pi_1', refund_refusal: RefundCode.InitiationTimeLimit }]) {
    const { method: other } = cameOnline(online).controls;
    expect([other.enabled, other.value]).toEqual([true, null]);
  }
});

describe('from the side of whoever looks', () => {
  const { Income, Expense, Credits } = TransactionCategory;
  // Must run once per test and before anything is injected, since TestBed can't be configured
  // after its injector has been created.
  const look = (role: UserRole) => {
    const userService = { user: () => ({ id: 1, role }), isLandlordStack: () => role === UserRole.Landlord };
    TestBed.configureTestingModule({ providers: [{ provide: UserService, useValue: userService }] });
    return TestBed.inject(PaymentService);
  };

  // The first and last rows differ only in the role of the viewer, which shows that the stored
  // category alone doesn't decide.
  it.each([
    ['a tenant pays', UserRole.Landlord, Income, UserClientRole.Tenant, true],
    ['an owner pays', UserRole.Landlord, Income, UserClientRole.Owner, false],
    ['a tenant is paid', UserRole.Landlord, Expense, UserClientRole.Tenant, false],
    ['the tenant looks at it', UserRole.Tenant, Income, UserClientRole.Tenant, false],
  ])('takes more than an invoice asks when %s: %s, %s, %s → %s', (_when, role, category, client, isAllowed) => {
    expect(look(role).isAllowedToMakeOverPayment({ category, user_payer_id: 1, client: { role: client } })).toBe(isAllowed);
  });

  // The second and third rows differ only in undefined against null, and just the null counts as a
  // payout history. The last shows that a refund overrules both income and history.
  it.each([
    [{ category: Credits }, {}, true, true],
    [{ category: Expense }, { payout_history: undefined }, false, false],
    [{ category: Expense }, { payout_history: null }, false, true],
    [{ category: Income }, { is_refund: true, payout_history: null }, false, false],
  ])('knows of %o and %o whether it is an income: %s, and has a payout: %s', (transaction, changes, isIncome, hasPayout) => {
    // The changes are spread last so that a row can override is_refund.
    const shown = { is_refund: false, transaction: { user_payer_id: 1, ...transaction }, ...changes };
    const service = look(UserRole.Landlord);
    expect([service.isIncomePayment(shown), service.isShowPayoutHistoryIcon(shown)]).toEqual([isIncome, hasPayout]);
  });
});
