/*
 * Checks which events reach the analytics of the phone apps and which the tag manager, with both
 * replaced by mocks.
 */
import { TestBed } from '@angular/core/testing';
import type { MobileBridge } from '@app/core/mobile/mobile-bridge';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import type { User } from '@app/core/user/user';
import { AuthEventService } from './auth-event.service';

it('counts sign-ins inside the phone apps, those with a code of tenants alone', () => {
  // The empty object has no `pushEvent`, so a sign-in that went to the tag manager would throw.
  TestBed.configureTestingModule({ providers: [{ provide: TagManagerService, useValue: {} }] });
  const service = TestBed.inject(AuthEventService);
  // There is no `window.mobile` yet: the call must pass without an error.
  service.login();

  const event = vi.fn();
  window.mobile = { device: { platform: 'iOS' }, firebaseAnalytics: { event } } as unknown as MobileBridge;
  service.login();
  // Leaves no trace in the calls below, where only the tenant's code is counted.
  service.loginWith2fa({ role: 'admin' } as User);
  service.loginWith2fa({ role: 'tenant' } as User);
  // The window outlives the test, so the bridge is removed again.
  delete window.mobile;
  expect(event.mock.calls).toEqual([
    ['Default', { eventName: 'MailLogin', platform: 'iOS' }],
    ['Default', { eventName: 'TTLogins2FA' }],
  ]);
});

it('names a property manager as statistics know the role', () => {
  const pushEvent = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: TagManagerService, useValue: { pushEvent } }] });
  TestBed.inject(AuthEventService).signupRoleSelect('pm');
  expect(pushEvent).toHaveBeenCalledWith({ event: 'signup_role_select', role: 'property_manager' });
});
