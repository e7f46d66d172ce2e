/*
 * Tests the page of an invoice as its user meets it, against played answers, along with two plain
 * functions that need no screen. `open` starts the screen from the shared records below, and a
 * test overrides just the answers or fields it is about. Most of the checks then compare texts on
 * the screen or the requests that were sent. The sums and dates of the shared records depend on
 * each other, so changing one can break tests far from it.
 */
import { documentOf, refusal } from '@app/core/testing/played-host';
import { UserClientRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { ModalHarness } from '@app/ui/modal/testing/modal.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../accounting.lazy-states';
import type { Payment } from '../api/payment';
import { PaymentMethod } from '../api/payment-method';
import type { TransactionDiscount } from '../api/transaction';
import { TransactionAccountSection, TransactionAccountType } from '../api/transaction-account';
import { TransactionCode } from '../api/transaction-code';
import { TransactionStatus } from '../api/transaction-status';
import { TransactionCategory } from '../api/transaction-terms';
import { toPaymentRows } from './payment-rows';
import { getPaidPercent } from './transaction-view-paid-progress.component';

const yes = { allowed: true };
/**
 * A refusal carries the code of its reason along with the flag.
 */
const no = (code: TransactionCode) => ({ allowed: false, code });
const ann = { id: 7, name: 'Ann Lee', role: UserClientRole.Tenant, relation_id: 70, status: ContactStatus.Accepted };
/**
 * What may be done with the invoice. Applying a deposit is refused from the start, which is why
 * the menu test finds that entry disabled without changing it.
 */
const rules = {
  id: 5,
  can_edit: yes,
  can_delete: yes,
  can_void: yes,
  can_unvoid: { allowed: false },
  can_record_payment: yes,
  can_apply: no(TransactionCode.NothingHeld),
  can_add_discount: yes,
};
/**
 * Dated after the payment below, so it takes the first row of the table and the payment the last.
 * Tests find them by `tr:first-child` and `tr:last-child`.
 */
const discount = {
  id: 3,
  date: '2026-01-02',
  amount: 10,
  details: 'A cold week',
  rules: { id: 3, can_edit: yes, can_delete: yes },
};
/**
 * The sums have to agree: 100 less 40 paid and 10 of discount leaves the balance of 50.
 */
const invoice = {
  id: 5,
  status: TransactionStatus.Partial,
  category: TransactionCategory.Income,
  amount: 100,
  paid: 40,
  balance: 50,
  currency: 'USD',
  date: '2026-01-01',
  created_at: '2025-12-20 10:00:00',
  details: null,
  void_reason: null,
  is_recurring: false,
  is_public: true,
  meta: { id: 5, is_latefee: false, account_section: TransactionAccountSection.PropertyIncome },
  rules,
  client: ann,
  clients: [ann],
  account: { id: 98, name: 'Rent', type: TransactionAccountType.Income },
  discounts: [discount],
  leases: [],
  recurring: null,
  files: [{ id: 1, name: 'Invoice.pdf', ext: 'pdf', size: 10 }],
  property: null,
  unit: null,
};
/**
 * Its amount is the 40 that the invoice gives as `paid`, and its one file is the second that the
 * page lists.
 */
const payment = {
  id: 9,
  transaction_id: 5,
  date: '2025-12-30',
  amount: 40,
  refunded: 0,
  spent_on: [],
  refundable: 40,
  currency: 'USD',
  details: null,
  method: PaymentMethod.Check,
  method_details: '1042',
  status: PaymentStatus.Success,
  is_refund: false,
  is_reconciled: false,
  online: null,
  client: ann,
  user: null,
  rules: { id: 9, can_edit: yes, can_refund: yes, can_delete: yes },
  files: [{ id: 2, name: 'Check.jpg', ext: 'jpg', size: 10 }],
};

/**
 * Both arguments are spread last and so win over the defaults. The merge is shallow: whoever
 * changes one entry of `meta` or `rules` must pass the whole object, or the other entries are
 * lost.
 */
const open = (answers: object = {}, record: object = {}) =>
  openScreen('/transactions/5/details', {
    feature,
    answers: {
      'GET /transactions/5': documentOf({ ...invoice, ...record }),
      'GET /transactions/payments': documentOf([payment]),
      ...answers,
    },
  });

// Discounts lower what is to be paid rather than count as paid: 45 of 100 less 10 is 45 of 90, so
// 50 percent. Where nothing is to be paid, as with an amount of 0 or discounts of 99.9 and 0.1 on
// 100, the line is full, though a plain division would be 0 by 0.
it.each([
  [{ amount: 0.3, paid: 0.3, discounts: [] }, 100],
  [{ amount: 100, paid: 45, discounts: [{ amount: 10 }] }, 50],
  [{ amount: 100, paid: 0, discounts: [{ amount: 99.9 }, { amount: 0.1 }] }, 100],
  [{ amount: 0, paid: 0, discounts: [] }, 100],
])('fills the line of %o to %s percent', (sums, percent) => {
  expect(getPaidPercent(sums)).toBe(percent);
});

// On the same day the higher id comes first, so 2 stands before 1. Discount 30, of 31 December,
// falls between 2 January and 30 December. Payment 6 is of 15 December, later than 4 and 5, yet
// stays last: it belongs to a further page, and rows already shown must not move.
it('orders payments and discounts by day across the turn of a year, and adds further pages below', () => {
  const paid = ['2026-01-02', '2026-01-02', '2025-12-30', '2025-12-01', '2025-11-01', '2025-12-15'];
  const payments = paid.map((date, index) => ({ id: String(index + 1), date }) as Payment);
  const rows = toPaymentRows(payments, [{ id: '30', date: '2025-12-31' } as TransactionDiscount]);
  expect(rows.map(({ item }) => item.id)).toEqual(['2', '1', '30', '3', '4', '5', '6']);
});

it('shows what is left and paid, who pays, and the files of both', async () => {
  const screen = await open();
  expect(await screen.texts('[data-test=balance], [data-test=paid-amount], [data-test=payer-payee], [data-test=discounts]')).toEqual([
    ...['$50.00 Left', '$40.00 Paid', 'Ann Lee', '−$10.00'],
  ]);
  // The discount of 2 January comes before the check of 30 December. Each description ends with
  // the item's own details: the note of the discount, the number of the check.
  expect(await screen.texts('[data-test=payment-description]')).toEqual(['Discount A cold week', 'Check 1042']);
  expect(await screen.texts('[data-test=file-item]')).toHaveLength(2);
});

it('shows the files of the invoice when its payments can not be read, and reads them again', async () => {
  // The answer for the payments is a function, so it looks at this flag at each request and can
  // fail first and succeed later within one screen.
  let isUp = false;
  const screen = await open({ 'GET /transactions/payments': () => (isUp ? documentOf([payment]) : refusal(500)) });
  // The file of the invoice alone: the failed payments must not take it away.
  expect(await screen.texts('[data-test=file-item]')).toHaveLength(1);
  isUp = true;
  await screen.click('Try again');
  expect(await screen.texts('[data-test=file-item]')).toHaveLength(2);
});

it('records a payment with what it has shown as left, and goes on with what another window has left', async () => {
  // Stands for the balance on the server. The reading of the invoice and the answer to a payment
  // both use it, so they stay in step.
  let left = 50;
  const told = 'This invoice has changed meanwhile: 20.00 is left to pay.';
  // The first call finds 50, lowers it to 20 and refuses, as if someone else had paid 30
  // meanwhile. The second finds 20 and accepts. The key `payments.0.amount` leads the message to
  // the Amount field of the first payment.
  const pay = () => {
    if (left === 20) return [];
    left = 20;
    return refusal(422, { errors: { 'payments.0.amount': [told] } });
  };
  const screen = await open({
    'GET /transactions/5': () => documentOf({ ...invoice, balance: left }),
    'POST /landlord/transactions/payments': pay,
  });
  await screen.click('Mark as paid');
  await screen.click('Record payment');
  const amount = await screen.get(InputHarness.with({ label: 'Amount' }));
  expect(await amount.errorText()).toBe(told);
  await amount.setValue('20');
  await screen.click('Record payment');
  // Each request names the balance the user had before them: 50 at first, and 20 after the
  // refusal. The second shows that the form has taken over the new balance and not just the amount
  // typed in.
  const sent = [50, 20].map((balance) => ({ payments: [expect.objectContaining({ transaction_id: '5', amount: balance, balance })] }));
  expect(screen.sent('POST /landlord/transactions/payments')).toEqual(sent);
  // No dialog is left open once the payment is accepted.
  expect(await screen.texts('modal-container')).toEqual([]);
});

it('sends of an edited invoice what was changed alone: another window may have changed the rest', async () => {
  // The one account to choose from has the key 98, which the test also gives the invoice as
  // `account_id`, so the form opens with an account it knows.
  const accounts = { list: [{ key: 98, value: 'Rent', parent_id: null, meta: { can_be_hidden: false } }] };
  const answers = {
    'GET /landlord/transactions/accounts?take=9999&section=property_income': accounts,
    'PUT /landlord/transactions/5': {},
  };
  const screen = await open(answers, { account_id: 98 });
  await screen.click('Edit');
  await (await screen.get(InputHarness.with({ label: 'Amount' }))).setValue('120');
  await screen.click('Save');
  // The whole body is compared, so an unchanged field that was sent along would fail the test.
  expect(screen.sent('PUT /landlord/transactions/5')).toEqual([{ amount: 120 }]);
});

it('hides nothing that can not be done now, and says why', async () => {
  const screen = await open(
    {},
    { rules: { ...rules, can_record_payment: no(TransactionCode.IsPaid), can_delete: no(TransactionCode.HasPayments) } },
  );
  const menu = await screen.get(MenuHarness.with({ ancestor: '.view-head' }));
  // The first list has every entry, the second those that can be chosen. Missing from the second
  // are "Mark as paid" and "Delete", refused by this test, and "Apply deposit", refused by the
  // shared rules.
  expect(await menu.entries()).toEqual(['Mark as paid', 'Apply deposit', 'Add discount', 'Void', 'Clone', 'Make recurring', 'Delete']);
  expect(await menu.entries({ isEnabled: true })).toEqual(['Add discount', 'Void', 'Clone', 'Make recurring']);
});

// The same request serves both; `is_latefee` changes the name of the entry and the title of the
// dialog.
it.each([
  ['Void', false, 'Void transaction'],
  ['Waive', true, 'Waive transaction'],
])('offers to %s, and tells who will read the reason', async (name, is_latefee, title) => {
  const meta = { ...invoice.meta, is_latefee };
  const screen = await open({ 'POST /landlord/transactions/5/void': {} }, { meta });
  await (await screen.get(MenuHarness.with({ ancestor: '.view-head' }))).choose(name);
  const modal = await screen.get(ModalHarness);
  expect([await modal.getTitle(), await modal.getText()]).toEqual([title, expect.stringContaining('visible to the connected payer/payee')]);
  await screen.click('Confirm');
  // The reason may stay empty: confirming at once sends an empty text.
  expect(screen.sent('POST /landlord/transactions/5/void')).toEqual([{ void_reason: '' }]);
  // One reading to open the page and one after the change.
  expect(screen.sent('GET /transactions/5')).toHaveLength(2);
});

// The limit is the balance with the discount being edited given back: 50 left and its own 10 make
// 60. So 60.01 is refused and 60 passes.
it('takes no more off than is left, an old discount apart', async () => {
  const screen = await open({ 'PUT /landlord/transactions/discounts/3': {} });
  await (await screen.get(MenuHarness.with({ ancestor: 'tr:first-child' }))).choose('Edit');
  const amount = await screen.get(InputHarness.with({ label: 'Amount' }));
  await amount.setValue('60.01');
  await screen.click('Confirm');
  expect(await amount.errorText()).toBe('No more than $60.00 is left to pay');
  await amount.setValue('60');
  await screen.click('Confirm');
  // A single request: the refused 60.01 was stopped in the form and never sent.
  expect(screen.sent('PUT /landlord/transactions/discounts/3')).toEqual([{ amount: 60 }]);
});

it('deletes with a recurring invoice what is chosen, and leaves its page', async () => {
  // Deleting leads on to the list of transactions, which asks for its items and its statistics, so
  // both need an answer here.
  const list = { 'GET /transactions': documentOf([]), 'GET /transactions/statistics': documentOf({ id: 1 }) };
  const screen = await open({ 'DELETE /landlord/transactions/5': {}, ...list }, { is_recurring: true });
  await (await screen.get(MenuHarness.with({ ancestor: '.view-head' }))).choose('Delete');
  // The label of a choice is its title and its explanation read as one text, without a space
  // between them.
  await (await screen.get(ChoiceGroupHarness)).choose('This and future invoicesThose that were due before stay.');
  await screen.click('Delete');
  expect([screen.sent('DELETE /landlord/transactions/5'), screen.url]).toEqual([[{ option: 'future' }], '/transactions']);
});

it('stays on the page when a payment is deleted', async () => {
  const screen = await open({ 'DELETE /landlord/transactions/payments/9': {} });
  await (await screen.get(MenuHarness.with({ ancestor: 'tr:last-child' }))).choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  // The texts are not used; reading them gives the page time to settle before its requests are
  // counted.
  await screen.texts();
  // Two readings of the invoice, the first and one after the payment is gone, at an unchanged
  // address.
  expect([screen.sent('GET /transactions/5').length, screen.url]).toEqual([2, '/transactions/5/details']);
});
