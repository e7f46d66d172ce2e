import type { HttpRequest } from '@angular/common/http';
import { type Answers, refusal } from '@app/core/testing/played-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { AuthSignupTeamComponent } from './auth-signup-team.component';

const code = { email: 'ida@novak.test', confirmation_code: '123456' };
const JOIN = 'POST /auth/signup/team';

async function open(answers: Answers) {
  const onAuthResp = vi.fn();
  const providers = [
    { provide: AuthRouterService, useValue: { state: { name: 'auth.signupTeam', params: code } } },
    { provide: AuthService, useValue: { onAuthResp } },
  ];
  return { onAuthResp, screen: await openScreen(AuthSignupTeamComponent, { user: null, providers, answers }) };
}

it('lets an invited member in with a password of their own, once the terms are accepted', async () => {
  const tokens = { access_token: 'token' };
  const { onAuthResp, screen } = await open({
    [JOIN]: ({ body }: HttpRequest<object>) => ('password' in body! ? tokens : { inviter: 'Olivia Bennett' }),
  });
  expect(await screen.texts('h1')).toEqual(['Olivia Bennett invites you to the team']);
  for (const label of ['Create password', 'Confirm password']) {
    await (await screen.get(InputHarness.with({ label }))).setValue('Keystead-77');
  }
  await screen.click('Join the team');
  expect(screen.sent(JOIN)).toEqual([code]);
  document.querySelector<HTMLInputElement>('[data-test=agree-with-terms] input')!.click();
  await screen.click('Join the team');
  expect(screen.sent(JOIN).at(-1)).toMatchObject({ ...code, password: 'Keystead-77', agree_with_terms: true });
  expect(onAuthResp).toHaveBeenCalledWith(tokens, code);
});

it('says that an invitation is over, and sends another one', async () => {
  const RESEND = 'POST /auth/verify/resend';
  const { screen } = await open({ [JOIN]: refusal(422, { errors: { confirmation_code: ['Too late'] } }), [RESEND]: undefined });
  const shown = ['This invitation is no longer valid', 'Send it again'];
  expect([await screen.texts('h1, button'), await screen.notices()]).toEqual([shown, []]);
  await screen.click('Send it again');
  expect(screen.sent(RESEND)).toEqual([{ email: code.email }]);
  expect(await screen.texts('h1, button')).toEqual(['Please look into your email']);
});
