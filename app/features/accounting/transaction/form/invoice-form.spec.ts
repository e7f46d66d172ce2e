/*
 * Tests the invoice form through whole screens with played answers of the host, and the edit model
 * on its own. `open` starts a page from shared answers, which a test can override by key, and the
 * helpers fill fields by their label. After a click the tests compare what was sent with the
 * expected body, and in some cases where the page went. One sample invoice serves both the clone
 * and the edit tests.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { manualChangeDetection } from '@angular/cdk/testing';
import type { Feature } from '@app/core/portals/feature';
import { documentOf } from '@app/core/testing/played-host';
import { UserClientRole } from '@app/core/user/user-role';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import type { Transaction } from '../api/transaction';
import { PaymentActionService } from '../payments/payment-action.service';
import './invoice-form.component';
import { states as managementFeeStates } from '../fees/management-fee.states';
import { invoiceFormStates } from './invoice-form.states';
import { TransactionEditFormModel } from './transaction-edit-form.model';

const feature: Feature = {
  states: {
    landlord: [
      { name: 'transactions', parent: 'app.root', url: '/transactions', abstract: true },
      ...invoiceFormStates,
      ...managementFeeStates,
    ],
  },
};

const contact = (id: number, name: string, role: UserClientRole) => ({ id, name, role, email: null });
const ethan = contact(1, 'Ethan', UserClientRole.Tenant);
const omar = contact(2, 'Omar', UserClientRole.Tenant);
const kenji = contact(3, 'Kenji', UserClientRole.Professional);
const paula = contact(4, 'Paula', UserClientRole.Professional);
const people = [ethan, omar, kenji, paula];
const home = { type: 1, address1: '1 Oak Street', cityAddress: 'Austin', units: [{ id: 50, name: '1' }] };
const properties = [
  { id: 5, name: 'Oak House', currency: 'GBP', ...home },
  { id: 6, name: 'Elm House', currency: 'USD', ...home },
];
/**
 * Each lease is at Oak House; only its id, also used as its name, differs, so an expected
 * `item_id` tells whose lease was taken.
 */
const lease = (id: number) => ({
  id,
  name: String(id),
  lease_status: 0,
  property_id: 5,
  unit_id: 50,
  unit: { name: '1' },
  property: { name: 'Oak House', type: 1, currency: 'GBP' },
});
const account = (key: number, value: string, can_be_hidden = false) => ({ key, value, parent_id: null, meta: { can_be_hidden } });
/**
 * The keys are the section names, from which the addresses of the account lists are made below.
 */
const charts = {
  property_income: [account(11, 'Rent'), account(8, 'Late fee', true)],
  general_income: [account(90, 'General income'), account(16, 'Other')],
  property_expense: [account(93, 'Service pros')],
};

/**
 * Each of the two tenants has one lease, 10 for client 1 and 20 for client 2. The two POST answers
 * differ in id, so they can be told apart.
 */
const host = {
  'GET /contacts': documentOf(people),
  'GET /properties': documentOf(properties),
  ...Object.fromEntries(
    Object.entries(charts).map(([section, list]) => [`GET /landlord/transactions/accounts?take=9999&section=${section}`, { list }]),
  ),
  'GET /landlord/leases/for_select?take=9999&tenant_id=1': { list: [lease(10)] },
  'GET /landlord/leases/for_select?take=9999&tenant_id=2': { list: [lease(20)] },
  'POST /landlord/transactions': [{ id: 77 }],
  'POST /landlord/transactions/general': [{ id: 78 }],
};

/**
 * Later keys win, so `answers` replaces a shared answer of the same request.
 */
const open = (path: string, answers: object = {}, more: object = {}) =>
  openScreen(path, { feature, user: 'pm', answers: { ...host, ...answers }, ...more });
type Page = Awaited<ReturnType<typeof open>>;

const pick = async (page: Page, label: string, option: string) => (await page.get(PickerHarness.with({ label }))).choose(option);
const enter = async (page: Page, label: string, value: string) => (await page.get(InputHarness.with({ label }))).setValue(value);
const POST = 'POST /landlord/transactions';

it('asks a tenant for money by their lease, and takes that of another one who is to pay', async () => {
  const page = await open('/transactions/income/add');
  await pick(page, 'Category', 'Rent');
  await enter(page, 'Amount', '100');
  await pick(page, 'Contact', 'Ethan');
  // The second choice must drop lease 10 and bring in 20, without anybody picking a lease.
  await pick(page, 'Contact', 'Omar');
  await page.click('Add');
  // Nobody picks a property or a currency: 5, 50 and GBP come with the lease.
  expect(page.sent(POST)).toMatchObject([
    {
      section: 'property_income',
      category: 'income',
      client: { id: 2 },
      currency: 'GBP',
      item_id: 20,
      item_category: 'PropertyUnitLease',
      property_id: 5,
      unit_id: 50,
      transactions: [{ account_id: 11, amount: 100, is_public: true, currency: 'GBP' }],
    },
  ]);
  expect(page.url).toBe('/transactions/77/details');
});

it('sends a general invoice without a property, and keeps the account whoever pays', async () => {
  const page = await open('/transactions/income/add');
  await (await page.get(ChoiceGroupHarness.with({ name: 'section' }))).choose('General');
  expect(await (await page.get(PickerHarness.with({ label: 'Category' }))).value()).toBe('General income');
  await pick(page, 'Category', 'Other');
  await enter(page, 'Amount', '5');
  // Two payers in a row, after account 16 was picked: neither may bring back the default of 90.
  await pick(page, 'Contact', 'Ethan');
  await pick(page, 'Contact', 'Omar');
  await page.click('Add');
  const [body] = page.sent('POST /landlord/transactions/general') as [{ transactions: [object] }];
  expect(body).toMatchObject({ section: 'general_income', item_category: null, transactions: [{ account_id: 16 }] });
  // `toMatchObject` passes over extra keys, so their absence is checked by itself. Disabled
  // controls leave no key at all, not even one with null.
  for (const name of ['item_id', 'property_id', 'unit_id']) expect(body).not.toHaveProperty(name);
});

it('fills in where the chosen service pro has worked, however late the answer for another one comes', async () => {
  const path = '/landlord/professionals/property_association';
  // Kenji's answer names Elm House and comes 300 ms after this line, while Paula's doesn't wait.
  const late = new Promise((resolve) => setTimeout(() => resolve({ property: { id: 6 } }), 300));
  const answers = { [`GET ${path}/3`]: () => late, [`GET ${path}/4`]: { property: { id: 5 }, unit: { key: 50 } } };
  const page = await open('/transactions/expense/add', answers);
  const contacts = await page.get(PickerHarness.with({ label: 'Contact' }));
  // Without this the harness would wait for the page to settle after the first choice, and the
  // answers couldn't overlap.
  await manualChangeDetection(async () => {
    await contacts.choose('Kenji');
    await contacts.choose('Paula');
  });
  await late;
  // Had the late answer been applied, Elm House would stand here.
  expect(await (await page.get(PickerHarness.with({ label: 'Property' }))).value()).toBe('Oak House');
});

it('goes on to the invoice when its payment can’t be recorded, and says when nothing was written', async () => {
  const create = vi.fn().mockRejectedValue(new HttpErrorResponse({ status: 500 }));
  const providers = [{ provide: PaymentActionService, useValue: { create } }];
  let answer: object[] = [];
  // `answer` is read anew at each request, so the second click gets a different one. The address
  // names client and lease, so no contact has to be chosen.
  const page = await open('/transactions/income/add?client_id=1&lease_id=10', { [POST]: () => answer }, { providers });
  await pick(page, 'Category', 'Rent');
  await enter(page, 'Amount', '100');
  await (await page.get(SwitchHarness.with({ label: 'Mark as paid' }))).toggle();
  await page.click('Add');
  // An empty list means that no invoice was written: the form shows the message and can be sent
  // again.
  expect((await page.texts()).join()).toContain('Ooops! Something went wrong on our end. Please try again later.');
  answer = [{ id: 77 }];
  await page.click('Add');
  // One call, not two: the first attempt stopped before the payment. Its rejection on the second
  // still leads to invoice 77.
  expect([create.mock.calls.length, page.url]).toEqual([1, '/transactions/77/details']);
});

it('asks an owner for money at one of their homes, in its currency, and always lets them see it', async () => {
  const owner = contact(5, 'Grace', UserClientRole.Owner);
  // One home is offered, so property 5 is filled in without a choice.
  const page = await open('/transactions/owner_invoice/contribution?client_id=5', {
    'GET /contacts': documentOf([owner]),
    'GET /landlord/transactions/accounts?take=9999&section=owner_contributions': { list: [account(49, 'Owner contribution')] },
    'GET /properties': documentOf(properties.slice(0, 1)),
  });
  await enter(page, 'Amount', '100');
  await page.click('Add');
  expect(page.sent('GET /properties')).toMatchObject([{ 'filter[owner]': '5' }]);
  expect(page.sent(POST)).toMatchObject([
    {
      section: 'owner_contributions',
      category: 'income',
      item_category: null,
      currency: 'GBP',
      property_id: 5,
      transactions: [{ account_id: 49, amount: 100, is_public: true, currency: 'GBP' }],
    },
  ]);
});

it('writes a payment with its invoice, and asks for the number of a check', async () => {
  const page = await open('/transactions/income_payment/add?client_id=1&lease_id=10');
  await pick(page, 'Category', 'Rent');
  await enter(page, 'Amount', '100');
  await (await page.get(SelectHarness.with({ label: 'Method' }))).choose('Cash');
  // Cash needs no details, so the field must not show until a check is chosen.
  expect(await page.texts('[data-test=method-details]')).toEqual([]);
  await (await page.get(SelectHarness.with({ label: 'Method' }))).choose('Check');
  await enter(page, 'Number', '77');
  await page.click('Add');
  expect(page.sent(POST)).toMatchObject([{ transactions: [{ amount: 100 }], payments: [{ method: 4, method_details: '77' }] }]);
});

/**
 * Of 50, a balance of 20 is open, so 30 is paid or discounted; the edit tests take that as their
 * limit.
 */
const invoice = {
  id: 7,
  category: 'income',
  account_id: 8,
  date: '2026-03-31',
  amount: 50,
  balance: 20,
  currency: 'GBP',
  details: 'Late',
  is_public: false,
  client_id: 1,
  item_id: 10,
  property_id: 5,
  unit_id: 50,
  files: [],
  meta: { id: 7, account_section: 'property_income' },
};

it('clones an invoice as it is: hidden from the owner, and with its day', async () => {
  const page = await open('/transactions/clone/7', { 'GET /transactions/7': documentOf(invoice) });
  await page.click('Add');
  // The day goes out in another format but is still 31 March, and `is_public` stays false although
  // a new invoice starts with true.
  expect(page.sent(POST)).toMatchObject([
    {
      section: 'property_income',
      client: { id: 1 },
      item_id: 10,
      property_id: 5,
      unit_id: 50,
      transactions: [{ account_id: 8, date: '03/31/2026', amount: 50, is_public: false, details: 'Late' }],
    },
  ]);
});

it('clones a management fee for whoever is chosen to pay it', async () => {
  const fee = { ...invoice, category: 'expense', account_id: 35, meta: { id: 7, account_section: 'management_fees' } };
  const page = await open('/management_tools/clone/7', {
    'GET /transactions/7': documentOf(fee),
    'GET /contacts': documentOf([contact(5, 'Grace', UserClientRole.Owner)]),
    'GET /landlord/transactions/accounts?take=9999&section=management_fees': { list: [account(35, 'Management fee')] },
    'POST /landlord/transactions/management_fee': [{ id: 79 }],
  });
  // The fee carries client 1, yet the contact starts empty and has to be chosen.
  expect(await (await page.get(PickerHarness.with({ label: 'Contact' }))).value()).toBe('');
  await pick(page, 'Contact', 'Grace');
  await page.click('Add');
  // The property is that of the copied fee, while the client is the one just chosen.
  expect(page.sent('POST /landlord/transactions/management_fee')).toMatchObject([{ client: { id: 5 }, property_id: 5 }]);
});

// With 50 − 20 = 30 settled, 29.99 is too little and 30 is enough. In the last row nothing is
// settled, yet 0 is refused as well.
it.each([
  ['less than is paid and discounted', {}, 29.99, false],
  ['just that', {}, 30, true],
  ['nothing', { balance: 50 }, 0, false],
])('an edit takes %s: %o, %d → %s', (_what, changes, amount, isValid) => {
  const { controls } = new TransactionEditFormModel({ ...invoice, ...changes } as unknown as Transaction).formGroup;
  controls.amount.setValue(amount);
  expect(controls.amount.valid).toBe(isValid);
});

it('lets nobody raise what somebody else has paid some of', () => {
  const raised = (paid: number, isForOther: boolean) => {
    const { controls } = new TransactionEditFormModel({ ...invoice, paid } as unknown as Transaction, isForOther).formGroup;
    // One cent more than the invoice has: 50 becomes 50.01.
    controls.amount.setValue(controls.amount.value! + 0.01);
    return controls.amount.valid;
  };
  // Only a part payment together with `isForOther` blocks the raise; either one alone lets 50.01
  // through.
  expect([raised(40, true), raised(0, true), raised(40, false)]).toEqual([false, true, true]);
});
