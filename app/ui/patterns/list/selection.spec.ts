/*
 * Checks which ticks a Selection keeps when its list or its question changes. The tests feed it
 * two signals, set them as a reload, another page or another filter would, and read the ticked ids
 * after each step.
 */
import { signal } from '@angular/core';
import { Selection } from './selection';

/**
 * Row 9 is the busy one, which the first two tests don't allow to be ticked.
 */
const rowsOf = (...ids: number[]) => ids.map((id) => ({ id, isBusy: id === 9 }));

it('keeps the ticks of rows that are read again, and drops them with another page or filter', () => {
  const items = signal(rowsOf(1, 2, 3));
  const question = signal({ page: 1 });
  const selection = new Selection({ items, question }, ({ isBusy }) => !isBusy);
  const ticked = () => selection.rows().map(({ id }) => id);

  selection.tick(items()[0]!, true);
  selection.tick(items()[2]!, true);
  items.set(rowsOf(4, 3, 2, 1));
  // The order is that of the list, not of the ticking. Row 4 is new and unticked, so not all are.
  expect([ticked(), selection.isAll()]).toEqual([[3, 1], false]);
  items.set(rowsOf(4, 3));
  expect(ticked()).toEqual([3]);
  // Row 1 was gone in between, which lost its tick; coming back, it counts as new.
  items.set(rowsOf(1, 3, 9));
  expect(ticked()).toEqual([3]);

  selection.tickAll(true);
  expect([ticked(), selection.isAll()]).toEqual([[1, 3], true]);
  question.set({ page: 2 });
  expect([ticked(), selection.isAll()]).toEqual([[], false]);
});

it('ticks new rows by itself where that is asked for, and leaves alone what the user has unticked', () => {
  const items = signal(rowsOf(1, 2, 9));
  const question = signal({ page: 1 });
  const selection = new Selection({ items, question }, ({ isBusy }) => !isBusy, true);
  const ticked = () => selection.rows().map(({ id }) => id);
  expect(ticked()).toEqual([1, 2]);
  selection.tick(items()[0]!, false);
  items.set(rowsOf(1, 2, 3));
  // Row 1 was known and unticked, so it stays so; 3 is new and starts ticked.
  expect(ticked()).toEqual([2, 3]);
  question.set({ page: 2 });
  // Another question forgets what was known, and with it that 1 was unticked.
  expect(ticked()).toEqual([1, 2, 3]);
});

it('keeps ticks under another filter where rows are added to the others, as long as they are listed', () => {
  const items = signal(rowsOf(1, 2, 3));
  const question = signal({ search: '' });
  const selection = new Selection({ items, question, isAppending: true });
  const ticked = () => selection.rows().map(({ id }) => id);
  selection.tickAll(true);
  question.set({ search: 'a' });
  items.set(rowsOf(2, 4));
  expect(ticked()).toEqual([2]);
  question.set({ search: '' });
  items.set(rowsOf(1, 2, 3, 4));
  // 1 and 3 lost their ticks while the other filter left them out.
  expect(ticked()).toEqual([2]);
});
