import { localHost } from '@app/core/testing/local-host';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { VerificationConfig } from './api/verification-step';
import { feature } from './verification.lazy-states';

const done = { is_ready: true, is_verified: false, is_limited: false, error_code: null, status: 'verified' };
const steps = Object.fromEntries(VerificationConfig.VERIFICATION_USA_STEPS.map((step) => [step, done]));

it('hands in an identity without a background check by its button alone', async () => {
  const host = await localHost(['account-settings', 'contacts', 'files', 'payments', 'verification'], 'applicant');
  const answers = { 'GET /verification/steps': steps, 'POST /verification': {} };
  const screen = await openScreen('/settings/verification', { feature, host, answers });
  await (await screen.get(ChoiceGroupHarness)).choose('No');
  expect([screen.sent('POST /professional/provetta'), screen.sent('POST /verification')]).toEqual([[], []]);
  await screen.click('Submit');
  expect([screen.sent('POST /professional/provetta'), screen.sent('POST /verification')]).toEqual([
    [{ status: 'skipped' }],
    [expect.anything()],
  ]);
});
