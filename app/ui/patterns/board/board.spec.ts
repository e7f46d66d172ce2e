/*
 * Tests the board without drawing it, by calling its methods and reading its columns back in a
 * short form. `open` brings up a router on a route with the filter's parameters, and a `load` that
 * answers from memory and notes which column was asked for. Each test passes in its own `move`,
 * and so decides what the host answers and when.
 */
import { Injector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import { Company } from '@frontend/global/company/company';
import { UIRouter } from '@uirouter/core';
import { of } from 'rxjs';
import { ListFilter } from '../list/list-filter';
import type { ListQuery } from '../list/list-page';
import { Board } from './board';

const filter = new ListFilter();
beforeEach(
  () => (window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } })),
);

/** 45 notes are new, two are done. */
async function open(move: () => Promise<boolean>) {
  TestBed.configureTestingModule({
    providers: [provideMemoryRouter([{ name: 'notes', url: `/notes${filter.url}`, params: filter.params }])],
  });
  const router = TestBed.inject(UIRouter);
  router.urlService.url('/notes');
  // The board is created only once the router has arrived at the route that carries the filter's
  // parameters.
  await vi.waitFor(() => expect(router.globals.current.name).toBe('notes'));
  const notes = { new: Array.from({ length: 45 }, (_, index) => ({ id: index + 1 })), done: [{ id: 101 }, { id: 102 }] };
  const asked: string[] = [];
  const load = ({ filter, custom: { take } }: ListQuery) => {
    const { status } = filter as { status: string };
    asked.push(status);
    const rows = notes[status as 'new'];
    // `take` sets how many rows come back, while `total` counts them all. The other figures are
    // fixed and don't follow `take`.
    return of({ list: rows.slice(0, take), pagination: { current_page: 1, per_page: 20, count: 20, total: rows.length, total_pages: 3 } });
  };
  const columns = ['new', 'done'].map((key) => ({ key, title: key }));
  const filterOf = (status: string) => ({ status });
  const board = runInInjectionContext(
    TestBed.inject(Injector),
    () => new Board<{ id: number }, string>({ filter, columns, filterOf, load, accepts: () => true, move }),
  );
  // For each column: the first three ids, how many rows are loaded, and the total. After opening,
  // 'new' reads [[1, 2, 3], 20, 45].
  const shown = () => board.columns().map(({ rows, total }) => [rows.map(({ id }) => id).slice(0, 3), rows.length, total]);
  return { asked, board, shown };
}

/**
 * Places count from 0, so place 1 in 'new' is the note with id 2, and place 0 in 'done' is ahead
 * of 101.
 */
const [from, to] = [
  { key: 'new', place: 1 },
  { key: 'done', place: 0 },
];

it('a row moves at once, with the counters, and returns when the host refuses', async () => {
  // Set when the board calls `move`, which keeps the request open until the test answers.
  let answer!: (isMoved: boolean) => void;
  const { board, shown } = await open(() => new Promise((resolve) => (answer = resolve)));
  const before = shown();
  const moving = board.move({ id: 2 }, from, to);
  // Checked before the answer: 20 of 45 have become 19 of 44, and 2 of 2 have become 3 of 3.
  expect(shown()).toEqual([
    [[1, 3, 4], 19, 44],
    [[2, 101, 102], 3, 3],
  ]);
  answer(false);
  await moving;
  expect(shown()).toEqual(before);
});

it('each column shows more by itself, also once all are read again', async () => {
  const { asked, board, shown } = await open(async () => true);
  // Forgets the loads from opening, so that only what showNext asks for is left to compare.
  asked.length = 0;
  board.showNext(board.columns()[0]!);
  expect([asked, shown()[0]]).toEqual([['new'], [[1, 2, 3], 40, 45]]);
  board.list.reload();
  // The column keeps its 40 rows and does not fall back to the first 20.
  expect(shown()[0]).toEqual([[1, 2, 3], 40, 45]);
  // The total of the list spans both columns: 45 and 2.
  expect(board.list.total()).toBe(47);
});
