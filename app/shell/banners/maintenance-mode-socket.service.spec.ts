/*
 * Checks when the service speaks through notifications and when it keeps quiet because a bar is on
 * screen. `setUp` replaces the socket, the notifications and the page reload with fakes and starts
 * listening; `push` then plays the part of the server. `showBar` registers a bar whose end a test
 * can choose, so the same event can be tried with and without one.
 */
import { DestroyRef, EnvironmentInjector, createEnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PageLocationService } from '@app/core/http/page-location.service';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import type { User } from '@app/core/user/user';
import { SetUser, UserState } from '@app/core/user/user.state';
import { NotifyService } from '@app/ui/notify/notify.service';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { Subject } from 'rxjs';
import { MaintenanceModeSocketService } from './maintenance-mode-socket.service';

function setUp() {
  window.company = new Company('dormly', { dormly: { host: 'dormly.test', name: 'Dormly', short_name: 'D' } });
  // One Subject for each event, so that a push reaches only those who asked for that event.
  const events = new Map(Object.values(SocketEvent).map((event) => [event, new Subject<unknown>()]));
  const notify = { success: vi.fn(), error: vi.fn() };
  // A real reload would tear down the page the tests run in.
  const reload = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideStore([UserState]),
      { provide: SocketService, useValue: { general: (event: SocketEvent) => events.get(event) } },
      { provide: NotifyService, useValue: notify },
      { provide: PageLocationService, useValue: { reload } },
    ],
  });
  // The Subjects replay nothing, so listening has to start before the first push.
  TestBed.inject(MaintenanceModeSocketService).listen();
  return { notify, reload, push: (event: SocketEvent, data?: unknown) => events.get(event)!.next(data) };
}

function showBar() {
  // An empty child injector is enough of a bar: it has a `DestroyRef` of its own, and destroying
  // it runs the callbacks registered there.
  const bar = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
  TestBed.inject(MaintenanceModeSocketService).leaveToBar(bar.get(DestroyRef));
  return bar;
}

it('announces a maintenance to those whose pages have no frame, in the time zone and the formats of the account', async () => {
  const { notify, push } = setUp();
  const announce = () => push(SocketEvent.MaintenanceModeWasEnabled, { mode_enables_at: { datetime: '2027-05-01T13:30:00Z' } });
  // The first announcement falls into the life of the bar and must stay silent, which the single
  // call expected at the end confirms.
  const bar = showBar();
  announce();
  bar.destroy();
  // In May, London is one hour ahead of UTC, so 13:30Z is expected as 14:30, and `dd/mm/yyyy` as
  // 01 May, 2027.
  const account = { id: 1, time_zone: 'Europe/London', date_format_to_string: 'dd/mm/yyyy', time_format_to_string: 'HH:mm' };
  TestBed.inject(Store).dispatch(new SetUser(account as User));
  announce();
  // The service imports the date formatting before it notifies, so the call comes some time after
  // the push.
  await vi.waitFor(() => expect(notify.success).toHaveBeenCalled());
  // The delay is ten minutes in milliseconds.
  expect(notify.success).toHaveBeenCalledExactlyOnceWith(
    'Attention! Maintenance mode is coming soon. Dormly software will be temporary unavailable at 01 May, 2027 14:30',
    { delay: 600_000 },
  );
});

it('leaves it to the bar at the foot of the window, while there is one, to say that the maintenance has begun', () => {
  const { notify, push } = setUp();
  // Two events tell of the beginning: the first leads to a success notification, the second to an
  // error.
  const begin = () => [SocketEvent.ApplicationDown, SocketEvent.MaintenanceModeWasLaunched].forEach((event) => push(event));
  // The numbers of success and error calls, in this order. They add up over the test, so `[0, 0]`
  // followed by `[1, 1]` means that only the second beginning was told.
  const told = () => [notify.success, notify.error].map(({ mock }) => mock.calls.length);
  const bar = showBar();
  begin();
  expect(told()).toEqual([0, 0]);
  bar.destroy();
  begin();
  expect(told()).toEqual([1, 1]);
});

it('loads the page anew when the maintenance begins, once that could be read', () => {
  // Faked before the push, or the timer for the reload would be a real one.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { notify, reload, push } = setUp();
  push(SocketEvent.MaintenanceModeWasLaunched);
  expect(notify.error).toHaveBeenCalledTimes(1);
  // One millisecond short of the 5000 that the message stays readable; the next step completes
  // them.
  vi.advanceTimersByTime(4999);
  expect(reload).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(reload).toHaveBeenCalledTimes(1);
});
