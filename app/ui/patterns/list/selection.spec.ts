import { signal } from '@angular/core';
import { Selection } from './selection';

const rowsOf = (...ids: number[]) => ids.map((id) => ({ id, isBusy: id === 9 }));

it('keeps the ticks of rows that are still listed, whatever the filter, and of none beside them', () => {
  const items = signal(rowsOf(1, 2, 3));
  const selection = new Selection({ items }, ({ isBusy }) => !isBusy);
  const ticked = () => selection.rows().map(({ id }) => id);

  selection.tick(items()[0]!, true);
  selection.tick(items()[2]!, true);
  items.set(rowsOf(4, 3, 2, 1));
  expect([ticked(), selection.isAll()]).toEqual([[3, 1], false]);
  items.set(rowsOf(4, 3));
  expect(ticked()).toEqual([3]);
  items.set(rowsOf(1, 3, 9));
  expect(ticked()).toEqual([3]);

  selection.tickAll(true);
  expect([ticked(), selection.isAll()]).toEqual([[1, 3], true]);
  items.set(rowsOf(3, 4));
  expect([ticked(), selection.isAll()]).toEqual([[3], false]);
  // It comes with the next answer.
  selection.tick({ id: 5, isBusy: false }, true);
  expect(ticked()).toEqual([3]);
  items.set(rowsOf(3, 4, 5));
  expect(ticked()).toEqual([3, 5]);
});

it('ticks new rows by itself where that is asked for, and leaves alone what the user has unticked', () => {
  const items = signal(rowsOf(1, 2, 9));
  const selection = new Selection({ items }, ({ isBusy }) => !isBusy, true);
  const ticked = () => selection.rows().map(({ id }) => id);
  expect(ticked()).toEqual([1, 2]);
  selection.tick(items()[0]!, false);
  items.set(rowsOf(1, 2, 3));
  expect(ticked()).toEqual([2, 3]);
  items.set(rowsOf(1, 4));
  expect(ticked()).toEqual([4]);
});
