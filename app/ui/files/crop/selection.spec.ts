/*
 * Checks the arithmetic of the crop box on a picture of 1000 by 600: where it begins, how far it
 * moves, and how it is resized.
 */
import { type Box, firstSelection, moved, resized } from './selection';

const picture = { width: 1000, height: 600 };
const box: Box = { x: 100, y: 100, width: 300, height: 200 };

// Without an earlier part, the square form grows by 600 / 400 = 1.5 to the full height, and (1000
// - 600) / 2 leaves 200 on each side.
it('begins with the part of last time, or with the middle', () => {
  const form = { width: 400, height: 400 };
  expect(firstSelection(picture, form, { x: 10, y: 20, x2: 110, y2: 120 })).toEqual({ x: 10, y: 20, width: 100, height: 100 });
  expect(firstSelection(picture, form)).toEqual({ x: 200, y: 0, width: 600, height: 600 });
});

// The box is 300 by 200, so x ends at 1000 - 300 and y at 600 - 200.
it.each([
  ['to the left', -500, 0, { x: 0, y: 100 }],
  ['to the lower right', 5000, 5000, { x: 700, y: 400 }],
])('stays within the picture when it is moved %s', (_where, dx, dy, expected) => {
  expect(moved(box, picture, dx, dy)).toEqual({ ...box, ...expected });
});

// From the fixed corner at 100, 100 there is room for min(900, 500 * 1.5) = 750 in width. The
// smallest width is 1000 / 20 = 50.
it.each([
  ['lower right', { right: 1, bottom: 1 }, 30, { x: 100, y: 100, width: 330, height: 220 }],
  ['upper left', { right: 0, bottom: 0 }, 30, { x: 130, y: 120, width: 270, height: 180 }],
  ['lower right far beyond the edge', { right: 1, bottom: 1 }, 5000, { x: 100, y: 100, width: 750, height: 500 }],
  ['upper left far beyond the edge', { right: 0, bottom: 0 }, -5000, { x: 0, y: 300 - 800 / 3, width: 400, height: 800 / 3 }],
  ['lower right past the other corner', { right: 1, bottom: 1 }, -5000, { x: 100, y: 100, width: 50, height: 100 / 3 }],
] as const)('keeps its form when its corner is dragged: %s', (_corner, corner, dx, expected) => {
  const result = resized(box, picture, corner, dx);
  for (const [key, value] of Object.entries(expected)) expect(result[key as keyof Box]).toBeCloseTo(value);
});
