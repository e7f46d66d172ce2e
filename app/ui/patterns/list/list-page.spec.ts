/*
 * Drives `ListPage` through a memory router and a fake host, checking which requests it sends,
 * which rows it shows and what it leaves in the address. Most tests go through `open`, which
 * readies route and saved filter before constructing the list, since the list reads both and sends
 * its first request while being constructed. There every request waits in `asked` until `answer`
 * or `refuse` settles it, so tests decide the order of replies. Requests and signals can be read
 * at once after a call, whereas the address changes later and is awaited.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injector, runInInjectionContext, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { toldFailures } from '@app/core/http/error-body';
import type { ServerErrors } from '@app/core/http/validation-store';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import { Company } from '@frontend/global/company/company';
import { UIRouter } from '@uirouter/core';
import { Subject, of } from 'rxjs';
import { FilterStorageService } from '../../lists/filter/filter-storage.service';
import { ListFilter } from './list-filter';
import { type ListAnswer, ListPage, type ListQuery } from './list-page';

interface Note {
  id: string;
}

/**
 * `unit_id` depends on `property_id`: dropping a property also empties the units. The option key
 * of `status` is a number, so `status=1` in an address becomes 1, while ids without options stay
 * strings.
 */
const noteFilter = new ListFilter({
  status: { label: 'Status', options: [{ key: 1, value: 'New' }] },
  property_id: { label: 'Property', isMultiple: true, dependentKeys: ['unit_id'] },
  unit_id: { label: 'Unit', isMultiple: true },
  shown: { label: 'Shown', archived: 'archived' },
});

/** 25 notes, 12 a page. */
const rowsOf = (page: number, total = 25): ListAnswer<Note> => {
  // Page 3 of 25 has min(12, 25 - 24) = 1 row, with id 25. A page past the end gives a negative
  // number, which the outer `max` turns into an empty list.
  const list = Array.from({ length: Math.max(0, Math.min(12, total - (page - 1) * 12)) }, (_, index) => ({
    id: `${(page - 1) * 12 + index + 1}`,
  }));
  return { list, pagination: { current_page: page, per_page: 12, count: list.length, total, total_pages: Math.ceil(total / 12) } };
};

/**
 * Without `saved`, no filter is stored. It configures the `TestBed`, so calling it twice in one
 * test needs a reset in between.
 */
async function open(url: string, saved?: Record<string, unknown>) {
  TestBed.configureTestingModule({
    providers: [provideMemoryRouter([{ name: 'notes', url: `/notes${noteFilter.url}`, params: noteFilter.params }])],
  });
  const router = TestBed.inject(UIRouter);
  const storage = TestBed.inject(FilterStorageService);
  router.urlService.url(url);
  await vi.waitFor(() => expect(router.globals.current.name).toBe('notes'));
  await storage.init(1);
  if (saved) await storage.setPageFilter({ value: saved });

  // Each request has a subject of its own that stays open, so an older one can still be answered
  // after a newer one was sent.
  const asked: { query: ListQuery; answer: Subject<ListAnswer<Note>> }[] = [];
  const load = (query: ListQuery) => {
    asked.push({ query, answer: new Subject() });
    return asked.at(-1)!.answer;
  };
  // The list calls `inject` in its fields and constructor, hence the injection context. As it has
  // a filter, `asked` already holds one request when this returns.
  const list = runInInjectionContext(TestBed.inject(Injector), () => new ListPage({ filter: noteFilter, load }));
  // The defaults are worked out at each call: they take the newest request and the page it asked
  // for, not those of the time `open` ran.
  const answer = (rows = rowsOf(Number(asked.at(-1)!.query.custom.page)), request = asked.at(-1)!) => request.answer.next(rows);
  const refuse = (errors: ServerErrors) => asked.at(-1)!.answer.error(new HttpErrorResponse({ status: 422, error: { errors } }));
  return { list, asked, answer, refuse, storage, url: () => decodeURIComponent(router.urlService.url()), router };
}

beforeEach(
  () => (window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } })),
);
afterEach(() => localStorage.clear());

// A page or a search in the address leaves the saved filter in force, as the second case shows. A
// field such as `property_id` replaces it entirely, so the saved status is gone in the third.
it.each<[string, url: string, saved: Record<string, unknown> | undefined, filter: object]>([
  ['nothing', '/notes?page=2', undefined, {}],
  ['the saved filter', '/notes?page=2&search=key', { status: 1 }, { status: 1, search: 'key' }],
  ['the address alone, once it names a filter', '/notes?property_id=7', { status: 1 }, { property_id: ['7'] }],
  ['keys as the options have them', '/notes?status=1&unit_id=3&unit_id=4', undefined, { status: 1, unit_id: ['3', '4'] }],
])('begins with %s: %s', async (_what, url, saved, filter) => {
  const { asked } = await open(url, saved);
  // Comparing the whole array also proves that opening sends one request, not a second one once
  // the address settles.
  expect(asked.map(({ query }) => query.filter)).toEqual([filter]);
});

it('keeps the page in the address, and begins anew with another filter', async () => {
  const { list, asked, answer, url } = await open('/notes?page=3');
  answer();
  expect(list.items()).toHaveLength(1);

  list.goTo(2);
  // Still the single row of page 3, as page 2 has not been answered.
  expect(list.items()).toHaveLength(1);
  expect(list.isLoading()).toBe(true);
  await vi.waitFor(() => expect(url()).toBe('/notes?page=2'));

  list.form.patchValue({ property_id: ['7', '8'] });
  // The same value again emits a change, but the question equals the one already asked, so no
  // fourth request follows.
  list.form.patchValue({ property_id: ['7', '8'] });
  await vi.waitFor(() => expect(url()).toBe('/notes?property_id=7&property_id=8'));
  expect(asked.map(({ query }) => query.custom.page)).toEqual([3, 2, 1]);
});

it('keeps how many rows a page has in the address, and begins anew with another number', async () => {
  const filter = new ListFilter({}, { sizes: [10, 25, 50] });
  TestBed.configureTestingModule({
    providers: [provideMemoryRouter([{ name: 'notes', url: `/notes${filter.url}`, params: filter.params }])],
  });
  const router = TestBed.inject(UIRouter);
  router.urlService.url('/notes?page=2&take=10');
  await vi.waitFor(() => expect(router.globals.current.name).toBe('notes'));
  const asked: ListQuery['custom'][] = [];
  const load = ({ custom }: ListQuery) => (asked.push(custom), of(rowsOf(1)));
  const list = runInInjectionContext(TestBed.inject(Injector), () => new ListPage({ filter, take: 25, load }));
  list.setSize(50);
  await vi.waitFor(() => expect(router.urlService.url()).toBe('/notes?take=50'));
  // Nobody can ask for a million rows.
  router.urlService.url('/notes?take=1000000');
  // 1000000 is not among the sizes 10, 25 and 50, so the `take` of the options counts. The size is
  // set just before the request goes out in the same call, so `asked` is complete once this
  // passes.
  await vi.waitFor(() => expect(list.size()).toBe(25));
  expect(asked).toEqual([
    { page: 2, take: 10 },
    { page: 1, take: 50 },
    { page: 1, take: 25 },
  ]);
});

it('shows the rows of the newest request, and keeps the former ones until they are there', async () => {
  const { list, asked, answer } = await open('/notes');
  answer();
  list.form.patchValue({ search: 'a' });
  list.form.patchValue({ search: 'ab' });
  // `asked[1]` is the search for "a", which the one for "ab" has replaced: its late answer must
  // not change the 25.
  answer(rowsOf(1, 2), asked[1]);
  expect(list.total()).toBe(25);
  answer(rowsOf(1, 1), asked[2]);
  expect(list.total()).toBe(1);
});

it('tells a failure from an empty list, without a notice beside it, and loads with the next change', async () => {
  const { list, asked, answer } = await open('/notes');
  const error = new HttpErrorResponse({ status: 500 });
  const notice = { close: vi.fn() };
  // Registers a notice as already shown for this error, so that the list can close it when it
  // shows the failure itself.
  toldFailures.set(error, notice);
  asked[0]!.answer.error(error);
  expect([list.hasFailed(), list.isLoading(), list.items()]).toEqual([true, false, undefined]);
  expect(notice.close).toHaveBeenCalledOnce();
  list.reload();
  answer();
  expect([list.hasFailed(), list.total(), asked.length]).toEqual([false, 25, 2]);
});

it('keeps the rows that can not be read again, says so, and shows a failure in the place of others', async () => {
  const { list, asked, answer } = await open('/notes');
  const state = () => [list.items()?.length, list.isOutdated(), list.hasFailed()];
  const fail = () => asked.at(-1)!.answer.error(new HttpErrorResponse({ status: 500 }));
  answer();
  list.reload();
  fail();
  expect(state()).toEqual([12, true, false]);
  list.reload();
  answer();
  expect(state()).toEqual([12, false, false]);
  // Page 2 is another question than the one the 12 rows answer, so this counts as a failure and
  // not as outdated rows, though `items` still holds them.
  list.goTo(2);
  fail();
  expect(state()).toEqual([12, false, true]);
});

it('offers archived rows while there are no others', async () => {
  const { list, asked, answer } = await open('/notes');
  answer(rowsOf(1, 0));
  // The empty answer sends the second request by itself. It takes one row because only the total
  // matters.
  expect([list.elsewhere(), asked[1]!.query]).toEqual([undefined, { filter: { shown: 'archived' }, custom: { page: 1, take: 1 } }]);
  answer(rowsOf(1, 3));
  expect([list.elsewhere()?.total, list.items()]).toEqual([3, []]);
  list.showElsewhere();
  answer(rowsOf(1, 3));
  expect([list.elsewhere(), list.total(), asked.length]).toEqual([undefined, 3, 3]);
});

it.each([
  ['the filter hides', [2], { search: 'key' }, false],
  ['is archived', [0, 1], { search: 'key', shown: 'archived' }, true],
])('offers what a search would find that %s', async (_what, totals, filter, isArchived) => {
  const { list, asked, answer } = await open('/notes?status=1&search=key');
  answer(rowsOf(1, 0));
  for (const total of totals) {
    answer(rowsOf(1, total), asked.at(-1));
    // Places are tried one after the other, and the archived one is asked for only when the
    // request before it has completed. With totals 0 and 1, the second request would never come
    // without this.
    asked.at(-1)!.answer.complete();
  }
  expect([asked.at(-1)!.query.filter, list.elsewhere()]).toMatchObject([filter, { total: totals.at(-1), isArchived }]);
  list.showElsewhere();
  expect(asked.at(-1)!.query.filter).toEqual(filter);
});

it('opens the page before when the last row of the last page has gone', async () => {
  const { list, answer, url } = await open('/notes?page=3');
  answer();
  list.reload();
  // With 24 rows there are 2 pages, so page 3 comes back empty and the list asks for page 2 by
  // itself; the next `answer` serves that request.
  answer(rowsOf(3, 24));
  answer();
  expect(list.items()).toHaveLength(12);
  await vi.waitFor(() => expect(url()).toBe('/notes?page=2'));
});

it('drops only the values that the host refuses, also from the saved filter', async () => {
  const { list, asked, refuse, storage, url } = await open('/notes', { status: 1, property_id: ['7', '8', '9'], unit_id: ['3'] });
  // Index 1 of 7, 8, 9 is the 8. The units go too, as they depend on the properties.
  refuse({ 'filter.property_id.1': ['It no longer exists.'] });
  const left = { status: 1, property_id: ['7', '9'], unit_id: null };
  expect(list.form.value).toMatchObject(left);
  expect(asked).toHaveLength(2);
  expect(storage.getPageValue()).toEqual(left);
  await vi.waitFor(() => expect(url()).toBe('/notes?status=1&property_id=7&property_id=9'));
});

it('takes a refused value out of the saved filter by what it is, not by its place', async () => {
  const { refuse, storage } = await open('/notes?property_id=5&property_id=8', { status: 1, property_id: ['8', '9'], unit_id: ['3'] });
  // Index 1 means 8 in the address but 9 in the saved filter. The 8 has to go from both, and the
  // saved 9 stays.
  refuse({ 'filter.property_id.1': ['It no longer exists.'] });
  expect(storage.getPageValue()).toEqual({ status: 1, property_id: ['9'], unit_id: ['3'] });
});

it('keeps a saved filter cleared, also for whoever comes back to the page or loads it anew', async () => {
  const { list, url } = await open('/notes', { status: 1 });
  list.clearFilter();
  // The empty `status=` marks the filter as cleared on purpose; a bare address would bring the
  // saved status back.
  await vi.waitFor(() => expect(url()).toBe('/notes?status='));
  TestBed.resetTestingModule();
  expect((await open('/notes?status=', { status: 1 })).asked.at(-1)!.query.filter).toEqual({});
});

it('follows the address when the user goes back', async () => {
  const { list, asked, router } = await open('/notes?status=1&page=2');
  await router.stateService.go('.', { status: null, search: 'key', page: null });
  expect(list.form.value).toMatchObject({ status: null, search: 'key' });
  expect(asked.at(-1)!.query).toMatchObject({ filter: { search: 'key' }, custom: { page: 1 } });
  // Taking over the address sets the form without writing back, so the change of filter and page
  // costs one request.
  expect(asked).toHaveLength(2);
});

it('leaves the page of the address to the section of the open tab', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideMemoryRouter([{ name: 'note', url: '/note?tab&page', params: { tab: { dynamic: true }, page: { dynamic: true } } }]),
    ],
  });
  const router = TestBed.inject(UIRouter);
  router.urlService.url('/note?tab=history&page=2');
  await vi.waitFor(() => expect(router.globals.current.name).toBe('note'));
  const pages: Record<string, number[]> = { history: [], files: [] };
  const listOf = (tab: string) => new ListPage({ tab, load: ({ custom: { page = 1 } }) => (pages[tab]!.push(page), of(rowsOf(page))) });
  const [history, files] = runInInjectionContext(TestBed.inject(Injector), () => ['history', 'files'].map(listOf));
  // Lists without a filter first load in an effect, which runs only now.
  TestBed.tick();
  files!.goTo(3);
  // Only `history` is the open tab: its first page removes `page` from the address, while `files`
  // went to page 3 without touching it.
  history!.goTo(1);
  await vi.waitFor(() => expect(router.urlService.url()).toBe('/note?tab=history'));
  expect(pages).toEqual({ history: [2, 1], files: [1, 3] });
});

it('adds rows below the others without repeating or skipping one, and begins anew when an input changes', () => {
  TestBed.configureTestingModule({ providers: [provideMemoryRouter([])] });
  let there = Array.from({ length: 9 }, (_, index) => ({ id: `${index + 1}` }));
  const author = signal('Ann');
  const asked: string[] = [];
  const load = ({ custom: { take = 0 } }: ListQuery) => {
    asked.push(`${author()}: ${take}`);
    const list = there.slice(0, take);
    return of({ list, pagination: { current_page: 1, per_page: take, count: list.length, total: there.length, total_pages: 3 } });
  };
  const list = runInInjectionContext(TestBed.inject(Injector), () => new ListPage<Note>({ appends: true, take: 4, load }));
  const shown = () => {
    TestBed.tick();
    return [
      list
        .items()!
        .map(({ id }) => id)
        .join(''),
      list.hasNext(),
    ];
  };
  expect(shown()).toEqual(['1234', true]);
  // The host now has 0 and 3 to 9. Adding just its second page of four, 6789, to the shown 1234
  // would skip 5 and keep rows that are gone. Asking for 4 + 4 from the first row avoids both.
  there = [{ id: '0' }, ...there.slice(2)];
  list.showNext();
  expect(shown()).toEqual(['03456789', false]);
  // `load` reads this signal inside the effect, so the change starts over with 4 rows instead of
  // the 8 reached before.
  author.set('Bob');
  shown();
  expect(asked).toEqual(['Ann: 4', 'Ann: 8', 'Bob: 4']);
});
