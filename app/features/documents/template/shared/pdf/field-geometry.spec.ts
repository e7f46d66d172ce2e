/*
 * Checks with plain numbers, without a DOM, where a held field lands, how far it can be moved or
 * resized, and that storing a position loses nothing.
 */
import { boxOf, positionOf } from '../../api/field-position';
import { movedBy, placeUnder, resizedBy } from './field-geometry';

const edges = (left: number, top: number, right: number, bottom: number) => ({ left, top, right, bottom });
/** Two pages, of which the second one begins below the middle of the window. */
const pages = [edges(100, 20, 700, 420), edges(100, 440, 700, 840)];
/**
 * Ends at 600, so of the second page, 440 to 840, the upper 160 pixels are in sight.
 */
const sight = edges(0, 0, 800, 600);

// The slack is 10 pixels: a field at 92 hangs 8 over the page's edge at 100 and is taken, one at
// 80 hangs 20 over and is not. From 590 to 620 it lies on the page but runs 20 out of sight.
it.each([
  ['on a page', edges(110, 30, 200, 60), 0],
  ['on the other page', edges(110, 450, 200, 480), 1],
  ['a little over the edge', edges(92, 12, 182, 42), 0],
  ['half over the edge', edges(80, 30, 170, 60), 'edge'],
  ['over two pages', edges(110, 400, 200, 450), 'edge'],
  ['where the page runs out of sight', edges(110, 590, 200, 620), 'edge'],
  ['beside the pages', edges(0, 30, 90, 60), 'off'],
  ['on a part of the page that is out of sight', edges(110, 700, 200, 730), 'off'],
])('drops a field %s: %o → %s', (_where, held, place) => {
  expect(placeUnder(held, pages, sight)).toBe(place);
});

const page = { width: 612, height: 792 };
const signature = { left: 100, top: 100, width: 135, height: 40.5 };
const box = { left: 500, top: 700, width: 60, height: 22 };

// A signature is 135 by 40.5, a ratio of 10 to 3, so 49.5 down does the same as 165 to the right.
// Its largest width is 2.5 × 135 = 337.5. The text box has 612 - 500 = 112 and 792 - 700 = 92 of
// room.
it.each([
  ['a signature in its shape', 'signature', signature, [165, 0], { width: 300, height: 90 }],
  ['a signature by its lower edge', 'signature', signature, [0, 49.5], { width: 300, height: 90 }],
  ['no signature below its smallest size', 'signature', signature, [-35, 0], { width: 135, height: 40.5 }],
  ['no signature above its largest size', 'signature', signature, [400, 0], { width: 337.5, height: 101.25 }],
  ['a text box as one likes', 'text_box', box, [20, 30], { width: 80, height: 52 }],
  ['a text box up to the edge of the page', 'text_box', box, [900, 900], { width: 112, height: 92 }],
  ['no text box below its smallest size', 'text_box', { ...box, width: 70 }, [-50, -50], { width: 60, height: 22 }],
] as const)('resizes %s', (_what, key, from, [right, down], size) => {
  expect(resizedBy(key, from, right, down, page)).toEqual({ ...from, ...size });
});

// The left edge stops at 612 - 60 = 552, the top at 0.
it('moves fields no further than the page reaches', () => {
  expect(movedBy(box, 900, -900, page)).toEqual({ ...box, left: 552, top: 0 });
});

// The lower edge is 700 + 22 = 722. Stored positions are 1.25 times the points, 625 and 902.5,
// while sizes stay as they are.
it('stores the lower edge of a field, and finds it again', () => {
  const stored = positionOf(box);
  expect([stored, boxOf(stored)]).toEqual([{ x_position: 625, y_position: 902.5, width: 60, height: 22 }, box]);
});
