/*
 * Checks screening from the outside, mostly by opening a real address against a local host with
 * recorded features, and in part by calling the forms directly. The page tests read texts and
 * count the requests sent. The form tests cover what is taken over from an application:
 * employment, income and names. Single answers of the host can be replaced where a test needs a
 * failure.
 */
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import type { Application } from '@app/features/applications/api/application';
import { IncomeType } from '@app/features/applications/api/renter-profile';
import { GeoHarness } from '@app/ui/forms/address/testing/geo.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ScreeningPackageType } from './api/screening-package-type';
import { type ScreeningRequest, ScreeningStatus } from './api/screening-request';
import { EmploymentStatus } from './api/screening-request-body';
import { ScreeningViewPendingBannerComponent } from './report/screening-view-pending-banner.component';
import { feature } from './screening.lazy-states';
import { ScreeningApplicantForm, getEmployment } from './wizard/screening-applicant.form';
import { ScreeningOrderForm } from './wizard/screening-order.form';

const features = [
  ...[
    'accounting',
    'applications',
    'contacts',
    'documents',
    'files',
    'geocode',
    'leases',
    'listings',
    'merchant-accounts',
    'payment-provider',
  ],
  ...['payments', 'properties', 'screening-bureaus', 'screenings'],
];

it('lists what was ordered, each with the ways that it is open to', async () => {
  const screen = await openScreen('/screening?statuses=expired', { feature, host: await localHost(features, 'landlord') });
  expect(await screen.texts('[data-test=profile-name] a')).toEqual(['Tara Moss']);
  expect(await screen.texts('e-status')).toEqual(['Expired']);
});

// Application 125 stands for an applicant with a request under way, so the wizard shows a
// placeholder in place of its steps.
it('orders no second report while one is on its way', async () => {
  const host = await localHost(features, 'landlord');
  const screen = await openScreen('/screening/wizard?applicationId=125', { feature, host });
  expect(await screen.texts('placeholder-title')).toEqual(["This applicant can't be screened now"]);
});

// Submitting and paying are two requests. When paying fails, the second click must repeat the
// payment alone.
it('submits once, however often the payment is given up', async () => {
  const host = await localHost(features, 'tenant');
  let isPaid = false;
  const screen = await openScreen('/screening/139/wizard', {
    feature,
    host,
    answers: {
      'POST /transactions/checkout': () => {
        // The flag is read before it is set: the first checkout gets a 500, each later one a 422
        // saying that it is paid already.
        const answer = isPaid ? refusal(422, { message: 'Paid already' }) : refusal(500);
        isPaid = true;
        return answer;
      },
    },
  });
  const enter = async (label: string, text: string) => (await screen.get(InputHarness.with({ label }))).setValue(text);
  await enter('Social security number', '987654321');
  await screen.click('Next');
  await (await screen.get(GeoHarness)).type('9 Creek Road');
  await enter('City', 'Austin');
  await enter('State / region', 'TX');
  await enter('ZIP / Postal code', '78704');
  await screen.click('Next');
  await screen.click('Next');
  // Clicks the native input itself, which lies inside the element that bears the test mark.
  document.querySelector<HTMLInputElement>('[data-test=terms] input')!.click();
  await screen.click('Pay & submit');
  await screen.click('Pay & submit');
  // Two clicks lead to one submit and two checkouts. A second submit here would mean that the
  // wizard forgot its progress after the 500.
  expect(screen.sent('PUT /screenings/139/submit')).toHaveLength(1);
  expect(screen.sent('POST /transactions/checkout')).toHaveLength(2);
  // The number typed in the first step must not be left behind in either browser storage, whatever
  // the key, so keys and values are searched as one text.
  expect(JSON.stringify(Object.entries({ ...localStorage, ...sessionStorage }))).not.toContain('987654321');
});

/**
 * Jobs count as current unless a case says otherwise.
 */
const earned = (type: IncomeType, income: number | null, is_current = true) => ({ type, income, is_current });
it.each([
  [
    'a business and a smaller job',
    [earned(IncomeType.PartTime, 900), earned(IncomeType.SelfEmployed, 3000)],
    EmploymentStatus.SelfEmployed,
    3900,
  ],
  ['a job that has ended', [earned(IncomeType.FullTime, 4000, false)], EmploymentStatus.NotEmployed, null],
  ['a pension', [earned(IncomeType.Retirement, 1800)], EmploymentStatus.NotEmployed, 1800],
])('proposes what the application tells of %s', (_what, incomes, employment_status, monthly_income) => {
  // Current incomes add up, 900 + 3000 = 3900, and self-employment wins although the part-time job
  // comes first. The ended job leaves null, not 0. A pension counts as income, 1800, but not as
  // employment.
  expect(getEmployment(incomes)).toEqual({ employment_status, monthly_income });
});

// The first names are 25 characters long, hold brackets, or consist of one character outside the
// Latin script. They stay open to correction while the plain last name is locked.
it.each([
  ['Hill', 'Maximiliana Rose Margaret'],
  ['Hill', 'Robert (Bob)'],
  ['Hill', '李'],
])('locks the name of an applicant, but none that the bureaus would refuse: %s, %s', (last, first) => {
  // The casts let the test fill in just the name and the email; a form that starts to read more of
  // the application needs more here.
  const application = { profile: { name: { first, last }, email: 'hill@mail.test' } } as Application;
  const [renters, landlords] = [new ScreeningApplicantForm(), new ScreeningOrderForm()];
  renters.set({ application } as ScreeningRequest);
  landlords.setApplicant(application);
  // Renters and landlords use different forms, and the same rule has to hold in both.
  for (const { controls } of [renters.info, landlords.applicant]) {
    expect([controls.first_name.enabled, controls.last_name.enabled]).toEqual([true, false]);
  }
});

it.each([
  [ScreeningStatus.Ready, '2020-01-01T00:00:00Z', /Expired Screening report is expired\. Expired on /],
  [ScreeningStatus.RequestedTenant, null, /Pending Screening process is in progress\. .* Requested on /],
])('says why there is no report to read: %s', async (status, expires_at, told) => {
  // Ready alone does not make a report readable: with an expiry in 2020 the banner has to say that
  // it has expired. The second case has no expiry and tells of the request date instead.
  const screening = { status, expires_at, created_at: '2020-01-01T00:00:00Z', package_type: ScreeningPackageType.TransUnionCredit };
  const screen = await openScreen(ScreeningViewPendingBannerComponent, { inputs: { screening } });
  expect((await screen.texts('banner'))[0]).toMatch(told);
});
