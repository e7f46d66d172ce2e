/*
 * Tests how a phone is registered, how its notifications open pages and how visits are counted,
 * all against a played API host. A helper puts a bridge made of mocks on `window`, opens an empty
 * screen and returns a function that fires push callbacks as the native side would. The tests then
 * look at the requests sent, the URL, the notices and the analytics calls.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { MobileBridge, PushEvents } from '@app/core/mobile/mobile-bridge';
import { type Answers, refusal } from '@app/core/testing/played-host';
import { openScreen } from '@app/ui/testing/open-screen';
import { NativeEventService } from './native-event.service';
import { NativeService } from './native.service';

@Component({ changeDetection: ChangeDetectionStrategy.OnPush, template: '' })
class EmptyComponent {}

const device = { platform: 'ios', uuid: 'phone' };

async function open(answers: Answers = {}) {
  // Holds one callback for each event and stays empty until `initPortal` has created the channel,
  // so `tell` works only after that.
  const callbacks = new Map<string, (data: never) => void>();
  const create = vi.fn(() => ({ on: (event: string, callback: (data: never) => void) => void callbacks.set(event, callback) }));
  const firebaseAnalytics = { event: vi.fn(), error: vi.fn() };
  const storage = { get: async () => null, set: async () => true, remove: async () => true };
  window.mobile = { device, firebaseAnalytics, storage, pushNotificationFactory: { create } } as unknown as MobileBridge;
  // A foreground flag left over from one test would keep the notifications of the next from
  // opening their pages.
  onTestFinished(() => {
    delete window.mobile;
    delete window.isForeground;
  });
  const screen = await openScreen(EmptyComponent, {
    answers: { 'POST /devices': {}, 'POST /devices/push': {}, ...answers },
    feature: { pushes: { message: { link: { routerLink: '/messages' } } } },
  });
  const tell = <Event extends keyof PushEvents>(event: Event, data: PushEvents[Event]) => callbacks.get(event)!(data as never);
  return { screen, tell, create, firebaseAnalytics, nativeService: TestBed.inject(NativeService) };
}

it('registers the phone once, until the API host asks again', async () => {
  const { screen, nativeService, tell } = await open();
  await nativeService.initPortal();
  await nativeService.initPortal();
  expect(screen.sent('POST /devices')).toEqual([device]);
  tell('registration', { value: 'token' });
  // The channel ignores a repeated token only after the first has been accepted, so that request
  // has to settle before the next one.
  await screen.texts();
  tell('registration', { value: 'token' });
  await screen.texts();
  expect(screen.sent('POST /devices/push')).toEqual([{ token: 'token', uuid: 'phone', project: 'ks_hybrid_app' }]);
  await nativeService.reInitPortal();
  // One from the first registration and one from the forced repeat; the second `initPortal` sent
  // nothing.
  expect(screen.sent('POST /devices')).toHaveLength(2);
});

it('opens what a notification is about, unless the app is in front', async () => {
  const { screen, nativeService, tell } = await open();
  await nativeService.initPortal();
  // The time of the phones before has run out meanwhile.
  delete window.isForeground;
  // An action that no feature knows comes first, to show that it does not keep the next one from
  // opening its page.
  tell('notification', { action: 'unknown' });
  tell('notification', { action: 'message' });
  await screen.texts();
  expect(screen.url).toBe('/messages');
  await screen.goTo('/elsewhere');
  // The timer from `initPortal` sets the flag after 20 ms. Until then a notification would still
  // navigate.
  await vi.waitFor(() => expect(window.isForeground).toBe(true));
  tell('notification', { action: 'message' });
  await screen.texts();
  expect(screen.url).toBe('/elsewhere');
});

it('goes on without notifications when the host refuses the phone', async () => {
  const refused = await open({ 'POST /devices': refusal(500) });
  await refused.nativeService.initPortal();
  expect(refused.firebaseAnalytics.error).toHaveBeenCalledWith('PushError', expect.anything());
  // The refusal ends the registration before a push channel is created.
  expect(refused.create).not.toHaveBeenCalled();
});

it('says that the phone gets no notifications, and tries again with the next token', async () => {
  const { screen, nativeService, tell } = await open({ 'POST /devices/push': refusal(500) });
  await nativeService.initPortal();
  tell('registration', { value: 'one' });
  await vi.waitFor(async () => expect(await screen.notices()).toEqual(['Ooops! Something went wrong']));
  tell('registration', { value: 'two' });
  await screen.texts();
  // The refused first token has left the channel unregistered, so the second is sent too.
  expect(screen.sent('POST /devices/push')).toHaveLength(2);
});

it.each([
  [{ role: 'admin', mode: 1 }, 'ActiveLL'],
  [{ role: 'admin', mode: 2 }, 'ActivePM'],
  [{ role: 'landlord_admin', mode: 2 }, 'ActiveSub'],
  [{ role: 'super' }, undefined],
] as const)('counts a visit of %o as %s', async (user, eventName) => {
  const { firebaseAnalytics } = await open();
  const events = TestBed.inject(NativeEventService);
  events.initPortal({ ...user } as never);
  events.initPortal({ ...user } as never);
  // Two calls give one event, or none at all for a role without one.
  expect(firebaseAnalytics.event.mock.calls).toEqual(eventName ? [['User', { eventName }]] : []);
});
