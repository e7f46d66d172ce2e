/*
 * Draws a till receipt as SVG text, with an amount split into two parts and their total.
 */
import { DRAWN_HEIGHT, DRAWN_WIDTH } from './drawing';

/** A strip of paper from a till. Its amount is in cents. */
export function receipt(cents: number): string {
  // Only the first part is rounded and the second is the rest, so the lines always add up: 9999
  // cents give 69.99 and 30.00, in total 99.99.
  const first = Math.round(cents * 0.7);
  const lines = [
    ['Labor', first],
    ['Material', cents - first],
    ['TOTAL', cents],
  ] as const;
  // Amounts end at x 970, so their decimals stand below each other.
  const texts = lines.map(
    ([label, part], index) =>
      `<text x="530" y="${430 + index * 110}">${label}</text><text x="970" y="${430 + index * 110}" text-anchor="end">${(part / 100).toFixed(2)}</text>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${DRAWN_WIDTH}" height="${DRAWN_HEIGHT}" viewBox="0 0 ${DRAWN_WIDTH} ${DRAWN_HEIGHT}">
    <rect width="${DRAWN_WIDTH}" height="${DRAWN_HEIGHT}" fill="#cfd8df"/>
    <rect x="470" y="90" width="560" height="820" fill="#fff"/>
    <g font-family="monospace" font-size="44" fill="#334e68">
      <text x="750" y="210" text-anchor="middle" font-size="56">RECEIPT</text>
      <path d="M530 290 H970 M530 580 H970" stroke="#9aa9b8" stroke-width="4" stroke-dasharray="14 10"/>
      ${texts.join('')}
      <text x="750" y="820" text-anchor="middle" font-size="34">Thank you!</text>
    </g>
  </svg>`;
}
