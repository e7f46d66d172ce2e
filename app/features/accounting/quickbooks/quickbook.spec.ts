/*
 * Plays the page against a local host, from coming back with a link to a run that ends or a link
 * that is refused. `connect` gets a real link from that host and opens the page with it, while the
 * other tests put their own answers in front of the host. What is checked is what the user sees,
 * which requests were sent and what is left in the local storage.
 */
import { HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { QUICKBOOK_SYNC } from '@app/core/auth/session-keys';
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { NEVER, Subject } from 'rxjs';
import { feature } from '../accounting.lazy-states';
import { type Quickbook, QuickbookCompanyStatus } from './api/quickbook';
import { QuickbookService } from './quickbook.service';

const PATH = '/settings/accounting/quickbooks';
const features = ['accounting', 'contacts', 'files', 'leases', 'properties', 'quickbooks', 'team'];

// The local storage outlives a test, so a connection made in one would look new in the next.
afterEach(() => localStorage.removeItem(QUICKBOOK_SYNC));

/** Allows it there, and comes back. */
async function connect() {
  // The same host answers these requests and later the screen, so it knows the `state` that it has
  // given out.
  const host = await localHost(features, 'pm');
  const ask = (request: HttpRequest<unknown>) => host.answer(request) as Promise<{ link: string } & Quickbook>;
  const found = await ask(new HttpRequest('GET', 'http://api.test/landlord/quickbooks'));
  // Checking `connected` first also narrows the type to the one that has an `authorization_uri`.
  const state = !found.connected && new URL(found.authorization_uri).searchParams.get('state');
  const { link } = await ask(new HttpRequest('POST', 'http://api.test/dev/quickbooks', { state, is_allowed: true }));
  // Takes over just the query of the link, which holds what `load` looks for.
  return openScreen(PATH + new URL(link).search, { feature, host });
}

it('connects whoever comes back, and begins with what is chosen once the fields are right', async () => {
  const screen = await connect();
  // The address equals the bare path, so the code is gone from it by now.
  expect([screen.url, await screen.texts('[data-test=name]'), await screen.texts('[data-test=new-connection]')]).toEqual([
    PATH,
    ['Reed Property Management'],
    [expect.stringContaining('Your company is connected')],
  ]);
  const end = await screen.get(DatePickerHarness.with({ label: 'End date' }));
  // A date that the form refuses. The click after it must send nothing, which shows below, where a
  // single request is expected in all.
  await end.setDate('12/31/2019');
  await screen.click('Start synchronization');
  expect(await screen.texts('[data-test=end-date] .pkl-error')).toEqual([expect.any(String)]);
  await end.clear();
  await screen.click('Start synchronization');
  await (await screen.get(ConfirmHarness)).confirm();
  // The cleared end date is left out of the body.
  expect(screen.sent('POST /landlord/quickbooks/sync')).toEqual([{ real_time_mode: false }]);
  expect(await screen.texts('[data-test=percent]')).toEqual(['0%']);
  await screen.click('Stop synchronization');
  expect(screen.sent('DELETE /landlord/quickbooks/sync')).toHaveLength(1);

  // A run that was stopped leaves the mark of the new connection in place; signing out removes it.
  expect(localStorage.getItem(QUICKBOOK_SYNC)).toContain('true');
  TestBed.inject(AuthenticationTokenService).clearAuth();
  expect(localStorage.getItem(QUICKBOOK_SYNC)).toBeNull();
});

// Both cases end with the same `last_sync_at`, null, so the run counts as broken off. The status
// alone decides whether an error is told.
it.each([
  ['failed', QuickbookCompanyStatus.Expired, ['The synchronization of your account has been failed.']],
  ['been stopped', QuickbookCompanyStatus.Subscribed, []],
])('says so when a synchronisation has %s', async (_how, SubscriptionStatus, notices) => {
  // Stands in for `syncCreated$`, so the test ends the run itself and doesn't wait for the pause.
  const ended = new Subject<void>();
  const company = {
    CompanyName: 'Oak',
    Currency: 'USD',
    Country: 'US',
    AllowedDeposit: true,
    SubscriptionStatus: QuickbookCompanyStatus.Subscribed,
  };
  const running = { connected: true, company, categories: {}, settings: null, real_time_enabled: false, last_sync_at: null, progress: 20 };
  // One answer for each load: the first with a run at 20 percent, the second, after `ended`,
  // without one. `shift` has nothing left for a third.
  const answers = [running, { ...running, progress: null, company: { ...company, SubscriptionStatus } }];
  const screen = await openScreen(PATH, {
    feature,
    host: await localHost(features, 'pm'),
    answers: { 'GET /landlord/quickbooks': () => answers.shift() },
    providers: [{ provide: QuickbookService, useValue: { syncCreated$: ended, syncProgress$: NEVER, syncComplete$: NEVER } }],
  });
  expect(await screen.texts('[data-test=percent]')).toEqual(['20%']);
  ended.next();
  // The modal is gone in both cases, with a notice or without.
  expect([await screen.notices(), await screen.texts('[data-test=percent]')]).toEqual([notices, []]);
});

it('connects nothing by a link that the host refuses, and forgets it', async () => {
  const host = await localHost(features, 'pm');
  // Covers the request with the code alone. The plain one that follows the refusal is answered by
  // the host, with a company that isn't connected.
  const refused = {
    'GET /landlord/quickbooks?code=a&realmId=1&state=b': refusal(422, { message: 'This link was made for somebody else.' }),
  };
  const screen = await openScreen(`${PATH}?code=a&realmId=1&state=b`, { feature, host, answers: refused });
  expect([screen.url, await screen.texts('[data-test=activate]'), await screen.texts('[data-test=refusal]')]).toEqual([
    PATH,
    ['Activate'],
    [expect.stringContaining('made for somebody else')],
  ]);
  // The state is set after an accepted code, so a refused one leaves no trace.
  expect(localStorage.getItem(QUICKBOOK_SYNC)).toBeNull();
});
