/*
 * Checks two parts of handling several accounts: the router that leads through the sign-in screens
 * of a dialog, and the switch from one account to another. The router runs by itself in a fresh
 * TestBed, and its finished steps are collected as text. For the switch, AuthService and
 * MultiAccountApi are replaced by stubs, so a test sees whether the API was asked, what was handed
 * on, or whether the visitor was led to the logout instead.
 */
import { TestBed } from '@angular/core/testing';
import { setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { SetAuthData } from '@app/core/user/user.state';
import { MultiAccountApi } from '@app/shell/account/multi-account.api';
import { Store } from '@ngxs/store';
import { AuthService } from '../auth.service';
import { MultiAccountAuthRouterService } from './multi-account-auth-router.service';
import { MultiAccountService } from './multi-account.service';

describe('the way through the sign-in screens of a dialog', () => {
  // Subscribes before the test navigates, so moves holds each step that the router reports from
  // then on, in order.
  function begin() {
    TestBed.configureTestingModule({ providers: [MultiAccountAuthRouterService] });
    const router = TestBed.inject(MultiAccountAuthRouterService);
    const moves: string[] = [];
    router.onFinish$.subscribe(({ from, to }) => moves.push(`${from.name} > ${to.name}`));
    return { router, moves };
  }

  // Each row gives the screen asked for, its parameters and the screen reached. Fallbacks can lead
  // past a screen: auth.signupCode without parameters ends at auth.signupRole, just where
  // auth.signup without a role ends.
  it.each([
    ['auth.loginCode', {}, 'auth.login'],
    ['auth.loginCode', { email: 'a@b.test' }, 'auth.loginCode'],
    ['auth.signup', {}, 'auth.signupRole'],
    ['auth.signup', { role: 'tenant' }, 'auth.signup'],
    ['auth.signupCode', {}, 'auth.signupRole'],
    ['auth.socialInfo', { id: '7' }, 'auth.signupRole'],
    ['auth.resetPasswordCode', {}, 'auth.resetPasswordEmail'],
    ['auth.resetPasswordChange', { email: 'a@b.test' }, 'auth.resetPasswordChange'],
  ])('to %s with %j ends at %s', (name, params, expected) => {
    const { router } = begin();
    router.navigate(name, params);
    expect(router.state.name).toBe(expected);
  });

  it('leads back the same way, and notes no step to where one is already', () => {
    const { router, moves } = begin();
    // With no step taken yet, this has nowhere to lead, and the next line asks for the screen that
    // is already open. Neither may add a move.
    router.back();
    router.navigate('auth.login');
    router.navigate('auth.loginForm', { email: 'a@b.test' });
    // The same name with equal parameters must not count as a step, or the first back() would stay
    // at auth.loginForm.
    router.navigate('auth.loginForm', { email: 'a@b.test' });
    router.back();
    router.back();
    expect(moves).toEqual(['auth.login > auth.loginForm', 'auth.loginForm > auth.login']);
    expect(router.state).toEqual({ name: 'auth.login', params: {} });
  });
});

it.each([
  ['signs staff out who work as the user, for the main account', true, true, false],
  ['switches them to any other', true, false, true],
  ['switches the user to the main account', false, true, true],
])('%s', async (_what, is_admin_session, is_main_account, isSwitched) => {
  const onAuthResp = vi.fn();
  const ask = vi.fn(async () => ({}));
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthService, useValue: { onAuthResp } },
      { provide: MultiAccountApi, useValue: { switch: ask } },
    ],
  });
  const { go } = setUpCoreHttp({ id: 1, email: 'ann@demo.test' });
  // The flag has to be in the store before switch() runs, because the service reads it at the
  // start of the call.
  TestBed.inject(Store).dispatch(new SetAuthData({ is_admin_session }));
  await TestBed.inject(MultiAccountService).switch({ id: 2, name: 'Lee', email: 'lee@demo.test', meta: { is_main_account } });
  expect(go.mock.calls).toEqual(isSwitched ? [] : [['logout.logout']]);
  expect(ask).toHaveBeenCalledTimes(isSwitched ? 1 : 0);
  // The address handed on belongs to the account being left, not to the one that is opened.
  expect(onAuthResp.mock.calls).toEqual(isSwitched ? [[{}, { email: 'ann@demo.test' }]] : []);
});
