/*
 * Tests the wizard at two depths. The first group builds a form directly and checks which
 * questions are asked, what the requests contain and which start dates are possible. The second
 * opens real screens against a local host and clicks through the purchase, with a refused first
 * try, and through the recording of another company's policy. Both purchase screens and form tests
 * depend on the order and conditions of the steps, so a new question may have to be added here as
 * well.
 */
import { HttpRequest } from '@angular/common/http';
import type { Feature } from '@app/core/portals/feature';
import { localHost } from '@app/core/testing/local-host';
import { type Answers, refusal } from '@app/core/testing/played-host';
import type { User } from '@app/core/user/user';
import { StripeSdkService } from '@app/features/payments/api/stripe-sdk.service';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { openScreen } from '@app/ui/testing/open-screen';
import { InsuranceAvailabilityService } from '../api/insurance-availability.service';
import { AssurantPaymentType, planOf } from '../api/insurance-quote';
import { InsuranceProvider } from '../api/insurance-terms';
import { insuranceStates } from '../shared/insurance.states';
import { InsurancePurchaseForm } from './insurance-purchase.form';
import { purchaseSteps, quoteSteps } from './insurance-purchase-steps';
import type { InsuredRental } from './insured-rental';

/**
 * The insurance states are registered beside a bare abstract rental state, without the rest of the
 * rental screens.
 */
const feature: Feature = {
  states: { tenant: [{ name: 'rental', parent: 'app.root', url: '/rentals', abstract: true }, ...insuranceStates] },
};
const user = { firstName: 'Ethan', lastName: 'Brooks', phone: '12125550104' } as User;

/**
 * Holds just the fields that the form reads, hence the cast. By default it is an apartment,
 * insurance isn't required and there are no earlier policies.
 */
function formFor(state: string, type = UnitType.Apartment, isRequired = false, policies: object[] = []) {
  const property = { state, address1: '8 Bay Street', city: 'Tampa', zip: '33602' };
  const rental = { property, unit: { type }, rent_from: '2026-01-01', insurance_details: null, roommates: [], policies };
  return new InsurancePurchaseForm(rental as unknown as InsuredRental, isRequired, user);
}

/** What is asked of whoever answers every question with No. */
function asked(form: InsurancePurchaseForm): string {
  const ways = { isDateKnown: false, quote: async () => undefined, leave: () => undefined };
  // Applies the conditions itself, without a wizard. On a fresh form the answers are null, which
  // the conditions treat as No, and the bills go elsewhere.
  const steps = [...quoteSteps(form, ways), ...purchaseSteps(form)].filter(({ when }) => !when || when());
  return steps.map(({ title }) => title).join('\n');
}

// The patterns are matched against titles only, so a text that moves into a description is no
// longer found.
it.each([
  ['FL', /Acts of God/],
  ['TX', /vandalism, fire/],
  ['OH', /storms, floods/],
  ['AL', /brick, stone/],
  ['NC', /brick, stone/],
  ['RI', /arson/],
])('asks in %s what is asked there alone', (state, question) => {
  expect(asked(formFor(state))).toMatch(question);
  // The question must also be absent elsewhere. Ohio serves for comparison, and Texas stands in
  // when Ohio itself is tested.
  expect(asked(formFor(state === 'OH' ? 'TX' : 'OH'))).not.toMatch(question);
});

it('asks about mobile homes only where the tenant says what kind of home it is', () => {
  const isAsked = (...home: [UnitType, boolean]) => asked(formFor('OH', ...home)).includes('mobile home');
  // In order: a single unit is asked; the same unit with required insurance isn't, as its type is
  // fixed; a condo isn't.
  expect([isAsked(UnitType.SingleUnit, false), isAsked(UnitType.SingleUnit, true), isAsked(UnitType.Condo, false)]).toEqual([
    true,
    false,
    false,
  ]);
});

// Answers are given first and their steps hidden afterwards, with the old values still in the
// controls.
it('sends no answer of a step that is hidden by now', () => {
  const form = formFor('FL', UnitType.SingleUnit);
  form.losses.setValue(true);
  form.lossesNumber.setValue({ numberOfLosses: 1, dateOfLosses: '01/02/2026' });
  form.isMobileHome.setValue(false);
  expect(form.readQuote()).toMatchObject({ numberOfLosses: 1, isMobileHome: false });
  form.losses.setValue(false);
  // The type of an apartment hides the question about mobile homes, while its answer stays false
  // in the form.
  form.date.patchValue({ dwellingType: formFor('FL').date.getRawValue().dwellingType });
  // The pattern is case-sensitive: it finds numberOfLosses, dateOfLosses and isMobileHome, but not
  // losses, which is sent in any case.
  expect(Object.keys(form.readQuote()).filter((key) => /Losses|Mobile/.test(key))).toEqual([]);

  const schedule = {
    numberOfPayments: AssurantPaymentType.FourPay,
    downPaymentAmount: '100.00',
    installmentAmount: '30.00',
    serviceFee: '2.00',
  };
  // Each installment carries the fee: 30 + 2 = 32. The year is the first payment and three more:
  // 100 + 3 × 32 = 196.
  expect(planOf(schedule)).toEqual({ first: 100, installment: 32, year: 196 });
  form.plan.setValue(AssurantPaymentType.FourPay);
  // The name is filled in while hasAdditional is still false, so it must not be sent.
  form.holder.patchValue({ additionalInsuredName: 'Naomi' });
  form.billing.patchValue({ address1: '1 Elm Street', address2: '  ' });
  // A function, so that each check reads the form as it is at that moment.
  const read = () => form.readPurchase({ paymentSchedules: { schedules: [schedule] } } as never);
  expect(Object.keys(read())).not.toContain('address2');
  expect(Object.keys(read())).not.toContain('additionalInsuredName');
  form.isOtherAddress.setValue(false);
  // The address now comes from the property and not from the billing form, and the open question
  // about mail is sent as false.
  expect(read()).toMatchObject({ sameBillingAddress: true, address1: '8 Bay Street', eFullfillmentIndicator: false });
});

it('proposes the day after the policy that ends soon, and no earlier one', () => {
  // Counted from today, so that the policy is still running whenever the test is run.
  const end = toDateTime().addDays(20);
  const policy = { type: InsuranceProvider.Assurant, expiration_date: end.format('yyyy-MM-dd') };
  const form = formFor('FL', UnitType.Apartment, false, [policy]);
  expect(form.date.getRawValue().policyEffectiveDate).toBe(end.addDays(1).format());
  // The last day of the old policy is refused and the day after it accepted.
  expect([0, 1].map((days) => form.takeOffered(end.addDays(days).format(), undefined))).toEqual([false, true]);
});

it('buys a policy, and sends the very same when nobody has answered', async () => {
  const host = await localHost(
    ['insurance', 'leases', 'contacts', 'properties', 'agreements', 'payments', 'payment-provider', 'geocode'],
    'tenant',
  );
  const card = { key: 'pk_local_keystead', name: 'Ethan Brooks', last4: '4242', exp_month: 12, exp_year: 2098 };
  // Stands in for the card fields, which mount nothing here; the payment method comes from the
  // local host.
  const provider = {
    getClient: async () => ({ elements: () => ({ create: () => ({ mount: () => undefined, on: () => undefined }) }) }),
    createPaymentMethod: async () => ({
      paymentMethod: await host.answer(new HttpRequest('POST', 'http://api.test/dev/payments/methods', card)),
    }),
  };
  const purchase = 'POST /tenant/rentals/90011/insurance/purchase';
  let tries = 0;
  // The counter is 0 at the first purchase, which is refused; later ones reach the host.
  const answers = { [purchase]: (request: HttpRequest<unknown>) => (tries++ ? host.answer(request) : refusal(0)) } as Answers;
  const providers = [
    { provide: InsuranceAvailabilityService, useValue: { isInsuranceAvailable: () => true } },
    { provide: StripeSdkService, useValue: provider },
  ];
  const screen = await openScreen('/rentals/90011/insurance/promo?flow=insurance_required', {
    feature,
    host,
    answers,
    providers,
    width: 375,
  });
  /** In the last step: the desk shows those before it, too. */
  const choose = async (answer: string) => (await screen.all(ChoiceGroupHarness)).at(-1)!.choose(answer);

  await screen.click('Get my price');
  await screen.click('Next');
  // Three answers for losses, animals and sewer backup. Choosing one moves on without Next, and
  // the last one fetches the price.
  await choose('No');
  await choose('No');
  await choose('No');
  await choose('4 Pay');
  // The plan step holds its Next, so the choice alone doesn't move on. The second click accepts
  // the holder's details as filled in.
  await screen.click('Next');
  await screen.click('Next');
  // This hides the billing address and brings up the question about mail; the No after it skips
  // the consent.
  await choose('To my rented home');
  await choose('No');
  expect(await screen.texts('[data-test=total]')).toEqual(['Total: $56.70']);
  await (await screen.get(ControlCheckboxHarness.with({ label: 'I have read and understand' }))).toggle();
  await screen.click('Purchase insurance');
  // After the refusal no policy is shown, and the wizard stays open for another click.
  expect(await screen.texts('[data-test=insurance]')).toEqual([]);
  await screen.click('Purchase insurance');
  expect(await screen.texts('[data-test=purchased-insurance-title]')).toEqual(['You have successfully purchased Renters Insurance']);
  const [first, second] = screen.sent(purchase);
  // The tenant changed nothing between the two clicks, so both requests must carry the same
  // content.
  expect(second).toEqual(first);
});

it('records the policy of another company, and shows it with the lease', async () => {
  const host = await localHost(['insurance', 'leases', 'contacts', 'properties', 'agreements'], 'tenant');
  // The branch in the address selects the form for a policy from elsewhere.
  const screen = await openScreen('/rentals/101/wizard/insurance?branch=insurance_exists', { feature, host });
  const type = async (label: string, text: string) => (await screen.get(InputHarness.with({ label }))).setValue(text);
  const date = async (label: string, text: string) => (await screen.get(DatePickerHarness.with({ label }))).setDate(text);
  await type('Company name', 'Hill Country Mutual');
  await type('Company website', 'https://hcm.test');
  await type('Policy', '12');
  await date('Effective date', '01/01/2026');
  // The same day as the effective date, which leaves the policy with no duration.
  await date('Expiration date', '01/01/2026');
  await screen.click('Next');
  // Next is held back by the errors. New values for the number and the expiration date are enough
  // to go on.
  expect(await screen.texts('error-message, .pkl-error')).toHaveLength(3);
  await type('Policy', 'HCM-1');
  await date('Expiration date', '01/01/2099');
  await screen.click('Next');
  await screen.click('Save insurance');
  // Saving ends on the insurance tab of the rental.
  expect(screen.url).toBe('/rentals/101/view?tab=insurance');
});
