/*
 * Draws the front of a house as SVG text from a seed, a number of floors and a view. Everything is
 * measured from a ground line at y 850: the walls grow upwards from it, and windows, roof and door
 * take their places from the walls. Nothing is left to chance, so the views of one seed show the
 * same house.
 */
import { DRAWN_HEIGHT as HEIGHT, DRAWN_WIDTH as WIDTH, pick } from './drawing';

const WALLS = ['#b5634d', '#c9a27e', '#8d9db6', '#d8c8a8', '#a9624a', '#7f9a8a', '#cfd6de', '#b98a5e'];
const ROOFS = ['#5d3a33', '#47525e', '#6b4a3a', '#39424c'];

/** With so many floors; the view is 0 from the front, 1 in the evening and 2 from closer by. */
export function house(seed: number, floors: number, view: number): string {
  const isEvening = view === 1;
  // Low houses have storeys of 190, higher ones share 720: 3 floors are 570 tall and begin at y
  // 280, 6 floors have 120 each and begin at y 130.
  const [storey, columns] = [Math.min(190, 720 / floors), 5];
  const [wide, tall] = [floors > 5 ? 460 : floors > 2 ? 640 : 720, storey * floors];
  const [left, top] = [(WIDTH - wide) / 2, 850 - tall];
  const roof = pick(ROOFS, seed);
  // The door takes the place of the lowest in the middle.
  const places = Array.from({ length: floors * columns }, (_, index) => index).filter((index) => index !== floors * columns - 3);
  // Floors count from above. With 2 floors the door has index 7: column 2 of floor 1.
  const windows = places.map((index) => {
    const [column, floor] = [index % columns, Math.floor(index / columns)];
    const [w, h] = [(wide / columns) * 0.5, storey * 0.52];
    const x = left + (wide / columns) * (column + 0.25);
    // As 11 is prime, eleven indexes in a row hold every remainder once: two are lit by day, eight
    // in the evening, and those of the day stay lit.
    const isLit = (seed * 7 + index * 5) % 11 < (isEvening ? 8 : 2);
    return `<rect x="${x}" y="${top + storey * (floor + 0.24)}" width="${w}" height="${h}" rx="4" fill="${isLit ? '#ffe08a' : '#5d7f9e'}" stroke="#fff" stroke-width="6"/>`;
  });
  // Both roofs reach 8 below the top of the walls, so that no gap shows.
  const cap =
    floors > 2
      ? `<rect x="${left - 16}" y="${top - 26}" width="${wide + 32}" height="34" fill="${roof}"/>`
      : `<path d="M${left - 50} ${top + 8} L${WIDTH / 2} ${top - 190} L${left + wide + 50} ${top + 8}z" fill="${roof}"/>`;
  const tree = (x: number, size: number) =>
    `<rect x="${x - 9}" y="${850 - size}" width="18" height="${size}" fill="#6b4f3a"/><circle cx="${x}" cy="${850 - size}" r="${size * 0.62}" fill="${isEvening ? '#3f6b4c' : '#6fa364'}"/>`;
  const sky = isEvening ? ['#33476b', '#e9a27c'] : ['#9cc7ee', '#eaf4fb'];
  const box = view === 2 ? '300 300 900 600' : `0 0 ${WIDTH} ${HEIGHT}`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="${box}">
    <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset="1" stop-color="${sky[1]}"/></linearGradient>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sky)"/>
    <ellipse cx="750" cy="1010" rx="1100" ry="190" fill="${isEvening ? '#4d7a55' : '#8fbf7a'}"/>
    ${tree(left - 150, 120 + (seed % 5) * 14)}${tree(left + wide + 140, 150 - (seed % 4) * 12)}
    <rect x="${left}" y="${top}" width="${wide}" height="${tall}" fill="${pick(WALLS, seed)}"/>${cap}${windows.join('')}
    <rect x="${WIDTH / 2 - 42}" y="${850 - Math.min(150, storey * 0.8)}" width="84" height="${Math.min(150, storey * 0.8)}" rx="6" fill="${pick(['#2f4f4a', '#7b2f2a', '#28435f'], seed)}" stroke="#fff" stroke-width="6"/>
    <path d="M${WIDTH / 2 - 42} 850 h84 l70 150 h-224z" fill="#e4dccd"/>
  </svg>`;
}
