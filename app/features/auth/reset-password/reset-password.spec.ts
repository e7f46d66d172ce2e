/*
 * Plays the screens for the reset code and the new password against prepared answers of the API
 * host. The helper open() puts a stub in the place of AuthRouterService, so parameters can be set
 * freely and navigation is recorded rather than carried out. The tests follow a code that is sent
 * again, a password change with and without the second step, and a code that is refused as too
 * late.
 */
import { type Answers, refusal } from '@app/core/testing/played-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { AuthRouterService } from '../auth-router.service';
import { AuthResetPasswordChangeComponent } from './change/auth-reset-password-change.component';
import { AuthResetPasswordCodeComponent } from './code/auth-reset-password-code.component';

/**
 * The parameters that the code screen hands to the next one, apart from the two-factor flag.
 */
const known = { email: 'ada@new.test', confirmation_code: '123456' };

/**
 * The answers are keyed by method and path, such as 'POST /auth/password/reset'. The recorded
 * navigate is returned beside the screen, so a test can check where the visitor was led.
 */
async function open(
  screen: typeof AuthResetPasswordChangeComponent | typeof AuthResetPasswordCodeComponent,
  params: object,
  answers: Answers,
) {
  const navigate = vi.fn();
  const router = { provide: AuthRouterService, useValue: { state: { name: 'auth.x', params }, navigate } };
  return { navigate, screen: await openScreen(screen, { user: null, providers: [router], answers }) };
}

it.each([
  ['tells that another code is on its way', {}, ['Confirmation email has been re-sent!']],
  ['is silent about a code that could not be sent', refusal(500), []],
])('%s', async (_what, answer, notices) => {
  const { screen } = await open(AuthResetPasswordCodeComponent, { email: known.email }, { 'POST /auth/password/forgot': answer });
  await screen.click('Resend code');
  // For the silent case this compares with an empty text, which every text contains. The count on
  // the next line is what proves that there was no notice.
  expect((await screen.notices()).join()).toContain(notices.join());
  expect(await screen.notices()).toHaveLength(notices.length);
  expect(await screen.texts('[role=alert]')).toEqual([]);
});

// The second value is both what is typed into the two-factor field and what is expected in the
// request.
it.each([
  ['true', { two_factor_auth_code: '654321' }],
  ['false', {}],
])('asks for the second step where it is needed (%s), and sends nothing of it elsewhere', async (twoFactorAuthRequired, code) => {
  const { navigate, screen } = await open(
    AuthResetPasswordChangeComponent,
    { ...known, twoFactorAuthRequired },
    { 'POST /auth/password/reset': {} },
  );
  const enter = async (label: string, text: string) => (await screen.get(InputHarness.with({ label }))).setValue(text);
  // For 'false' the object is empty, so the loop does not run and the field, which is not asked
  // for, is never looked up.
  for (const text of Object.values(code)) await enter('Two-factor authentication code', text);
  await enter('New password', 'Other-1234');
  // Differs from the password in its last digit, so the first click must not send anything.
  await enter('Confirm password', 'Other-1235');
  await screen.click('Change password');
  expect(screen.sent('POST /auth/password/reset')).toEqual([]);
  await enter('Confirm password', 'Other-1234');
  await screen.click('Change password');
  const password = { password: 'Other-1234', password_confirmation: 'Other-1234' };
  // Exactly one request is expected, with no further keys. A two_factor_auth_code sent along empty
  // would fail the 'false' case.
  expect(screen.sent('POST /auth/password/reset')).toEqual([{ ...known, ...password, ...code }]);
  expect(navigate).toHaveBeenLastCalledWith('auth.login', { email: known.email });
});

it('leads whoever was too slow back to where a code is asked for', async () => {
  const late = refusal(422, { errors: { confirmation_code: ['Too late'] } });
  // No two-factor flag is given here, so the two password fields are enough to send the form.
  const { navigate, screen } = await open(AuthResetPasswordChangeComponent, known, { 'POST /auth/password/reset': late });
  for (const label of ['New password', 'Confirm password']) await (await screen.get(InputHarness.with({ label }))).setValue('Other-1234');
  await screen.click('Change password');
  expect((await screen.notices()).join()).toContain('Too late');
  expect(navigate).toHaveBeenLastCalledWith('auth.resetPasswordCode', { email: known.email });
});
