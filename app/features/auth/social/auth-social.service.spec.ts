/*
 * Runs AuthSocialService with its real registries and providers, and mocks what lies around them:
 * the script loader, the configuration, the events, and the globals that a provider's script or
 * the phone shell would set. The tests follow a sign-in through closed windows, scripts that fail
 * to load and mismatched answers, and then through the phone apps up to signing out.
 */
import { TestBed } from '@angular/core/testing';
import { AppConfigService } from '@app/core/config/app-config.service';
import { loadScript } from '@app/core/tracking/load-script';
import { AuthEventService } from '../api/auth-event.service';
import { SignOutService } from '../api/sign-out.service';
import { SocialProvider } from '../api/social-provider';
import { AuthSocialService } from './auth-social.service';
import { SocialLoginCancelledError, SocialProviderNotReadyError, SocialProviderNotReadyYetError } from './social-errors';

// Replaces loadScript alone. The rest of the module is kept, because the providers also read
// ScriptLoadState from it.
vi.mock('@app/core/tracking/load-script', async (original) => ({ ...(await original<object>()), loadScript: vi.fn() }));

const { Apple, Google, Facebook } = SocialProvider;
const enabled = { enabled: true, client_id: 'id' };
const events = { socialLogin: vi.fn(), socialLoginError: vi.fn() };

/**
 * The farewells must be an array, since the constructor of the service pushes its own sign-out
 * onto it.
 */
function service(): AuthSocialService {
  const config = {
    googleSocialConfig: enabled,
    facebookSocialConfig: { enabled: true },
    appleSocialConfig: enabled,
    homeUrl: 'http://app.test',
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: AppConfigService, useValue: { ...config, appleMobileSocialConfig: enabled } },
      { provide: AuthEventService, useValue: events },
      { provide: SignOutService, useValue: { farewells: [] } },
    ],
  });
  return TestBed.inject(AuthSocialService);
}

// The reset clears the calls of the test before, so that counts of loaded scripts start at zero.
// Unless a test says otherwise, a script then loads without trouble.
beforeEach(() => vi.mocked(loadScript).mockReset().mockResolvedValue());
afterEach(() => vi.unstubAllGlobals());

it('asks Google again after its window was closed', async () => {
  // The first request finds undefined and ends in error_callback, as for a closed window; the
  // second gets the token.
  const answers = [undefined, 'token'];
  const initTokenClient = ({ callback, error_callback }: { callback: (answer: object) => void; error_callback: () => void }) => ({
    requestAccessToken() {
      const access_token = answers.shift();
      setTimeout(() => (access_token ? callback({ access_token }) : error_callback()));
    },
  });
  vi.stubGlobal('google', { accounts: { oauth2: { initTokenClient } } });
  const social = service();
  await expect(social.signIn(Google)).rejects.toBeInstanceOf(SocialLoginCancelledError);
  expect(await social.signIn(Google)).toEqual({ provider: Google, access_token: 'token' });
  // One load for two sign-ins: the script stays in use after a cancelled attempt.
  expect(loadScript).toHaveBeenCalledTimes(1);
});

it('tries a script again that could not be loaded, and is not asked twice meanwhile', async () => {
  vi.mocked(loadScript).mockRejectedValueOnce(new Error('blocked'));
  vi.stubGlobal('google', { accounts: { oauth2: { initTokenClient: () => ({ requestAccessToken() {} }) } } });
  const social = service();
  // Not awaited yet, so that the next call comes while the script is still loading.
  const first = social.signIn(Google);
  await expect(social.signIn(Google)).rejects.toBeInstanceOf(SocialProviderNotReadyYetError);
  await expect(first).rejects.toBeInstanceOf(SocialProviderNotReadyError);
  // The mocked client answers nothing, so this promise is left alone and only the loads are
  // counted: the refused one and this one. The call in between added none.
  void social.signIn(Google);
  expect(loadScript).toHaveBeenCalledTimes(2);
});

describe('Apple', () => {
  // Shaped like a JWT, with the claims in the middle part, where the address is read from.
  const id_token = `e30.${btoa('{"email":"ada@new.test"}')}.`;
  let state: string;
  // Catches the random state that the provider gives to init, so that signIn can send the same one
  // back.
  const init = (options: { state: string }) => void ({ state } = options);

  it('tells the address in its token, where it tells nothing else', async () => {
    vi.stubGlobal('AppleID', { auth: { init, signIn: async () => ({ authorization: { code: 'code', id_token, state } }) } });
    expect(await service().signIn(Apple)).toMatchObject({ email: 'ada@new.test', authCode: 'code', from_web: true });
  });

  // The first case returns a state that init was not given. The second rejects with a plain object
  // that has an error key, which the provider takes for a cancelled login.
  it.each([
    ['an answer to another question', async () => ({ authorization: { code: 'code', id_token, state: 'other' } }), /the state from signIn/],
    ['a closed window', () => Promise.reject({ error: 'popup_closed_by_user' }), /User cancelled login/],
  ])('takes no account from %s', async (_case, signIn, message) => {
    vi.stubGlobal('AppleID', { auth: { init, signIn } });
    await expect(service().signIn(Apple)).rejects.toThrow(message);
  });
});

it('leaves the sign-in to the shell of the phone apps, and offers what that has', async () => {
  const google = { signIn: async () => ({ authentication: { accessToken: 'token' }, serverAuthCode: 'code' }), signOut: vi.fn() };
  vi.stubGlobal('isApp', true);
  // The shell has an entry for Google alone, hence false for Apple and Facebook below.
  vi.stubGlobal('mobile', { device: { isAndroid: () => true, isIOS: () => false }, google });
  const social = service();
  expect([Apple, Google, Facebook].map((key) => social.isAvailable(key))).toEqual([false, true, false]);
  // The shell gives both a token and a code; on Android the code is what counts.
  expect(await social.signIn(Google)).toEqual({ provider: Google, code: 'code' });
  expect(events.socialLogin).toHaveBeenCalledWith(Google);
  await social.signOut();
  // The first call has forgotten the account, so this one finds nobody to sign out.
  await social.signOut();
  expect(google.signOut).toHaveBeenCalledTimes(1);
});
