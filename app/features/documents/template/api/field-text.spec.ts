/*
 * Checks fitText in narrow boxes, where the padding leaves 50 of the 60 points of width for
 * letters; in a height of 22, two lines fit from size 9 down, since 2 × 9 × 1.2 is 21.6.
 */
import { fitText } from './field-text';

const box = { width: 60, height: 22 };

it.each([
  ['Yes', 12, ['Yes'], true],
  ['A cat and a dog', 9, ['A cat and a', 'dog'], true],
  ['Bring\nkeys', 9, ['Bring', 'keys'], true],
  ['word '.repeat(40), 5, expect.any(Array), false],
])('writes "%s" into a small box', (text, fontSize, lines, isWhole) => {
  expect(fitText(text, box)).toMatchObject({ fontSize, lines, isWhole });
});

it('breaks a word that no line can hold, and loses nothing of it', () => {
  const { lines } = fitText('n'.repeat(100), { width: 60, height: 100 });
  expect([lines.length > 1, lines.join('')]).toEqual([true, 'n'.repeat(100)]);
});
