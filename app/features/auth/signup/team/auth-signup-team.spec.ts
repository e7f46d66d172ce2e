/*
 * Plays an invitation to a team from the page's first request to its end: joined, over, joined
 * without the answer arriving, or declined. The host's answers are given for each test, the router
 * and AuthService are mocks, and the requests sent are compared with what the screen shows.
 */
import type { HttpRequest } from '@angular/common/http';
import { type Answers, refusal } from '@app/core/testing/played-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { AuthSignupTeamComponent } from './auth-signup-team.component';

const code = { email: 'ida@novak.test', confirmation_code: '123456' };
/**
 * Loading the invitation and joining use the same request. Only a password in the body tells them
 * apart, which is why some answers below look for one.
 */
const JOIN = 'POST /auth/signup/team';
/**
 * The error names confirmation_code, which is what makes the component load the invitation again
 * after a failed join.
 */
const over = refusal(422, { errors: { confirmation_code: ['Too late'] } });

async function open(answers: Answers) {
  // New mocks for each test, so no calls need clearing between them.
  const [navigate, onAuthResp] = [vi.fn(), vi.fn()];
  const providers = [
    { provide: AuthRouterService, useValue: { state: { name: 'auth.signupTeam', params: code }, navigate } },
    { provide: AuthService, useValue: { onAuthResp } },
  ];
  return { navigate, onAuthResp, screen: await openScreen(AuthSignupTeamComponent, { user: null, providers, answers }) };
}

async function choosePassword(screen: Awaited<ReturnType<typeof openScreen>>): Promise<void> {
  for (const label of ['Create password', 'Confirm password']) {
    await (await screen.get(InputHarness.with({ label }))).setValue('Keystead-77');
  }
}

/**
 * Looks in the document itself, so the screen has to be open by then. The "!" makes a missing
 * checkbox fail at once.
 */
const agree = (): void => document.querySelector<HTMLInputElement>('[data-test=agree-with-terms] input')!.click();

it('lets an invited member in with a password of their own, once the terms are accepted', async () => {
  const tokens = { access_token: 'token' };
  const { onAuthResp, screen } = await open({
    [JOIN]: ({ body }: HttpRequest<object>) => ('password' in body! ? tokens : { inviter: 'Olivia Bennett' }),
  });
  expect(await screen.texts('h1')).toEqual(['Olivia Bennett invites you to the team']);
  await choosePassword(screen);
  await screen.click('Join the team');
  // The terms are not accepted yet, so the click sends nothing: the one request here is the one
  // that loaded the invitation.
  expect(screen.sent(JOIN)).toEqual([code]);
  agree();
  await screen.click('Join the team');
  expect(screen.sent(JOIN).at(-1)).toMatchObject({ ...code, password: 'Keystead-77', agree_with_terms: true });
  // The password was sent to the host but is not passed on to AuthService.
  expect(onAuthResp).toHaveBeenCalledWith(tokens, code);
});

it('says that an invitation is over, and sends another one', async () => {
  const RESEND = 'POST /auth/verify/resend';
  const { screen } = await open({ [JOIN]: over, [RESEND]: undefined });
  const shown = ['This invitation is no longer valid', 'Send it again'];
  // The refusal is told by the page itself, so no notice may appear beside it.
  expect([await screen.texts('h1, button'), await screen.notices()]).toEqual([shown, []]);
  await screen.click('Send it again');
  expect(screen.sent(RESEND)).toEqual([{ email: code.email }]);
  expect(await screen.texts('h1, button')).toEqual(['Please look into your email']);
});

it('says to whoever has joined, but never got the answer, that they can sign in', async () => {
  let hasJoined = false;
  const { screen } = await open({
    [JOIN]: ({ body }: HttpRequest<object>) => {
      // Turns true with the first body that has a password and stays so. That join is already
      // answered with the refusal, and so is the reload after it, as if the first answer had been
      // lost.
      hasJoined ||= 'password' in body!;
      return hasJoined ? over : { inviter: 'Olivia Bennett' };
    },
  });
  await choosePassword(screen);
  agree();
  await screen.click('Join the team');
  expect(await screen.texts('h1, p')).toEqual([
    'This invitation is no longer valid',
    expect.stringContaining('If you have joined already, sign in.'),
  ]);
});

it('declines once that is confirmed, and goes on to an account of their own', async () => {
  const DECLINE = `${JOIN}/decline` as const;
  const { navigate, screen } = await open({ [JOIN]: { inviter: 'Olivia Bennett' }, [DECLINE]: undefined });
  // The first click only opens the question, so nothing is sent yet. Its confirming button has the
  // same label, and the second click presses that one.
  await screen.click('Decline');
  expect(screen.sent(DECLINE)).toEqual([]);
  await screen.click('Decline');
  expect(screen.sent(DECLINE)).toEqual([code]);
  // The code stays behind: only the address goes along to the ordinary sign-up.
  expect(navigate).toHaveBeenCalledWith('auth.signup', { email: code.email });
});
