/*
 * Draws a driver license as SVG text, with everything that varies worked out from the seed alone.
 * The background comes first, then the texts, and the portrait last, with its hair over the face.
 */
import { DRAWN_HEIGHT, DRAWN_WIDTH, pick } from './drawing';

/**
 * This list and the next two have four items each, so a seed picks the same index in all: seed 5
 * gives index 1 and COLORADO.
 */
const skins = ['#8d5a3c', '#c68f6b', '#e5b797', '#6e4530'];
const shirts = ['#b5485b', '#3a7ca5', '#4f8a5b', '#7a5ba6'];
const states = ['TEXAS', 'COLORADO', 'ILLINOIS', 'CALIFORNIA'];

/** A driver license. Its number ends with the seed. */
export function card(seed: number): string {
  // Stays between 1961 and 2000: seed 3 gives 21 and so 1982. The number below stays at four
  // digits in a similar way, and seed 3 gives 1000 + 111 = 1111.
  const year = 1961 + ((seed * 7) % 40);
  // The view box is written out, as the shapes are placed for 1500 by 1000. The shared size only
  // sets how large the picture is shown.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${DRAWN_WIDTH}" height="${DRAWN_HEIGHT}" viewBox="0 0 1500 1000">
    <rect width="1500" height="1000" fill="#e3edf7"/>
    <path d="M0 720 Q400 600 760 740 T1500 660 V1000 H0Z" fill="#cbdcee"/>
    <rect width="1500" height="220" fill="#2f5f91"/>
    <g font-family="sans-serif" font-weight="700">
      <text x="90" y="145" font-size="84" fill="#fff">${pick(states, seed)}</text>
      <text x="1410" y="140" font-size="50" fill="#dbe8f5" text-anchor="end">DRIVER LICENSE</text>
      <g font-size="54" fill="#243b53">
        <text x="640" y="380">DL •••• ${String(1000 + ((seed * 37) % 9000))}</text>
        <text x="640" y="490">DOB 05/17/${year}</text>
        <text x="640" y="600">EXP 05/17/2031</text>
      </g>
    </g>
    <rect x="90" y="300" width="440" height="560" rx="20" fill="#b7cde4"/>
    <path d="M150 860 Q150 660 310 660 T470 860Z" fill="${pick(shirts, seed)}"/>
    <circle cx="310" cy="520" r="120" fill="${pick(skins, seed)}"/>
    <path d="M180 530 Q180 370 310 370 T440 530 Q400 440 310 440 T180 530Z" fill="#2b2b2b"/>
  </svg>`;
}
