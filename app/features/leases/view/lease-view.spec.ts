/*
 * Opens the lease view through its route with played server answers, then compares the texts on
 * the screen and the requests sent with what is expected. The builders give a running lease with
 * two tenants, and a case passes just the fields that matter to it. One helper joins the route,
 * the insurance rule and the answers, so a case only adds a tab, a user or further answers. The
 * last table needs no screen: it calls a date function under a fixed clock.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { documentOf, refusal } from '@app/core/testing/played-host';
import { UserRole } from '@app/core/user/user-role';
import { InsuranceAvailabilityService } from '@app/features/insurance/api/insurance-availability.service';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { UIView } from '@uirouter/angular';
import { LeaseInvoicingType, LeaseStatus, LeaseType } from '../api/lease';
import { leaseViewState } from '../shared/view/lease-view.states';
import { getPassedPercent } from '../shared/view/lease-view-tenancy.component';

/**
 * The contact id is 200 + id, so roommate(1) is contact 201, the tenant in the path. Changes
 * replace whole top-level fields: a new meta or contact has to bring each key the case needs.
 */
const roommate = (id: number, changes: object = {}) => ({
  id,
  is_shared: false,
  is_signature_required: false,
  is_insurance_required: false,
  contact: { id: 200 + id, name: `Tenant <b>${id}</b>`, email: 'ann@demo.test', phone: null, status: 0 },
  meta: { id, has_insurance: false, was_signed: false, is_shared_with_real_user: false },
  ...changes,
});
/**
 * Merged one level deep, like a roommate: a case that alters one key of the property has to spread
 * the old property first.
 */
const lease = (changes: object = {}) => ({
  id: 9,
  name: '1101',
  lease_status: LeaseStatus.Active,
  lease_type: LeaseType.Fixed,
  rent_from: '2026-03-07',
  rent_to: '2027-03-06',
  roommate_invoicing_type: LeaseInvoicingType.Separated,
  additional_occupants: [],
  options_utilities_payers: {},
  move_out_date: null,
  late_fee_settings: null,
  management_fee_settings: null,
  insurance_details: null,
  property: { id: 102, name: 'Maple Court', type: 1, currency: 'USD', country: 'US', fullAddress: '1 Elm St' },
  unit: { id: 4, name: '4B', type: UnitType.Apartment },
  roommates: [roommate(1), roommate(2)],
  files: [],
  files_private: [],
  agreements: [],
  previous_lease: null,
  meta: { id: 9, has_pending_agreements: false },
  rules: { id: 9, renew: { allowed: false }, end: { allowed: true }, delete: { allowed: true } },
  ...changes,
});

/**
 * An abstract state can't be opened itself; it lends its url to its children.
 */
const tenants = { name: 'tenants', parent: 'app.root', url: '/users/tenants', abstract: true };
const form = { name: 'tenants.form', url: '/:id/movein_classic', component: UIView };
const feature: Feature = { states: { landlord: [tenants, form, leaseViewState] } };
const path = '/users/tenants/201/leases/9';
const isInsuranceAvailable = ({ country }: { country: string }) => country === 'US';
/**
 * Options are spread before answers, so a case adds to the two default answers, or overrides one
 * by its key, without losing the other. Providers in the options would replace the insurance
 * service given here.
 */
const open = (changes: object = {}, tab = '', options: Parameters<typeof openScreen>[1] = {}) =>
  openScreen(path + tab, {
    feature,
    providers: [{ provide: InsuranceAvailabilityService, useValue: { isInsuranceAvailable } }],
    ...options,
    answers: { 'GET /leases/9': documentOf(lease(changes)), 'POST /landlord/leases/9/share': {}, ...options.answers },
  });

it.each([
  ['a running lease', { lease_status: LeaseStatus.Active }, ['Edit', 'Change rent', 'End', 'Delete'], true],
  ['a draft', { lease_status: LeaseStatus.NotActive }, ['Complete move in', 'Edit', 'Delete'], false],
  ['one that has ended', { lease_status: LeaseStatus.Ended }, ['Delete'], false],
])('offers for %s what its status allows', async (_what, changes, entries, mayInsure) => {
  const screen = await open(changes, '', { width: 375 });
  const next = await screen.texts('next-steps :is(a, button)');
  // Steps on the screen come first, then the menu entries, and their order counts. The rules of
  // the lease are the same in each row, with end allowed, so a draft lacks End because of its
  // status alone.
  expect([...next, ...(await (await screen.get(MenuHarness)).entries())]).toEqual(entries);
  expect(!!document.querySelector('lease-insurance-banner:not([hidden])')).toBe(mayInsure);
});

it('shares a lease only after a question, in which a name is no markup', async () => {
  const screen = await open();
  await screen.click('Share');
  const question = await screen.get(ConfirmHarness);
  // Had the name been parsed as markup, textContent would read Tenant 1, with the tags gone.
  expect(document.querySelector('[data-test=dialog-content]')!.textContent).toContain('share this lease with Tenant <b>1</b>?');
  await question.decline();
  expect(screen.sent('POST /landlord/leases/9/share')).toEqual([]);
  await screen.click('Share');
  await (await screen.get(ConfirmHarness)).confirm();
  // Only the confirmed question leads to a request. It names the contact, 201, and not the
  // roommate id, 1.
  expect(screen.sent('POST /landlord/leases/9/share')).toEqual([{ tenant_id: '201' }]);
  await screen.texts();
  // One request opened the screen, the other loads the lease again after the share.
  expect(screen.sent('GET /leases/9')).toHaveLength(2);
});

// Texts come in page order, the badge before its button. The second and third rows are both
// pending, but contact status 1 instead of 0 takes away Send again. Without an email there is no
// Share button.
it.each([
  ['has it', { meta: { id: 1, is_shared_with_real_user: true } }, ['Shared']],
  ['has not answered', { is_shared: true }, ['Invitation sent', 'Send again']],
  ['was invited just now', { is_shared: true, contact: { id: 1, name: 'Ann', email: 'ann@demo.test', status: 1 } }, ['Invitation sent']],
  ['has no address', { contact: { id: 1, name: 'Ann', email: null, status: 0 } }, ['Not shared']],
])('says of a tenant who %s whether they see the lease', async (_what, changes, texts) => {
  const screen = await open({ roommates: [roommate(1, changes)] });
  expect(await screen.texts('[data-test=share-status], [data-test=share], [data-test=resend]')).toEqual(texts);
});

it('says of a draft that nobody is invited yet', async () => {
  const screen = await open({ lease_status: LeaseStatus.NotActive, roommates: [roommate(1, { is_shared: true })] });
  expect(await screen.texts('[data-test=share-status], [data-test=resend]')).toEqual(['Not invited yet']);
});

const account = (name: string) => ({ id: 1, name });
/**
 * The rent is split with a client that is null, 33.33 + 66.67 = 100, and the deposit has neither
 * id nor status, as before it is posted.
 */
const money = {
  rent: {
    id: 5,
    account: account('Rent'),
    account_sub: null,
    amount: 100,
    currency: 'USD',
    period: 5,
    day: 31,
    next_date: '2026-04-30',
    split: [
      { amount: 33.33, client: { name: 'Ann' } },
      { amount: 66.67, client: null },
    ],
  },
  deposits: [
    {
      id: null,
      status: null,
      meta: null,
      date: null,
      invoice_date: '2026-03-07',
      account: account('Deposits'),
      paid: 0,
      held: 0,
      account_sub: account('Pet deposit'),
      amount: 500,
      currency: 'USD',
      paid_at: null,
      split: [{ amount: 500, client: { name: 'Ann' } }],
    },
  ],
  additional: [],
};

it('tells what a lease costs, and what each tenant pays of it', async () => {
  const fees = { type_onetime: true, type_onetime_type: 'fixed', type_onetime_amount_fixed: 50 };
  const changes = {
    late_fee_settings: fees,
    late_fee_grace_period: 1,
    options_utilities_payers: { 90: 'tenant', 63: 'landlord', 64: 'null' },
  };
  const screen = await open(changes, '?tab=transaction', { user: 'pm', answers: { 'GET /landlord/leases/9/transactions': money } });
  // Four cells of the rent, then five of the deposit. The null client reads Deleted user, day 31
  // reads last day, and without a date the deposit shows its invoice_date. Held equals paid, both
  // 0, so no held amount follows.
  expect(await screen.texts('tbody td')).toEqual([
    ...['Rent $33.33 Ann $66.67 Deleted user', 'Monthly, last day', 'Apr 30, 2026', '$100.00'],
    ...['Not posted yet', 'Mar 07, 2026', 'Pet deposit $500.00 Ann', '—', '$500.00 Paid $0.00'],
  ]);
  expect(document.querySelector('[data-test=deposit-table] a')).toBeNull();
  expect(await screen.texts('lease-view-utility dt, lease-view-extra-fee dd')).toEqual(['Property Manager', 'Tenant', '$50.00', '1 day']);
});

it('says that the money could not be loaded, and tries again', async () => {
  let isUp = false;
  // The answer is a function, so isUp is read at each request: the first load is refused, the one
  // after Try again succeeds.
  const answers = { 'GET /landlord/leases/9/transactions': () => (isUp ? money : refusal(500)) };
  const screen = await open({}, '?tab=transaction', { answers });
  expect(await screen.texts('placeholder-title')).toEqual(['This page could not be loaded']);
  isUp = true;
  await screen.click('Try again');
  expect(await screen.texts('[data-test=deposit-amount]')).toEqual(['$500.00 Paid $0.00']);
});

it.each([
  ['at home', {}, ['Tenants', 'Lease transactions', 'Agreements', 'Insurance']],
  ['abroad', { property: { ...lease().property, country: 'GB' } }, ['Tenants', 'Lease transactions', 'Agreements']],
])('offers insurance %s', async (_where, changes, tabs) => {
  expect(await (await open(changes)).texts('[role=tab]')).toEqual(tabs);
});

it('shows the policies of the tenant for this lease, but none for a mobile home', async () => {
  const policy = {
    id: 1,
    company_name: null,
    company_website: null,
    policy_number: 'A1',
    effective_date: null,
    expiration_date: null,
    details: null,
    files: [],
    meta: { id: 1, assurant: { coverage_personal_property: 20000, coverage_liability: 100000, deductible: 500 } },
  };
  const answers = { 'GET /contacts/insurances': documentOf([policy]) };
  const screen = await open({}, '?tab=insurance', { answers });
  // Exactly one request, with the ids from the path as strings. The match is partial, so further
  // parameters in the query don't fail it.
  expect(screen.sent('GET /contacts/insurances')).toMatchObject([{ 'filter[contact_id]': '201', 'filter[lease_id]': '9', take: '20' }]);
  expect((await screen.texts('[data-test=Insurance] .is-strong')).join()).toBe('$20,000.00,$100,000.00,$500.00');
});

it('explains that a mobile home can not be insured', async () => {
  const screen = await open({ insurance_details: { isMobileHome: true } }, '?tab=insurance', {
    answers: { 'GET /contacts/insurances': documentOf([]) },
  });
  expect((await screen.texts('[data-test=mobile-home]'))[0]).toContain('mobile / manufactured homes');
});

it('asks for whom policies can name and about the home before it requests insurance', async () => {
  // Country CA makes the address one that has to be corrected before the request goes on. The
  // missing address2 is sent as null in the end.
  const lossPayee = { name: 'Reed', address1: '1 High St', city: 'Austin', state: 'TX', zip: '78701', country: 'CA' };
  const insurance_details = { isMobileHome: null, dwellingType: 'S', constructionTypeMasonry: null, lossPayee };
  const screen = await open({ insurance_details }, '', { answers: { 'PUT /landlord/leases/9/insurance': {} } });
  await screen.click('Request insurance');
  const tenants = await screen.get(SelectHarness.with({ label: 'Tenants' }));
  // Opens the list, presses the button with exactly this text and returns whether the list is
  // still open and what is chosen. A missing button makes the click throw.
  const press = async (button: string) => {
    await tenants.open();
    const found = [...document.querySelectorAll<HTMLElement>('.popup .buttons button')].find(({ textContent }) => textContent === button);
    found!.click();
    return [await tenants.isOpen(), await tenants.value()];
  };
  expect(await press('Cancel')).toEqual([false, '']);
  expect(await press('Select all')).toEqual([false, 'Tenant <b>1</b>, Tenant <b>2</b>']);
  document.querySelector<HTMLElement>('[data-test=request-insurance]')!.click();
  expect((await screen.texts('lease-interested-party-modal')).join()).toContain('Only US address allowed.');
  await screen.click('Save');
  await (await screen.get(ChoiceGroupHarness)).choose('No');
  await screen.click('Continue');
  await screen.texts();
  // One request carries all the answers: No as isMobileHome false, the address with country US,
  // and both tenants by contact id.
  expect(screen.sent('PUT /landlord/leases/9/insurance')).toEqual([
    {
      insurance_details: { ...insurance_details, isMobileHome: false, lossPayee: { ...lossPayee, address2: null, country: 'US' } },
      is_insurance_required: true,
      residents: [201, 202].map((user_client_id) => ({ user_client_id, is_insurance_required: true })),
    },
  ]);
});

it('keeps out members without the right to see leases', async () => {
  // The user may view contacts but has no entry for leases, so the lease isn't even requested.
  const user = { role: UserRole.LandlordAdmin, permissions: [{ section: PermissionSection.Contacts, actions: { view: true } }] };
  const screen = await open({}, '', { user });
  expect(screen.sent('GET /leases/9')).toEqual([]);
});

it.each([
  ['2026-01-01', '2026-12-31', 50],
  ['2026-07-10', '2027-07-09', 0],
  ['2025-01-01', '2025-12-31', 100],
  ['2026-01-01', null, 100],
])('from %s to %s, %d % have passed', (rent_from, rent_to, percent) => {
  // Only Date is faked, so real timers keep running. On 2 July, 182 of the 364 days between the
  // dates of the first row are over, which gives 50. A lease not yet begun gives 0; one that is
  // over or has no end gives 100.
  vi.useFakeTimers({ now: new Date('2026-07-02T12:00:00Z'), toFake: ['Date'] });
  expect(getPassedPercent({ rent_from, rent_to })).toBe(percent);
  vi.useRealTimers();
});
