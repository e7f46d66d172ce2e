/*
 * Checks the pure functions behind the list: how options are filtered and grouped into rows, and
 * where a key leads.
 */
import { moveTo, toEntries } from './select-entries';

/**
 * Groups are interleaved and the option without one stands last, so that the rows can match only
 * if toEntries reorders them.
 */
const options = [
  { key: 1, value: 'Elm Lodge, 4', group: 'Elm Lodge' },
  { key: 2, value: 'Díaz House, 1', group: 'Díaz House' },
  { key: 3, value: 'Elm Lodge, 12', group: 'Elm Lodge' },
  { key: 4, value: 'Unassigned' },
];

it.each([
  [undefined, ['Unassigned', '# Elm Lodge', 'Elm Lodge, 4', 'Elm Lodge, 12', '# Díaz House', 'Díaz House, 1']],
  ['diaz', ['# Díaz House', 'Díaz House, 1']],
  ['12 elm', ['# Elm Lodge', 'Elm Lodge, 12']],
  ['  ', ['Unassigned', '# Elm Lodge', 'Elm Lodge, 4', 'Elm Lodge, 12', '# Díaz House', 'Díaz House, 1']],
  ['oak', []],
])('lists what matches "%s" under its headings', (search, rows) => {
  const entries = toEntries(options, search);
  expect(entries.map(({ heading, option }) => (heading ? `# ${heading}` : option!.value))).toEqual(rows);
  const positions = entries.filter(({ option }) => option).map(({ position }) => position);
  // Headings take no number: the options count 0, 1, 2 straight across the groups.
  expect(positions).toEqual(positions.map((_, index) => index));
});

// With 20 options the last position is 19. PageDown goes from 3 to 11, and End aims at 20 and is
// held at 19.
it.each([
  ['ArrowDown', 19, false, 19],
  ['ArrowUp', 0, false, 0],
  ['PageDown', 3, true, 11],
  ['End', 3, false, 19],
  ['End', 3, true, undefined],
  ['a', 3, false, undefined],
])('%s from %i (searching: %s) leads to %s', (key, from, isSearching, to) => {
  expect(moveTo(key, from, 20, isSearching)).toBe(to);
});
