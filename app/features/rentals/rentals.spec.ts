/*
 * Checks the rental screens and the tenant's home page as a user sees them, through rendered text,
 * harnesses and the address. Each test starts a local host with the listed features, signed in
 * under a name such as tenant, roommate or renter, and opens a screen against it. Where the host's
 * own data does not give the wanted case, a test first sends requests to the host or replaces
 * single answers. Preparatory requests must come before the screen is opened, since it loads its
 * data from the same host.
 */
import { HttpRequest } from '@angular/common/http';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { InsuranceAvailabilityService } from '@app/features/insurance/api/insurance-availability.service';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { TenantHomeComponent } from './home/tenant-home.component';
import { feature } from './rentals.lazy-states';

/**
 * Names the features the local host is started with. The two inner arrays are spread into one flat
 * list, so their split has no effect.
 */
const features = [
  ...[
    'accounting',
    'agreements',
    'applications',
    'autopays',
    'contacts',
    'credit-bureaus',
    'documents',
    'files',
    'inspections',
    'insurance',
    'leases',
  ],
  ...[
    'listings',
    'maintenance',
    'merchant-accounts',
    'messenger',
    'payment-provider',
    'payments',
    'properties',
    'renter-profiles',
    'screenings',
  ],
];
/**
 * Id of the lease that several tests open directly; it has to match a lease in the local host's
 * data.
 */
const CEDAR_ROW = 90_010;

/**
 * The home component is given its own route here so that it can be opened by address. Tab and page
 * are dynamic, so changing them keeps the component instead of building it anew.
 */
const home: NgHybridStateDeclaration = {
  name: 'tenant_home',
  parent: 'app.root',
  url: '/dashboard?tab&page',
  params: { tab: { dynamic: true }, page: { dynamic: true } },
  component: TenantHomeComponent,
};
/**
 * For tests that need nothing but another user; those that alter the host or its answers call
 * openScreen themselves.
 */
const openHome = async (name: string) =>
  openScreen('/dashboard', { feature: { states: { tenant: [home] } }, host: await localHost(features, name) });

// Both rows look at the same lease. The deposit shares add up to $1,000.00 and the rent shares to
// $1,980.00, split 60 to 40 in both cases.
it.each([
  ['tenant', '$600.00', '$1,188.00'],
  ['roommate', '$400.00', '$792.00'],
])('shows the %s their own share of deposit and rent', async (name, deposit, rent) => {
  const screen = await openScreen(`/rentals/${CEDAR_ROW}/view?tab=transaction`, { feature, host: await localHost(features, name) });
  // Keeps the text before the first space, so that words following the amount do not matter.
  expect((await screen.texts('[data-test=deposit-amount]')).map((text) => text.split(' ')[0])).toEqual([deposit]);
  expect((await screen.texts('rental-view-transactions')).join()).toContain(rent);
  expect(await screen.texts('[data-test=landlord]')).toEqual(['Reed Property Management']);
});

// The order of the links is part of the check, as toEqual compares arrays position by position.
it('begins with what is owed, and asks for the signature before the policy', async () => {
  const screen = await openHome('roommate');
  expect((await screen.texts('home-balance [data-test=outstanding]'))[0]).toMatch(/^\$\d/);
  expect(await screen.texts('home-sign-rental-banner explanation-banner a')).toEqual(['Sign agreement', 'Get insurance']);
});

it('says below the button why nothing can be paid online', async () => {
  const host = await localHost(features, 'roommate');
  // Both accounts are rejected before the screen opens, so the home page finds no receiver among
  // them that takes online payments.
  for (const account of ['acct_maple_holdings', 'acct_oak_trust']) {
    await host.answer(new HttpRequest('POST', `http://api.test/dev/payments/accounts/${account}`, { decision: 'reject' }));
  }
  const screen = await openScreen('/dashboard', { feature: { states: { tenant: [home] } }, host });
  expect(await screen.texts('home-balance small')).toEqual(["Receiver doesn't accept online payments."]);
});

it('asks for a policy of another company where the insurer takes no such home', async () => {
  const host = await localHost(features, 'roommate');
  // Passes the request on to the host and changes the answer on its way back: included units
  // become rooms, while other included records stay as they are.
  const rooms = async (request: Parameters<typeof host.answer>[0]) => {
    const answer = (await host.answer(request)) as { included: { type: string; attributes: object }[] };
    const asRoom = (each: (typeof answer.included)[number]) =>
      each.type === 'units' ? { ...each, attributes: { ...each.attributes, type: UnitType.Room } } : each;
    return { ...answer, included: answer.included.map(asRoom) };
  };
  // The key names method and path, so just the answer to the lease list goes through the function
  // above.
  const screen = await openScreen('/dashboard', { feature: { states: { tenant: [home] } }, host, answers: { 'GET /leases': rooms } });
  expect(await screen.texts('home-sign-rental-banner [data-po=insurance-banner] a')).toEqual(['Add own insurance']);
});

it('leads whoever has a single lease to its automatic payment', async () => {
  const host = await localHost(features, 'roommate');
  const single = async (request: Parameters<typeof host.answer>[0]) => {
    const answer = (await host.answer(request)) as { data: { id: string }[] };
    // Ids arrive as text while the constant is a number, hence the conversion before comparing.
    // The rest of the answer is left untouched.
    return { ...answer, data: answer.data.filter(({ id }) => Number(id) === CEDAR_ROW) };
  };
  const screen = await openScreen('/dashboard', { feature: { states: { tenant: [home] } }, host, answers: { 'GET /leases': single } });
  expect(await screen.texts('home-balance [data-test=auto-pay]')).toEqual(['Auto pay']);
});

it('shows what has ended after the other leases', async () => {
  const screen = await openHome('tenant');
  await screen.click('Rentals');
  const hasEnded = (await screen.texts('home-rental-card')).map((text) => text.includes('Ended'));
  // The first ended card stands at index 4 of 5 cards. Together the two numbers prove that four
  // cards without "Ended" come first and a single ended one closes the list.
  expect([hasEnded.indexOf(true), hasEnded.length]).toEqual([4, 5]);
});

it('greets whoever rents nothing with what comes next', async () => {
  const screen = await openHome('renter');
  // The empty array shows that the balance is absent altogether, not merely zero.
  expect([(await screen.texts('home-no-lease h2'))[0], await screen.texts('home-balance')]).toEqual(['Welcome, Jonah', []]);
});

it('has the rent paid by itself once the tenant has confirmed it, and offers the ends of months alone', async () => {
  const screen = await openScreen(`/rentals/${CEDAR_ROW}/view?tab=transaction`, { feature, host: await localHost(features, 'tenant') });
  await (await screen.get(MenuHarness.with({ ancestor: 'column-table' }))).choose('Auto pay');
  const ends = await (await screen.get(SelectHarness.with({ label: 'End date' }))).options();
  // Adds one day in milliseconds and expects the first of a month: January 31 becomes February 1
  // and passes, while January 30 becomes January 31 and fails.
  expect(ends.every((end) => new Date(Date.parse(end) + 86_400_000).getDate() === 1)).toBe(true);
  await (await screen.get(SelectHarness.with({ label: 'Pay with' }))).choose('Visa •••• 4242');
  // This first confirmation leads to the autopay page. There the checkbox has to be ticked before
  // the second confirmation, which brings the tenant back to the transactions.
  await screen.click('Confirm auto pay');
  expect(screen.url).toBe(`/rentals/autopay/${CEDAR_ROW}`);
  await (await screen.get(ControlCheckboxHarness)).toggle();
  await screen.click('Confirm auto pay');
  await screen.click('Ok, got it!');
  expect(screen.url).toBe(`/rentals/${CEDAR_ROW}/view?tab=transaction`);
  expect((await screen.texts('rental-view-transactions')).join()).not.toContain('Set up');
});

it('shows what the landlord has noted of a policy, and lets tenants change their own', async () => {
  const path = `/tenant/rentals/${CEDAR_ROW}/insurance`;
  const nothing = { company_name: null, company_website: null, effective_date: null, expiration_date: null, details: null };
  // A policy with nearly everything empty and no right to edit; the other two are derived from it.
  const noted = { id: 1, type: 2, can_edit: false, policy_number: 'HCM-77', ...nothing, files: [], assurant: null, next_payment: null };
  const dates = { effective_date: '2026-01-01', expiration_date: '2098-01-01' };
  // Order matters in this spread: the dates come after the empty policy and so replace its nulls.
  const own = { ...noted, ...dates, id: 2, can_edit: true, company_name: 'Hill Mutual', company_website: 'https://hill.test' };
  // Starts on 2097-12-31, so it is not yet in force and its header is expected without "Active".
  const next = { ...own, id: 3, can_edit: false, company_name: 'Lake Mutual', effective_date: '2097-12-31' };
  const screen = await openScreen(`/rentals/${CEDAR_ROW}/view?tab=insurance`, {
    feature,
    host: await localHost(features, 'tenant'),
    providers: [{ provide: InsuranceAvailabilityService, useValue: { isInsuranceAvailable: () => true } }],
    answers: { [`GET ${path}`]: [noted, own, next], [`PUT ${path}/2`]: own },
  });
  // Just the policy with can_edit set carries "Edit", and the one without a company name falls
  // back to a general title.
  expect(await screen.texts('rental-insurance-card header')).toEqual(['Renters insurance', 'Hill Mutual Active Edit', 'Lake Mutual']);
  await screen.click('Edit');
  await (await screen.get(InputHarness.with({ label: 'Policy' }))).setValue('HCM-78');
  await screen.click('Update');
  // The request holds the changed policy number alone, so untouched fields are not sent along.
  expect([screen.sent(`PUT ${path}/2`), await screen.notices()]).toEqual([[{ policy_number: 'HCM-78' }], ['Insurance has been updated']]);
});

it('says that a landlord takes no online payments, and offers no button then', async () => {
  const screen = await openScreen('/rentals/autopay/101', { feature, host: await localHost(features, 'tenant') });
  // Two checks in one: the explanation names the landlord, and the empty array shows that no form
  // is drawn.
  expect([await screen.texts('[data-test=stub]'), await screen.texts('form')]).toEqual([[expect.stringContaining('Olivia Bennett')], []]);
});

it('lets whoever pays for rent reporting cancel it, also when it is no longer offered', async () => {
  const host = await localHost(features, 'tenant');
  // Sends straight to the host, past the screen, to prepare the subscription.
  const send = (path: string, body: object) => host.answer(new HttpRequest('POST', `http://api.test${path}`, body));
  const card = { key: 'pk_local_keystead', name: 'Ethan Brooks', last4: '4242', exp_month: 12, exp_year: 2098 };
  // The card has to be stored first, because the subscription below refers to it by the id
  // returned here.
  const { id: payment_method_id } = (await send('/dev/payments/methods', card)) as { id: string };
  const person = { first_name: 'Ethan', middle_name: '', last_name: 'Brooks', birthday: '02/14/1988', ssn: '123-45-6789' };
  const attributes = { ...person, lease_id: 101, payment_method_id };
  await send('/tenant/credit_bureaus', { data: { type: 'credit_bureau', attributes } });
  // Forbids the feature for this user after the subscription exists, which is the very case under
  // test: an existing subscription must still offer its cancellation.
  const package_options = [{ option: FeatureFlagKey.CreditBureaus, feature_flag_forbidden: true }];
  const screen = await openScreen('/rentals/101/view', { feature, host, user: { ...host.user, package_options } });
  expect(await screen.texts('credit-bureau-view .actions > *')).toEqual(['Change card', 'Cancel reporting']);
  await screen.click('Cancel reporting');
  await (await screen.get(InputHarness.with({ label: 'Description' }))).setValue('I move out');
  await screen.click('Confirm');
  expect(await screen.texts('credit-bureau-view p')).toEqual(['Your rent payments are no longer reported.']);
});
