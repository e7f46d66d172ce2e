/*
 * Feeds small hand-made graphs of parts to `joinParts` and compares the module names that end up
 * together. The last test builds a large kit instead and limits how many files one screen has to
 * load. `joinParts` changes the parts it is given, so each case makes its own.
 */
import { type Part, joinParts } from './join-parts';

/**
 * A string of users is split into characters, so 'abc' stands for three entries. Imports are held
 * by reference: a part must be made before the one that imports it.
 */
const part = (name: string, size: number, users: string, ...imports: Part[]): Part => ({
  modules: [name],
  size,
  users: new Set(users),
  imports: new Set(imports),
});

const joined = (...parts: Part[]): string[] => joinParts(parts).map(({ modules }) => modules.sort().join('+'));

// In the first row joining gains 40,000 × 3 − 1000 × 1 = 119,000. In the second it would spare one
// request, and cost five screens 500,000 bytes each.
it.each([
  ['small ones that the same screens need', [part('button', 1000, 'abc'), part('icon', 500, 'abcd')], ['button+icon']],
  ['no large one with what few of its screens need', [part('button', 1000, 'abcdef'), part('chart', 500_000, 'a')], ['button', 'chart']],
  ['nothing that no screen needs together', [part('lease', 10, 'ab'), part('tax', 10, 'cd')], ['lease', 'tax']],
])('joins %s', (_what, parts, expected) => {
  expect(joined(...parts)).toEqual(expected);
});

it('brings a library to nobody who needs none', () => {
  const library = part('library', 150_000, 'ab');
  const phone = part('phone', 100, 'ab', library);
  expect(joined(library, phone, part('button', 100, 'abcdef'))).toEqual(['library+phone', 'button']);
});

it('never makes files that need each other', () => {
  const base = part('base', 100, 'abc');
  // Too large to join, and between the other two.
  const middle = part('middle', 900_000, 'ab', base);
  // Shares all its users with base, but a file of both would need middle, which itself needs base.
  const screen = part('screen', 100, 'abc', middle);
  expect(joined(base, middle, screen)).toEqual(['base', 'middle', 'screen']);
});

it('keeps the files of a screen few while features are added', () => {
  const kit = Array.from({ length: 300 }, (_, index) => part(`piece${index}`, 1500, ''));
  const screens = Array.from({ length: 200 }, (_, index) => String.fromCodePoint(0x4e00 + index));
  // Each screen takes another choice of the kit, the first pieces most often.
  screens.forEach((screen, index) => kit.forEach((piece, place) => (index * 7 + place * 13) % (1 + place) < 8 && piece.users.add(screen)));
  const parts = joinParts(kit);
  const most = Math.max(...screens.map((screen) => parts.filter(({ users }) => users.has(screen)).length));
  expect(most).toBeLessThan(25);
});
