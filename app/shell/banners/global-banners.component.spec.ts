/*
 * Drives the banners through a fake socket and a faked clock, from the event or the stored
 * schedule to the text on screen. One shared Subject stands for the socket, and it replays
 * nothing, so the component has to exist before an event is sent. Every test therefore calls
 * `open` first, which also sets `shown` to a reader bound to the new fixture.
 */
import { TestBed } from '@angular/core/testing';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { SetAuthData, SetUser, UserState } from '@app/core/user/user.state';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { Subject, filter, map } from 'rxjs';
import { GlobalBannersComponent } from './global-banners.component';
import { MaintenanceModeSocketService } from './maintenance-mode-socket.service';

const DOWN = /Maintenance mode is on/;
const user = { id: 1, name: 'Ann Lee', firstName: 'Ann', lastName: 'Lee', email: 'ann@demo.test', time_zone: 'America/New_York' };

describe('global banners', () => {
  // Each event carries its name, by which `general` picks out those a subscriber asked for, as one
  // Subject serves all of them.
  const events = new Subject<{ event: SocketEvent; data?: unknown }>();
  let shown: () => Promise<string[]>;

  function open(schedule?: string): void {
    // The maintenance banner reads `window.company` while it is constructed, so this has to be set
    // before it renders.
    window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'KS' } });
    const general = (event: SocketEvent) =>
      events.pipe(
        filter((sent) => sent.event === event),
        map(({ data }) => data),
      );
    TestBed.configureTestingModule({
      providers: [provideStore([UserState]), MaintenanceModeSocketService, { provide: SocketService, useValue: { general } }],
    });
    // The component reads the stored schedule once, when it is created, so the store is filled
    // before `createComponent`.
    TestBed.inject(Store).dispatch([new SetUser(user), new SetAuthData({ maintenance_schedule: schedule })]);
    const fixture = TestBed.createComponent(GlobalBannersComponent);
    shown = async () => {
      // The first pass starts the deferred block and the second renders what it has loaded. With a
      // single pass the maintenance banner would still be missing.
      fixture.detectChanges();
      // The announcement arrives when there is one.
      await vi.dynamicImportSettled();
      fixture.detectChanges();
      const banners = [...fixture.nativeElement.querySelectorAll('explanation-banner')] as HTMLElement[];
      // Line breaks and indents of the templates collapse to single spaces, so the expected text
      // can be written as one sentence.
      return banners.map((banner) => banner.textContent.replace(/\s+/g, ' ').trim());
    };
  }
  const announce = (datetime: string) =>
    events.next({ event: SocketEvent.MaintenanceModeWasEnabled, data: { mode_enables_at: { datetime } } });

  // The clock starts exactly 24 hours before the earliest maintenance used here, so both dates lie
  // ahead.
  beforeEach(() => void vi.useFakeTimers({ now: Date.parse('2027-04-30T10:00:00Z') }));
  afterEach(() => {
    vi.useRealTimers();
    window.isApp = false;
  });

  it('say one thing at a time: when a maintenance will be, until it has begun, and that it is on', async () => {
    open();
    expect(await shown()).toEqual([]);
    announce('2027-05-01T10:00:00Z');
    // The later announcement replaces the first: only May 02 is expected. 10:00 UTC is 6:00 AM in
    // the user's New York time zone.
    announce('2027-05-02T10:00:00Z');
    const ahead = 'Hi Ann Lee! Upcoming scheduled maintenance: May 02, 2027 6:00 AM. Keystead will be unavailable for few minutes.';
    expect(await shown()).toEqual([ahead]);
    events.next({ event: SocketEvent.ApplicationDown });
    expect(await shown()).toEqual([expect.stringMatching(DOWN)]);
    // The announcement was hidden, not dropped, so the same text returns when the application is
    // up.
    events.next({ event: SocketEvent.ApplicationUp });
    expect(await shown()).toEqual([ahead]);
    // Two days on, the clock stands exactly at 2027-05-02T10:00Z. The start must be later than now
    // to count as ahead, so equality already ends the announcement.
    vi.advanceTimersByTime(2 * 24 * 60 * 60_000);
    expect(await shown()).toEqual([]);
  });

  it.each([
    ['shown at once', false, [/May 01, 2027/]],
    ['left to the phone apps', true, []],
  ])('a maintenance that is known at the start is %s', async (_how, isApp, expected) => {
    // `window.isApp` is no signal, so a change after the first rendering would not by itself
    // update the banner.
    window.isApp = isApp;
    open('2027-05-01T10:00:00Z');
    expect(await shown()).toEqual(expected.map((text) => expect.stringMatching(text)));
  });
});
