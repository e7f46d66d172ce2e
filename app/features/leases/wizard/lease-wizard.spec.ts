/*
 * Plays the move-in wizard on its screen against canned answers of the host. `openWizard` opens an
 * address with those answers and returns short helpers for reading titles, answering choices and
 * filling fields. The tests then compare what the user sees with the requests that were sent,
 * above all which part of the lease is saved and how often. Drafts come from `draft`, whose
 * `step_info` decides where the wizard starts.
 */
import type { Feature } from '@app/core/portals/feature';
import { documentOf } from '@app/core/testing/played-host';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { LeaseInvoicingType, LeaseStatus, LeaseType } from '../api/lease';
import { states } from '../leases.states';
import '../scenario/lease-scenario.component';
import '../shared/lease-move-in-well-done-modal.component';
import './lease-wizard.component';

const { Combined, Separated } = LeaseInvoicingType;
const { Active, NotActive } = LeaseStatus;
/**
 * There is no right to delete, which is what sets this member apart when the wizard is closed.
 */
const rights = ['leases', 'properties', 'contacts'].map((section) => ({ section, actions: { view: true, create: true } }));
const member = { role: UserRole.LandlordAdmin, permissions: rights };

const feature: Feature = { states: { landlord: states } };

/**
 * Has no email, so the share step can offer to add one.
 */
const tenant = (id: number, name: string) => ({ id, name, role: UserClientRole.Tenant, email: null, status: ContactStatus.Draft });
const [ann, bo, cleo] = [tenant(1, 'Ann'), tenant(2, 'Bo'), tenant(3, 'Cleo')];
const house = {
  id: 5,
  name: 'Oak House',
  type: 1,
  currency: 'USD',
  address1: '1 Oak Street',
  cityAddress: 'Austin',
  units: [{ id: 50, name: '1' }],
};

/**
 * A draft whose tenants are settled and whose other parts are open, so the wizard begins with the
 * rent. `more` replaces whole top-level keys, so a test that changes `step_info` has to give all
 * of its flags.
 */
const draft = (tenants: object[], more: object = {}) => ({
  id: 9,
  name: '1001',
  lease_status: NotActive,
  lease_type: LeaseType.Fixed,
  property_id: 5,
  unit_id: 50,
  rent_from: '2027-01-31',
  rent_to: '2028-01-31',
  roommate_invoicing_type: 1,
  convert_type_after_end: 0,
  residents: tenants.map((user_client) => ({ user_client_id: (user_client as typeof ann).id, is_shared: false, user_client })),
  tenant: tenants[0],
  property: house,
  property_unit: { id: 50, name: '1', price: 900 },
  late_fee_settings: null,
  lease_transactions: { rent: null, deposits: [], additional: [] },
  step_info: { residents: true, transactions: false, notification: false, insurance: false },
  ...more,
});

/**
 * `tenants` are those of the stored draft, not those picked on the screen. `answers` come last in
 * the list and replace a default of the same request, and `options` go to the screen, such as its
 * width or user.
 */
async function openWizard(url: string, tenants: object[], answers: object = {}, options: object = {}) {
  const screen = await openScreen(`/property/5/units/50/leases/${url}`, {
    feature,
    answers: {
      'GET /contacts': documentOf([ann, bo, cleo]),
      'GET /properties': documentOf([house]),
      'GET /leases': documentOf([]),
      'GET /landlord/transactions/accounts?take=9999&section=deposits': {
        list: [{ key: 1, value: 'Deposits', parent_id: null, meta: {} }],
      },
      'POST /landlord/leases/resident': { id: 9 },
      'GET /landlord/leases/9': draft(tenants),
      ...Object.fromEntries(['resident', 'transactions', 'notifications'].map((part) => [`PUT /landlord/leases/9/${part}`, {}])),
      'PUT /landlord/leases/9/activate': {
        id: 9,
        name: '1001',
        tenant: ann,
        property: house,
        property_unit: { id: 50, name: '1' },
        roommates: [{ contact: ann }],
      },
      'GET /units/50': { data: { type: 'units', id: '50', attributes: {} } },
      ...answers,
    },
    ...options,
  });
  return {
    screen,
    // Gives the titles of the steps on screen in their order, so tests can check which questions
    // are asked and which are left out.
    titles: () => screen.texts('ks-wizard-step [data-test=title]'),
    // A step's id is also the id of its element, which tells the choices of several visible steps
    // apart.
    answer: async (step: string, answer: string) => (await screen.get(ChoiceGroupHarness.with({ selector: `#${step} *` }))).choose(answer),
    // Chooses one after the other, since each choice is an action of its own. Choosing a tenant
    // who is already selected takes them out again.
    pick: async (label: string, ...options: string[]) => {
      for (const option of options) await (await screen.get(PickerHarness.with({ label }))).choose(option);
    },
    enter: async (label: string, value: string) => (await screen.get(InputHarness.with({ label }))).setValue(value),
  };
}

const PUT = 'PUT /landlord/leases/9/';

// Starts without a draft, so the first category is created with a POST and the later ones are
// updated with a PUT. With one tenant, no split question may come up on the way.
it('moves one tenant in without a word about shares, and saves each part once', async () => {
  const { screen, titles, answer, pick } = await openWizard('wizard', [ann]);
  await screen.click('Next');
  await pick('Tenants', 'Ann');
  await screen.click('Next');
  // She can't be invited without an address, which can be entered here.
  expect(await screen.texts('[data-test=add-email]')).toEqual(['Add an email']);
  // Ends the first category and thereby saves it. The new draft's id is then found in the address.
  await screen.click('Continue');
  expect(await titles()).toEqual(['Do you want to add automatic Recurring Rent?']);
  expect(screen.url).toContain('lease_id=9');
  await answer('rent_recurring_choice', 'Yes');
  await screen.click('Next');
  await answer('deposit_choice', 'No');
  await answer('convert_to_month_choice', 'No');
  await screen.click('Continue');
  await answer('late_fee_choice', 'No');
  // The no to late fees makes that question the last step, so this click saves the category and
  // activates the lease.
  await screen.click('Complete move in');

  expect(screen.sent('POST /landlord/leases/resident')).toMatchObject([
    { flow: 'simple', property_id: 5, unit_id: 50, residents: [{ user_client_id: 1 }] },
  ]);
  // Nobody enters the 900 in this test. It is the price of the unit in the draft.
  expect(screen.sent(`${PUT}transactions`)).toMatchObject([
    { roommate_invoicing_type: Combined, lease_transactions: { rent: { amount: 900, split: [] }, deposits: [] } },
  ]);
  // A no is saved as well, with both types switched off.
  expect(screen.sent(`${PUT}notifications`)).toMatchObject([{ late_fee_settings: { type_onetime: false, type_daily: false } }]);
  expect(screen.url).toBe('/users/tenants/1/leases/9');
});

// With two tenants but no rent, the split question has to come with the deposit instead.
it('asks without recurring rent for dates alone, and whether the deposit is shared', async () => {
  const { screen, titles, answer, enter } = await openWizard('wizard?lease_id=9', [ann, bo]);
  await answer('rent_recurring_choice', 'No');
  // The dates are asked in place of the amount, as the two steps exclude each other.
  expect(await titles()).toEqual(['Do you want to add automatic Recurring Rent?', 'How long does the lease last?']);
  await screen.click('Next');
  await answer('deposit_choice', 'Yes');
  await enter('Amount', '100');
  await (await screen.get(DatePickerHarness.with({ label: 'Due date' }))).setDate('01/31/2027');
  await screen.click('Next');
  await answer('deposit_split_choice', 'No');
  await answer('convert_to_month_choice', 'Yes');
  await screen.click('Complete move in');
  // No rent is sent as a zero rent and not left out, and the same mark is read as a no when a
  // draft is restored.
  expect(screen.sent(`${PUT}transactions`)).toMatchObject([
    { convert_type_after_end: 1, lease_transactions: { rent: { is_zero: true }, deposits: [{ account_id: 1, amount: 100, split: [] }] } },
  ]);
  // Without rent, the late fee category has no steps, so there is nothing to send for it.
  expect(screen.sent(`${PUT}notifications`)).toEqual([]);
});

it('lets three tenants pay individually only what adds up to the rent', async () => {
  const { screen, titles, answer, enter } = await openWizard('wizard?lease_id=9', [ann, bo, cleo]);
  const share = async (name: string, amount: string) =>
    (await screen.get(InputHarness.with({ selector: `[data-test=${name}] *` }))).setValue(amount);
  const errors = () => screen.texts('.pkl-error');
  await answer('rent_recurring_choice', 'Yes');
  await enter('Rent amount', '100');
  await screen.click('Next');
  await answer('split_choice', 'Yes');
  // 100 divided by three gives 33.33 each, and the cent left over goes to the last tenant.
  expect(await (await screen.get(InputHarness.with({ selector: '[data-test=Cleo] *' }))).value()).toBe('$33.34');
  // Now 3 × 33.33 makes 99.99, one cent less than the rent.
  await share('Cleo', '33.33');
  await screen.click('Next');
  // The click didn't lead on, because the shares are invalid.
  expect((await titles()).at(-1)).toBe('How much does each tenant pay?');
  // The message belongs to the split as a whole and appears once per tenant.
  expect(await errors()).toEqual(Array(3).fill('The shares are $0.01 short.'));

  await share('Cleo', '33.34');
  await screen.click('Next');
  await answer('deposit_choice', 'No');
  await answer('convert_to_month_choice', 'No');
  await screen.click('Continue');
  // The ids of Ann, Bo and Cleo are 1 to 3, which is the index plus one.
  const split = [33.33, 33.33, 33.34].map((amount, index) => ({ amount, client_id: index + 1 }));
  expect(screen.sent(`${PUT}transactions`)).toMatchObject([
    { roommate_invoicing_type: Separated, lease_transactions: { rent: { amount: 100, split } } },
  ]);
});

it('goes on with what is saved, and says what a late fee will be', async () => {
  // Fixes today before the start of the lease. Faking `Date` alone leaves timers running, which
  // the screen needs in order to settle.
  vi.useFakeTimers({ now: new Date('2027-01-02T12:00:00Z'), toFake: ['Date'] });
  const rent = { amount: 800, period: 5, invoice_date: '2027-01-31', meta: { is_zero: false } };
  const saved = {
    lease_transactions: { rent, deposits: [], additional: [] },
    step_info: { residents: true, transactions: true, notification: false, insurance: false },
  };
  const { screen, titles, answer, enter } = await openWizard('wizard?lease_id=9', [ann], {
    'GET /landlord/leases/9': draft([ann], saved),
  });
  // Tenants and transactions are complete, so the wizard opens at the first part that isn't.
  expect(await titles()).toEqual(['Do you want to enable automatic Late fees?']);
  await answer('late_fee_choice', 'Yes');
  await answer('late_fee_options', 'One-time');
  await screen.click('Complete move in');
  // The fee has no amount yet, so completing must not send anything.
  expect(screen.sent(`${PUT}notifications`)).toEqual([]);
  await (await screen.get(SelectHarness.with({ label: 'One-time late fee' }))).choose('Percentage of recurring charges');
  await (await screen.get(SelectHarness.with({ label: 'Grace period' }))).choose('5 days');
  await enter('Percentage', '5');
  // Five days after Jan 31 is Feb 05, the fee follows a day later, and 5 percent of 800 is 40.
  expect(await screen.texts('[data-test=late-fee-explanation]')).toEqual([
    "If the rent of Jan 31, 2027 isn't paid by Feb 05, 2027, a late fee of $40.00 is charged on Feb 06, 2027.",
  ]);
  await screen.click('Complete move in');
  expect(screen.sent(`${PUT}notifications`)).toMatchObject([
    { late_fee_grace_period: 5, late_fee_settings: { type_onetime_type: 'recurring', type_onetime_amount_recurring: 5 } },
  ]);
  // A part that was complete and hasn't been touched isn't sent again.
  expect(screen.sent(`${PUT}transactions`)).toEqual([]);
  vi.useRealTimers();
});

it('keeps both late fees of a lease from elsewhere, until one of them is chosen', async () => {
  const daily = { type_daily: true, type_daily_type: 'fixed', type_daily_amount_fixed: 10, type_daily_limit_amount: 50 };
  const onetime = { type_onetime: true, type_onetime_type: 'fixed', type_onetime_amount_fixed: 25 };
  const saved = {
    lease_transactions: { rent: { amount: 800, period: 5, meta: { is_zero: false } }, deposits: [], additional: [] },
    late_fee_settings: { ...daily, ...onetime },
    late_fee_grace_period: 0,
    step_info: { residents: true, transactions: true, notification: true, insurance: true },
  };
  const { screen, titles, answer } = await openWizard('wizard?lease_id=9', [ann], { 'GET /landlord/leases/9': draft([ann], saved) });
  await screen.click('Late fees');
  // The first two titles are the choices, whether and which, so the slice leaves the amount steps.
  // Both are there, as the stored lease has both fees.
  expect((await titles()).slice(2)).toEqual(['How much is the daily late fee?', 'How much is the one-time late fee?']);
  // Choosing one type resets the other, which is what the request below has to show.
  await answer('late_fee_options', 'One-time');
  expect((await titles()).slice(2)).toEqual(['How much is the one-time late fee?']);
  await screen.click('Complete move in');
  // `objectContaining` is loose about other keys of the request, but compares these settings as a
  // whole. An amount or a limit left over from the daily fee would make the test fail.
  const late_fee_settings = { ...onetime, type_daily: false, type_daily_type: null };
  expect(screen.sent(`${PUT}notifications`)).toEqual([expect.objectContaining({ late_fee_settings })]);
});

it('says who lives there, and lets nobody else move in without a question', async () => {
  const saved = {
    lease_transactions: { rent: { amount: 800, period: 5, meta: { is_zero: false } }, deposits: [], additional: [] },
    step_info: { residents: true, transactions: true, notification: true, insurance: true },
  };
  // Runs until March 2027, while the draft begins in January, so the two leases overlap in the
  // same home.
  const other = {
    id: 8,
    lease_status: Active,
    lease_type: LeaseType.Fixed,
    rent_from: '2026-03-08',
    rent_to: '2027-03-08',
    convert_type_after_end: 0,
    roommates: [bo, cleo].map((contact, index) => ({ id: index + 1, contact })),
  };
  const { screen } = await openWizard('wizard?lease_id=9', [ann], {
    'GET /landlord/leases/9': draft([ann], saved),
    'GET /leases': documentOf([other]),
  });
  const text = expect.stringContaining('Bo and Cleo live here until Mar 08, 2027.');
  expect(await screen.texts('[data-test=other-tenants]')).toEqual([text]);
  await screen.click('Late fees');
  await screen.click('Complete move in');
  // The sentence shown on the screen is repeated as a question before the lease is activated.
  expect(await screen.texts('modal-confirm')).toEqual([text]);
  await (await screen.get(ConfirmHarness)).decline();
  // Declining keeps the lease a draft, and the wizard stays open for the second attempt.
  expect(screen.sent(`${PUT}activate`)).toEqual([]);
  await screen.click('Complete move in');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await screen.texts('modal-confirm')).toEqual([]);
  expect(screen.sent(`${PUT}activate`)).toHaveLength(1);
});

it('offers to take a home off the market once somebody has moved in', async () => {
  const saved = {
    lease_transactions: { rent: { amount: 800, period: 5, meta: { is_zero: false } }, deposits: [], additional: [] },
    step_info: { residents: true, transactions: true, notification: true, insurance: true },
  };
  // The unit has a listing that may be taken down, which is what makes the closing modal offer it.
  const { screen } = await openWizard('wizard?lease_id=9', [ann], {
    'GET /landlord/leases/9': draft([ann], saved),
    'GET /units/50': documentOf({ id: 50, listing: { id: 7, rules: { id: 7, unlist: { allowed: true } } } }),
    'PUT /listings/7/unlist': {},
    'GET /counters': {},
  });
  await screen.click('Late fees');
  await screen.click('Complete move in');
  await screen.click('Unlist');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(screen.sent('PUT /listings/7/unlist')).toHaveLength(1);
  // The hint has to go once the listing is down, while the modal itself may stay.
  expect(await screen.texts('lease-move-in-well-done-modal [data-test=listed]')).toEqual([]);
});

// Going back to one tenant has to remove the split question, although the rent was answered with
// two.
it('asks again for what other tenants change', async () => {
  const { screen, titles, answer, pick } = await openWizard('wizard?lease_id=9', [ann, bo]);
  await answer('rent_recurring_choice', 'Yes');
  await screen.click('Next');
  expect((await titles()).at(-1)).toContain('split');
  await screen.click('Property and tenants');
  // Bo is selected already, so choosing him again removes him and leaves Ann.
  await pick('Tenants', 'Bo');
  await screen.click('Continue');
  // The draft exists, so the tenants are changed with a PUT, and Ann is the one left.
  expect(screen.sent(`${PUT}resident`)).toMatchObject([{ residents: [{ user_client_id: 1 }] }]);
  await screen.click('Next');
  await screen.click('Next');
  // After the rent comes the deposit directly, as there is nobody to split with.
  expect((await titles()).at(-1)).toBe('Do you require a deposit?');
});

// The last value is the number of DELETE requests expected. With the right to delete, closing asks
// about the draft itself. Without it, the question is about unsaved changes and the draft stays.
it.each([
  ['closes it whether the draft shall go', 'landlord', "You're about to delete this lease", 1],
  ['may not delete leases whether to leave, as everybody else', member, 'You will lose any changes made on current section.', 0],
])('asks whoever %s', async (_what, user, question, deleted) => {
  const { screen, answer } = await openWizard('wizard?lease_id=9&redirectUrl=/units', [ann], { 'DELETE /landlord/leases/9': {} }, { user });
  // Makes the wizard changed, without which the member would leave without being asked.
  await answer('rent_recurring_choice', 'Yes');
  // The screen waits for the way out to be open, or closed.
  document.querySelector<HTMLElement>('[data-test=close-wizard]')!.click();
  // Polls for the modal, since the plain DOM click above doesn't wait for the screen as the
  // helpers do.
  await vi.waitFor(() => expect(document.querySelector('modal-confirm')!.textContent).toContain(question));
  document.querySelector<HTMLElement>('modal-confirm [data-test=confirm]')!.click();
  // Both cases end at the `redirectUrl` of the address, whether the draft is deleted or kept.
  await vi.waitFor(() => expect([screen.url, screen.sent('DELETE /landlord/leases/9').length]).toEqual(['/units', deleted]));
});

// At a width of 375 the address of the choice leads on to the wizard, and at 1280 it stays.
// `redirectUrl` has to survive the redirect.
it.each([
  ['phones', 375, '/property/5/units/50/leases/wizard?redirectUrl=%2Funits'],
  ['desks', 1280, '/property/5/units/50/leases/scenario?redirectUrl=%2Funits'],
])('shows %s the way that fits them', async (_what, width, url) => {
  const { screen } = await openWizard(
    'wizard?lease_id=9',
    [ann],
    { 'GET /landlord/leases/9': draft([ann], { lease_status: Active }) },
    { width },
  );
  // A lease that runs is no business of the wizard.
  expect(screen.url).toBe('/users/tenants/1/leases/9');
  await screen.goTo('/property/5/units/50/leases/scenario?redirectUrl=/units');
  expect(screen.url).toBe(url);
});

// Here the choice is the first address opened, whereas the test above gets there from a screen
// that is already running.
it('leads phones on that open the choice by its address', async () => {
  const { screen } = await openWizard('scenario', [ann], {}, { width: 375 });
  expect(screen.url).toBe('/property/5/units/50/leases/wizard');
});
