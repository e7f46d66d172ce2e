import { TestBed } from '@angular/core/testing';
import { Company } from '@frontend/global/company/company';
import { provideStore } from '@ngxs/store';
import { UserState } from '@app/core/user/user.state';
import { SessionService } from './session.service';
import { timePassed } from './time-passed';

it.each([
  ['2026-12-24T12:00:00Z', 'Just now'],
  ['2026-12-24T12:00:05Z', 'Just now'],
  ['2026-12-24T11:59:59Z', '1 second ago'],
  ['2026-12-24T11:59:01Z', '59 seconds ago'],
  ['2026-12-24T11:58:59Z', '1 minute ago'],
  ['2026-12-21T12:00:00Z', '3 days ago'],
  ['2025-11-24T12:00:00Z', '1 Year ago'],
])('words a session that began at %s as "%s"', (start, text) => {
  expect(timePassed(start, '2026-12-24T12:00:00Z')).toBe(text);
});

it.each([
  [{ is_app: true, os_family: 'iOS', ua_family: null }, 'iOS Keystead Mobile App'],
  [{ is_app: true, os_family: null, ua_family: null }, 'Unknown device Keystead Mobile App'],
  [{ is_app: false, os_family: 'Windows', ua_family: 'Firefox' }, 'Firefox - Windows'],
  [{ is_app: false, os_family: null, ua_family: 'Firefox' }, 'Firefox - Unknown device'],
  [{ is_app: false, os_family: 'Windows', ua_family: null }, 'Unknown device'],
])('calls %j "%s"', (user_agent, name) => {
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
  TestBed.configureTestingModule({ providers: [provideStore([UserState])] });
  expect(TestBed.inject(SessionService).getDevice({ user_agent })).toBe(name);
});
