/*
 * Opens the verification screen against canned answers and looks at what was sent or drawn. The
 * shared step data has the steps of the USA handed in already, so a test overrides just the step
 * it is about. The table at the end needs no screen: it calls verificationMarks directly and
 * compares titles.
 */
import { localHost } from '@app/core/testing/local-host';
import { CaptchaService } from '@app/features/auth/captcha/api/captcha.service';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { verificationMarks } from './api/verification-marks';
import { VerificationStatus } from './api/verification-status';
import { VerificationConfig } from './api/verification-step';
import { ProvettaStatus } from './provetta/api/provetta-status';
import { feature } from './verification.lazy-states';

/**
 * Handed in, but not yet verified: is_ready is what counts as done here, while is_verified stays
 * false.
 */
const done = { is_ready: true, is_verified: false, is_limited: false, error_code: null, status: 'verified' };
/**
 * The steps share one object, so a test spreads it into a new one and never changes it in place.
 */
const steps = Object.fromEntries(VerificationConfig.VERIFICATION_USA_STEPS.map((step) => [step, done]));

it('hands in an identity without a background check by its button alone', async () => {
  const host = await localHost(['account-settings', 'contacts', 'files', 'payments', 'verification'], 'applicant');
  const answers = { 'GET /verification/steps': steps, 'POST /verification': {} };
  const screen = await openScreen('/settings/verification', { feature, host, answers });
  // Choosing sends nothing by itself: both lists are still empty here, and the click on Submit
  // fills them.
  await (await screen.get(ChoiceGroupHarness)).choose('No');
  expect([screen.sent('POST /professional/provetta'), screen.sent('POST /verification')]).toEqual([[], []]);
  await screen.click('Submit');
  expect([screen.sent('POST /professional/provetta'), screen.sent('POST /verification')]).toEqual([
    [{ status: 'skipped' }],
    [expect.anything()],
  ]);
});

it('asks for the identity alone, and no second fee, where a background check was handed in', async () => {
  const host = await localHost(['account-settings', 'contacts', 'files', 'payments', 'verification'], 'license');
  // Copied from the user of the host, so that nothing but the status differs.
  const user = { ...host.user, verification: { ...host.user.verification, status: VerificationStatus.InProgress } };
  const answers = { 'GET /verification/steps': steps, 'POST /verification': {} };
  const screen = await openScreen('/settings/verification', { feature, host, answers, user });
  // One click after another, as the next button belongs to the step that the last click opened.
  for (const name of ['Continue', 'Continue', 'Continue', 'Submit']) await screen.click(name);
  expect(screen.sent('POST /verification')).toHaveLength(1);
});

it('says that sending a code is protected against robots', async () => {
  const host = await localHost(['account-settings', 'contacts', 'files', 'payments', 'verification'], 'applicant');
  // With the phone as the one open step, the wizard has a code to send.
  const answers = { 'GET /verification/steps': { ...steps, phone: { ...done, is_ready: false, status: 'requires_input' } } };
  // No code is sent in this test, so the flag is enough of the service.
  const providers = [{ provide: CaptchaService, useValue: { isEnabled: true } }];
  await openScreen('/settings/verification', { feature, host, answers, providers });
  await vi.waitFor(() => expect(document.body.textContent).toContain('protected by reCAPTCHA'));
});

it('ticks what is proved, and not what has failed for good', async () => {
  const host = await localHost(['account-settings', 'contacts', 'files', 'payments', 'verification'], 'applicant');
  // Attempts used up without success: the step is over, yet is_ready is false, and that is what
  // hasFailed in IdentitySteps looks for.
  const failed = { ...done, is_ready: false, is_limited: true, error_code: 'data_unmatched', status: 'requires_input' };
  const answers = { 'GET /verification/steps': { ...steps, address: failed } };
  await openScreen('/settings/verification', { feature, host, answers });
  const isTicked = (step: string) => document.querySelector(`.category-${step}`)!.classList.contains('done');
  expect([isTicked('document'), isTicked('address')]).toEqual([true, false]);
});

// A row pairs a provetta with its titles in order. Without verified_at the title has no date, and
// a mere request gives no mark, though its license has a date.
it.each([
  [{ status: ProvettaStatus.Verified, verified_at: '2026-01-02', license: null }, ['Background check passed on 2026-01-02']],
  [
    { status: ProvettaStatus.Verified, verified_at: '2026-01-02', license: { expire_date: '2027-03-04' } },
    ['Background check passed on 2026-01-02', "Contractor's license verified, valid until 2027-03-04"],
  ],
  [
    { status: ProvettaStatus.LicenseExpired, license: { expire_date: '2025-03-04' } },
    ['Background check passed', "Contractor's license expired on 2025-03-04"],
  ],
  [{ status: ProvettaStatus.Requested, license: { expire_date: '2027-03-04' } }, []],
])('marks a service pro with %o by %o', (provetta, titles) => {
  // String leaves a date as it is, so the titles don't hang on a locale.
  expect(verificationMarks(null, provetta, String).map(({ title }) => title)).toEqual(titles);
});
