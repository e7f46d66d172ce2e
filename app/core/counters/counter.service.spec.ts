/*
 * Drives CounterService against a fake API host: a user is set up, requests are caught and
 * answered by hand, and the store is compared with what should be left. Since the test decides
 * when an answer arrives, it can let a later request be answered first, which the rules about
 * stale figures depend on.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { API, setUpCoreHttp } from '../testing/core-http-testing';
import { UserRole } from '../user/user-role';
import { CounterWorkerService } from '../workers/counter-worker.service';
import { CounterType } from './counter-type';
import { CounterService } from './counter.service';

const { Feeds, Messages, NewReviews } = CounterType;

it('asks for what the role shows, and keeps the other figures when some are asked for again', async () => {
  const { host } = setUpCoreHttp({ id: 1, role: UserRole.Support });
  const counters = TestBed.inject(CounterService);
  void counters.loadCounters();
  const all = host.expectOne(({ url }) => url === `${API}/counters`);
  expect(all.request.params.getAll('selected[]')).toContain(NewReviews);
  expect(all.request.params.getAll('selected[]')).not.toContain(Messages);
  all.flush({ [NewReviews]: 3, [Feeds]: 1 });
  // The service merges an answer in a later promise turn, not within flush, hence the wait.
  await vi.waitFor(() => expect(counters.counterStore()[NewReviews]).toBe(3));

  void counters.updateCounters({ selected: [Feeds] });
  host.expectOne(({ url }) => url === `${API}/counters`).flush({ [Feeds]: 0 });
  await vi.waitFor(() => expect(counters.counterStore()).toEqual({ [NewReviews]: 3, [Feeds]: 0 }));

  // News from the worker enters the store like an answer, so Feeds becomes 1. The first minus
  // makes it 0 and the second leaves it there, as a figure never drops below zero.
  TestBed.inject(CounterWorkerService).counters$.next({ [Feeds]: 1 });
  counters.minus(Feeds);
  counters.minus(Feeds);
  expect(await firstValueFrom(counters.counterStore$)).toEqual({ [NewReviews]: 3, [Feeds]: 0 });
});

it('never replaces a figure with an older answer, nor what the user has just dealt with', async () => {
  const { host } = setUpCoreHttp({ id: 1, role: UserRole.Support });
  const counters = TestBed.inject(CounterService);
  // Both requests are open at once and share Feeds. They have the same address, so the joined keys
  // tell them apart.
  const answers = [[Feeds, Messages], [Feeds]].map((selected) => {
    void counters.updateCounters({ selected });
    return host.expectOne(({ params }) => String(params.getAll('selected[]')) === String(selected));
  });
  answers[1]!.flush({ [Feeds]: 5 });
  await vi.waitFor(() => expect(counters.counterStore()[Feeds]).toBe(5));
  // Counts as newer than the first request and stores max(0, 0 - 1) = 0, so the 1 that arrives
  // afterwards is dropped. Feeds keeps its 5 likewise, because the 4 belongs to the request that
  // was asked earlier.
  counters.minus(Messages);
  answers[0]!.flush({ [Feeds]: 4, [Messages]: 1 });
  await new Promise((resolve) => setTimeout(resolve));
  expect(counters.counterStore()).toEqual({ [Feeds]: 5, [Messages]: 0 });
});

it.each([
  ['during the on-boarding', { id: 1, role: UserRole.Landlord, has_active_on_boarding: true }],
  ['for an account without a role', { id: 1 }],
])('asks for nothing %s', async (_when, user) => {
  const { host } = setUpCoreHttp(user);
  await TestBed.inject(CounterService).loadCounters();
  // Fails when a request is still open, so passing means that none was sent.
  host.verify();
});
