/*
 * Drives CaptchaService.send with a fake grecaptcha, a fake script loader and a request stub. The
 * same form is sent throughout, and the tests look at what body the request gets, which failures
 * reach the caller, and which are told to the visitor instead.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { loadScript } from '@app/core/tracking/load-script';
import { NotifyService } from '@app/ui/notify/notify.service';
import { CaptchaAction } from './captcha-action';
import { CaptchaService } from './captcha.service';

// Nothing is fetched, so setUp has to put grecaptcha on window itself.
vi.mock('@app/core/tracking/load-script', () => ({ loadScript: vi.fn(async () => undefined) }));

/**
 * Holds the token's own field name, to show that a value from the form cannot win over the fresh
 * token.
 */
const form = { email: 'a@b.test', 'g-recaptcha-response': 'forged' };
const refusal = (error: object) => new HttpErrorResponse({ status: 422, error });

function setUp(enabled = true) {
  const error = vi.fn();
  const execute = vi.fn(async () => 'token');
  Object.assign(window, { grecaptcha: { ready: (done: () => void) => done(), execute } });
  TestBed.configureTestingModule({
    providers: [
      { provide: APP_CONFIG, useValue: { recaptcha: { enabled, key: 'site' } } },
      { provide: NotifyService, useValue: { error } },
    ],
  });
  const service = TestBed.inject(CaptchaService);
  // The real one would import the dialog and open it.
  const denied = vi.spyOn(service, 'showDeniedModal').mockResolvedValue();
  const request = vi.fn(async (_body: object): Promise<unknown> => 'answer');
  const send = () => service.send(form, CaptchaAction.SignUp, request);
  return { denied, error, execute, request, send };
}

it('sends the form alone, and loads nothing, while protection is off', async () => {
  const { denied, request, send } = setUp(false);
  expect(await send()).toBe('answer');
  expect(request).toHaveBeenCalledWith(form);
  expect(loadScript).not.toHaveBeenCalled();
  // isShowError asks isEnabled first, so even a complaint about the token goes back to the caller
  // here.
  request.mockRejectedValue(refusal({ errors: { 'g-recaptcha-response': ['robot'] } }));
  await expect(send()).rejects.toThrow();
  expect(denied).not.toHaveBeenCalled();
});

it('adds a token for the action, whatever the form holds under its name', async () => {
  const { execute, request, send } = setUp();
  await send();
  expect(execute).toHaveBeenCalledWith('site', { action: 'sign_up' });
  expect(request).toHaveBeenCalledWith({ ...form, 'g-recaptcha-event': 'sign_up', 'g-recaptcha-response': 'token' });
});

// A dialog count of 1 also means that send resolves with undefined; with 0 it rejects, so that the
// form can show the error. An empty list has length 0 and counts as no refusal.
it.each([
  ['explains a refusal in a dialog', { 'g-recaptcha-response': ['robot'] }, 1],
  ['leaves other complaints to the form', { email: ['taken'] }, 0],
  ['takes an empty entry for none', { 'g-recaptcha-response': [] }, 0],
])('%s', async (_what, errors, dialogs) => {
  const { denied, request, send } = setUp();
  request.mockRejectedValue(refusal({ errors }));
  await (dialogs ? expect(send()).resolves.toBeUndefined() : expect(send()).rejects.toThrow());
  expect(denied).toHaveBeenCalledTimes(dialogs);
});

it('says so when no token can be had, and sends nothing', async () => {
  const { error, execute, request, send } = setUp();
  // withCaptcha wraps this error in a CaptchaError, which puts 'Error executing: ' before
  // 'offline'.
  execute.mockRejectedValue(new Error('offline'));
  expect(await send()).toBeUndefined();
  expect(error).toHaveBeenCalledWith('Error executing: offline');
  expect(request).not.toHaveBeenCalled();
});
