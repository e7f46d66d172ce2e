/*
 * Draws a floor, a door or a sink as SVG text, by the number of the view. Each drawing fills an
 * area of 1500 by 1000 and returns bare shapes; `room` chooses one and puts the `svg` element
 * around it. The seed varies colours or places, and the same seed gives the same picture.
 */
import { DRAWN_HEIGHT, DRAWN_WIDTH, pick } from './drawing';

const WOODS = ['#b98a5e', '#a9744a', '#c49a6c'];
const TILES = ['#bcd5dc', '#d5dccf', '#d9d3e0'];

const floor = (seed: number): string => {
  // Seven rows of 150 reach down to 1050, so the last one is cut off by the edge.
  const boards = Array.from({ length: 7 }, (_, row) => {
    // Seams lie between 100 and 1399 and shift from row to row: seed 1 gives 231, 698 and 1165,
    // then 332.
    const seam = ((row * 467 + seed * 131) % 1300) + 100;
    return `<path d="M0 ${row * 150}h1500M${seam} ${row * 150}v150" stroke="#8a6440" stroke-width="6"/>`;
  });
  return `<rect width="1500" height="1000" fill="${pick(WOODS, seed)}"/>${boards.join('')}
    <g fill="none" stroke="#f3e2cc" stroke-linecap="round"><path d="M${320 + (seed % 5) * 40} 330q260 200 620 190" stroke-width="14"/><path d="M430 300q240 260 560 330M520 620q180-60 330 10" stroke-width="8"/></g>`;
};
const door = (
  seed: number,
): string => `<rect width="1500" height="1000" fill="#c9d1d7"/><path d="M0 300h1500" stroke="#8b96a0" stroke-width="12"/>
  <rect x="150" y="380" width="44" height="420" rx="22" fill="#58646f"/><ellipse cx="${820 + (seed % 4) * 40}" cy="600" rx="230" ry="130" fill="#a3adb5"/>
  <path d="M600 540q210-130 450 10" fill="none" stroke="#fff" stroke-width="18"/><path d="M690 800l330-60M720 850l260-50" stroke="#6d7983" stroke-width="10"/>`;
const sink = (seed: number): string => {
  // The lines across and down end where the cupboard begins, at y 540.
  const tiles =
    Array.from({ length: 5 }, (_, row) => `M0 ${row * 130}h1500`).join('') +
    Array.from({ length: 8 }, (_, at) => `M${at * 200} 0v540`).join('');
  return `<rect width="1500" height="1000" fill="${pick(TILES, seed)}"/><path d="${tiles}" stroke="#fff" stroke-width="8"/><rect y="540" width="1500" height="460" fill="#7a5d48"/>
  <path d="M260 620h980l-90 260h-800z" fill="#e3e8eb"/><path d="M340 660h820l-70 180h-680z" fill="#aab6be"/>
  <path d="M750 620v-210q0-110 110-110t110 100" fill="none" stroke="#66727c" stroke-width="44" stroke-linecap="round"/>`;
};
/**
 * The order counts: the view number chooses from it and is part of stored content names, so
 * another order would change the pictures of existing rows.
 */
const VIEWS = [floor, door, sink];

/** What people take photos of when they move: a scratched floor, a dented door or a sink. */
export const room = (view: number, seed: number): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${DRAWN_WIDTH}" height="${DRAWN_HEIGHT}" viewBox="0 0 ${DRAWN_WIDTH} ${DRAWN_HEIGHT}">${pick(VIEWS, view)(seed)}</svg>`;
