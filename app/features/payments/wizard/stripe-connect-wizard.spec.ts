/*
 * Plays the company's wizard on a local host, where a test may replace single answers by method
 * and address. open and fill carry the steps that tests share. The first test walks from the
 * company's details to the owners and back; the others start from a prepared account and look at
 * failures, at leaving and at resuming. What counts is the address, the titles on the screen and
 * the requests that were sent.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { type Answers, documentOf, refusal } from '@app/core/testing/played-host';
import { GeoHarness } from '@app/ui/forms/address/testing/geo.harness';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { PhoneHarness } from '@app/ui/forms/phone/testing/phone.harness';
import { ModalService } from '@app/ui/modal/modal.service';
import { openScreen } from '@app/ui/testing/open-screen';
import { StripeConnectAccountActionService } from '../account/stripe-connect-account-action.service';
import { StripeConnectAccountStatus } from '../api/stripe-connect-account-status';
import { feature } from '../payments.lazy-states';

const WIZARD = '/settings/payments/stripe_connect/wizard';
const ACCOUNT = '/payments/stripe_connect/account';

/**
 * The address is added to that of the wizard, so it begins with the kind: '/business', with or
 * without an accountId.
 */
const open = async (address: string, answers: Answers = {}) =>
  openScreen(WIZARD + address, { feature, answers, host: await localHost(['geocode', 'merchant-accounts', 'payments'], 'landlord') });

type Screen = Awaited<ReturnType<typeof open>>;

/**
 * Fills the texts given, plus an address and a phone number that serve the company and the
 * representative alike. The ancestor keeps each lookup within one part of the screen, since a
 * label such as City fits more than one address.
 */
async function fill(screen: Screen, ancestor: string, texts: Record<string, string>): Promise<void> {
  const address = { City: 'Austin', 'State / region': 'TX', 'ZIP / Postal code': '78701' };
  // The fields are set one after another, with the address after the texts; a label in both would
  // take its value from the address.
  for (const [label, text] of Object.entries({ ...texts, ...address }))
    await (await screen.get(InputHarness.with({ label, ancestor }))).setValue(text);
  await (await screen.get(PhoneHarness.with({ ancestor }))).setValue('5125550100');
  await (await screen.get(GeoHarness.with({ ancestor }))).type('1 Main Street');
}

const fillCompany = (screen: Screen) =>
  fill(screen, 'stripe-connect-wizard-business-details', {
    'Legal Business Name': 'Bennett Homes LLC',
    'Employer Identification Number': '123456789',
  });

it('asks a company for itself, its representative and its owners', async () => {
  const screen = await open('/business');
  await fillCompany(screen);
  await screen.click('Submit & next');
  // The id comes from the host, so only its beginning is compared.
  expect(screen.url).toMatch(/\/business\?accountId=acct_/);

  await fill(screen, 'person-fields', {
    'Legal First Name': 'Laura',
    'Legal Last Name': 'Bennett',
    'Job title': 'President',
    SSN: '123456789',
  });
  await (await screen.get(DatePickerHarness)).setDate('04/05/1980');
  // Submitted once with no role ticked, to see the form hold the step back. Ticking Executive then
  // lets the same button through.
  await screen.click('Submit & next');
  expect(await screen.texts('control-checkbox p')).toEqual(['Choose at least one']);
  await (await screen.get(ControlCheckboxHarness.with({ label: 'Executive' }))).toggle();
  await screen.click('Submit & next');

  const question = await screen.get(ChoiceGroupHarness);
  await question.choose('Yes');
  // Cancelling the owner that "Yes" asks for must also take back the answer. Otherwise the
  // question would stand answered with no owner behind it.
  await screen.click('Cancel');
  expect(await question.chosen()).toEqual([]);
  await question.choose('No');
  expect(await screen.texts('control-radio-card-title')).toEqual(['Instant']);

  await screen.click('Back');
  // From here on addOwner answers with a ready person, so no owner's form has to be filled. The
  // first "Yes" above still ran the real method.
  const addOwner = vi.spyOn(TestBed.inject(StripeConnectAccountActionService), 'addOwner');
  const person = { id: 'person_1', first_name: 'Ann', last_name: 'Oak', relationship: {}, requirements: { eventually_due: [] } };
  // The cast lets a person with only a few fields stand for the full type.
  addOwner.mockResolvedValue(person as never);
  await (await screen.get(ChoiceGroupHarness)).choose('Yes');
  // A function, because the titles have to be read anew after every step.
  const titles = () => screen.texts('wizard-step-header-title');
  expect(await titles()).toEqual(['Owners of the company']);
  await screen.click('Back');
  // With an owner on the list, going back must not lead to the question of whether anyone else is
  // one. Joining the titles makes the check hold however many are shown.
  expect((await titles()).join()).not.toContain('anyone else');
});

const { Enabled, Unverified } = StripeConnectAccountStatus;
/**
 * The defaults describe an account only just begun: unverified and without a bank. The tests on
 * leaving change one of the two at a time.
 */
const listed = (status = Unverified, sources_count = 0) =>
  documentOf([{ id: 1, gateway_account_id: 'acct_1', name: 'Oak', is_main: true, type: 'company', status, meta: { sources_count } }]);
const entity = { id: 'acct_1', business_type: 'company', status: Unverified, email: 'ann@demo.test', requirements: { eventually_due: [] } };
/**
 * No owners yet, so the question about them is still open.
 */
const ownerless = { [`GET ${ACCOUNT}/acct_1/business/owners`]: { data: [] } };

// Opening the account succeeds and saving the business fails. The id must be in the address by
// then, so that the second submit goes on with acct_1. The list of sent requests has exactly one
// entry, which proves that no second account was opened.
it('knows the account before anything else can fail, and opens no second one', async () => {
  const screen = await open('/business', {
    [`POST ${ACCOUNT}`]: { id: 'acct_1', meta: { representative: null } },
    [`POST ${ACCOUNT}/acct_1/business`]: refusal(500),
  });
  await fillCompany(screen);
  await screen.click('Submit & next');
  expect(screen.url).toBe(`${WIZARD}/business?accountId=acct_1`);
  await screen.click('Submit & next');
  expect(screen.sent(`POST ${ACCOUNT}`)).toEqual([{ business_type: 'company' }]);
});

// A 404 drops the accountId and shows the first step again. A 500 keeps it in the address and
// shows no step, as the account may still be there; that row goes on to try again.
it.each([
  ['begins anew once the account is gone', 404, `${WIZARD}/business`, ['Business details']],
  ['says that the account could not be read', 500, `${WIZARD}/business?accountId=acct_1`, []],
])('%s', async (_what, status, url, titles) => {
  const screen = await open('/business?accountId=acct_1', { [`GET ${ACCOUNT}/acct_1`]: refusal(status) });
  expect([screen.url, await screen.texts('wizard-step-header-title')]).toEqual([url, titles]);
  if (!titles.length) await screen.click('Try again');
});

// Of the four rows only the first expects a DELETE. One bank, a status other than unverified, or a
// list that can't be read each keep the account, and the user gets out in every case.
it.each([
  ['takes back an account that was only begun', listed(), 1],
  ['leaves one that has a bank', listed(Unverified, 1), 0],
  ['leaves one that was submitted', listed(Enabled), 0],
  ['lets the user go when the host fails', refusal(500), 0],
])('%s', async (_what, accounts, deleted) => {
  // The first reading of the list gets a fresh account, the next one the answer of the row. So the
  // wizard opens alike in all rows, and the refusal strikes only later.
  const lists = [listed(), accounts];
  const screen = await open('/business?accountId=acct_1', {
    'GET /v2/payments/stripe_connect/account': () => lists.shift(),
    [`GET ${ACCOUNT}/acct_1`]: entity,
    [`DELETE ${ACCOUNT}/acct_1`]: {},
    ...ownerless,
  });
  // The first "Close" is declined and must leave the user where they are; the second is confirmed.
  const confirmLeave = vi.spyOn(TestBed.inject(ModalService), 'confirmLeave').mockResolvedValueOnce(false).mockResolvedValue(true);
  await screen.click('Close');
  expect(screen.url).toContain('acct_1');
  await screen.click('Close');
  expect(confirmLeave).toHaveBeenCalledTimes(2);
  expect(screen.sent(`DELETE ${ACCOUNT}/acct_1`)).toHaveLength(deleted);
  expect(screen.url).not.toContain(WIZARD);
});

// Company and representative are both on the account, so the wizard opens at the owners, the first
// thing still unanswered.
it('asks for nothing that the host knows already', async () => {
  const representative = {
    id: 'person_1',
    first_name: 'Ann',
    last_name: 'Lee',
    id_number_provided: true,
    requirements: { eventually_due: [] },
  };
  const screen = await open('/business?accountId=acct_1', {
    'GET /v2/payments/stripe_connect/account': listed(),
    [`GET ${ACCOUNT}/acct_1`]: { ...entity, company: { name: 'Oak', phone: '+15125550100', address: null }, meta: { representative } },
    ...ownerless,
  });
  expect(await screen.texts('wizard-step-header-title')).toEqual(['Does anyone else serve as an owner at your company']);
});
