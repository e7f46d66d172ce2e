/*
 * Checks that the web client recovers from failed and cancelled attempts, that a switched-off
 * Google does nothing, and how withSync merges. The script loader is a mock and the google global
 * a stub, so each test decides how loading and answering go.
 */
import { GoogleCalendarCancelledError, GoogleCalendarNotReadyYetError } from './clients/google-calendar-errors';
import { GoogleCalendarMobileClient } from './clients/google-calendar-mobile-client';
import { GoogleCalendarWebClient } from './clients/google-calendar-web-client';
import { type CalendarSync, withSync } from './api/calendar-sync';

/**
 * Hoisted because vi.mock moves above the imports, and its factory needs this mock.
 */
const loadScript = vi.hoisted(() => vi.fn());
// The rest of the module stays real, since the clients read ScriptLoadState from it.
vi.mock('@app/core/tracking/load-script', async (original) => ({ ...(await original<object>()), loadScript }));

const config = { enabled: true, client_id: 'me' };

it('asks again after the question was cancelled, and after the script could not be loaded', async () => {
  // One entry for each requestCode(): undefined goes to error_callback, then 'abc' goes to
  // callback.
  const answers = [undefined, 'abc'];
  const initCodeClient = ({ callback, error_callback }: { callback: (answer: object) => void; error_callback: () => void }) => ({
    requestCode() {
      const code = answers.shift();
      if (code) callback({ code });
      else error_callback();
    },
  });
  vi.stubGlobal('google', { accounts: { oauth2: { initCodeClient } } });
  const client = new GoogleCalendarWebClient(config);

  // Rejects a single time, so the next attempt gets past the loading.
  loadScript.mockRejectedValueOnce(new Error('offline'));
  await expect(client.auth()).rejects.toThrow('Google Calendar is not ready. Are there errors on your console?');
  // Not awaited on purpose: the state is already Loading when auth() hands back its promise, so
  // the call below is refused.
  const first = client.auth();
  await expect(client.auth()).rejects.toBeInstanceOf(GoogleCalendarNotReadyYetError);
  // The refused call used up no answer, so this one gets undefined and 'abc' is left for the last.
  await expect(first).rejects.toBeInstanceOf(GoogleCalendarCancelledError);
  expect(await client.auth()).toEqual({ code: 'abc' });
  vi.unstubAllGlobals();
});

it('does nothing where Google is switched off', async () => {
  // Forgets the calls of the test before, which would fail the check below.
  loadScript.mockClear();
  expect(await new GoogleCalendarWebClient({ ...config, enabled: false }).auth()).toBeUndefined();
  expect(loadScript).not.toHaveBeenCalled();
  expect(new GoogleCalendarMobileClient({ enabled: false }).isAvailable).toBe(false);
});

it('puts a connection in the place of the one it replaces, or at the end', () => {
  const sync = (id: number, calendar_id: string | null = null): CalendarSync => ({
    id,
    name: 'a',
    user_id: 1,
    calendar_id,
    created_at: '',
  });
  expect(withSync(undefined, sync(1))).toEqual([sync(1)]);
  // Id 1 is known, so its record is replaced where it stands, ahead of id 2.
  expect(withSync([sync(1), sync(2)], sync(1, 'x'))).toEqual([sync(1, 'x'), sync(2)]);
  expect(withSync([sync(1)], sync(3))).toEqual([sync(1), sync(3)]);
});
