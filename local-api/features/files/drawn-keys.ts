/*
 * Draws a key with a ring and a tag as SVG text, with colours, teeth and angle that follow from
 * the seed alone.
 */
import { DRAWN_HEIGHT, DRAWN_WIDTH, pick } from './drawing';

const METALS = ['#c9a24b', '#a9b2bd', '#b8794a'];
const TABLES = ['#e9dfd0', '#d5dfe6', '#dfe5d8', '#e6d9dd'];
const TAGS = ['#c0473e', '#2f6f9f', '#3d8a57', '#d08a2e'];

/** On a table, with a coloured tag. */
export function key(seed: number): string {
  const table = pick(TABLES, seed);
  // 7 and 4 share no divisor, so the four teeth always differ in height: seed 1 gives 56, 40, 88
  // and 72.
  const teeth = [0, 1, 2, 3].map(
    (tooth) => `<rect x="${905 + tooth * 46}" y="520" width="30" height="${40 + ((seed * 5 + tooth * 7) % 4) * 16}"/>`,
  );
  // The even-odd rule turns the inner circle into a hole. The shape names no colour, because it is
  // used twice: as a faint shadow, then in metal on top of it.
  const shape = `<path fill-rule="evenodd" d="M560 350 a150 150 0 1 0 .1 0z M490 455 a45 45 0 1 1 -.1 0z"/><rect x="690" y="470" width="410" height="60" rx="14"/>${teeth.join('')}`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${DRAWN_WIDTH}" height="${DRAWN_HEIGHT}" viewBox="0 0 ${DRAWN_WIDTH} ${DRAWN_HEIGHT}">
    <rect width="${DRAWN_WIDTH}" height="${DRAWN_HEIGHT}" fill="${table}"/>
    <g transform="rotate(${-40 + (seed % 4) * 9} 750 500)">
      <g transform="translate(10 22)" opacity="0.18">${shape}</g>
      <g fill="${pick(METALS, seed)}">${shape}</g>
      <rect x="715" y="486" width="370" height="10" fill="#fff" opacity="0.35"/>
      <circle cx="455" cy="560" r="72" fill="none" stroke="#7b8794" stroke-width="12"/>
      <rect x="350" y="610" width="150" height="230" rx="24" fill="${pick(TAGS, seed)}"/>
      <rect x="375" y="680" width="100" height="130" rx="8" fill="#fff" opacity="0.85"/>
    </g>
  </svg>`;
}
