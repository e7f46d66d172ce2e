/*
 * Draws an appliance as SVG text: wall, floor, shadow and body first, then the front that makes it
 * a fridge, washer or boiler. The kind picks the front, and the seed picks both colours, so equal
 * arguments give the same picture.
 */
import { DRAWN_HEIGHT, DRAWN_WIDTH, pick } from './drawing';

const WALLS = ['#dfe7ec', '#e9e2d6', '#dde6da', '#e8dcdc'];
/**
 * Three coats against four walls give twelve pairs before they repeat: seed 5 takes wall 1 and
 * coat 2.
 */
const COATS = ['#f7f8f9', '#cfd5da', '#3f4a54'];

/**
 * The fronts have fixed coordinates on the body, which spans 550 to 950 across and 150 to 850
 * down. Moving the body means moving all three.
 */
const FRIDGE = `<path d="M550 380h400" stroke="#8b96a0" stroke-width="8"/>
  <g fill="#8b96a0"><rect x="585" y="250" width="16" height="90" rx="8"/><rect x="585" y="420" width="16" height="170" rx="8"/></g>`;
const WASHER = `<path d="M550 280h400" stroke="#8b96a0" stroke-width="6"/><circle cx="885" cy="225" r="26" fill="#8b96a0"/>
  <rect x="590" y="205" width="130" height="40" rx="8" fill="#9fc3d8"/>
  <circle cx="750" cy="560" r="150" fill="#8b96a0"/><circle cx="750" cy="560" r="118" fill="#5d8aa6"/>
  <path d="M640 580q55-40 110 0t110 0a118 118 0 0 1-220 0z" fill="#a9cfe2"/>`;
const BOILER = `<rect x="660" y="330" width="180" height="70" rx="10" fill="#9fc3d8"/>
  <g fill="#8b96a0"><circle cx="690" cy="480" r="24"/><circle cx="810" cy="480" r="24"/></g>
  <path d="M750 570q60 70 0 130q-60-60 0-130z" fill="#e08a3c"/>`;
/**
 * The order is the meaning of kind: 0 fridge, 1 washer, 2 boiler, and 3 is a fridge again.
 */
const FRONTS = [FRIDGE, WASHER, BOILER];

/** In front of a wall: a fridge, a washing machine or a boiler. */
export function appliance(kind: number, seed: number): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${DRAWN_WIDTH}" height="${DRAWN_HEIGHT}" viewBox="0 0 ${DRAWN_WIDTH} ${DRAWN_HEIGHT}">
    <rect width="${DRAWN_WIDTH}" height="${DRAWN_HEIGHT}" fill="${pick(WALLS, seed)}"/>
    <rect y="830" width="${DRAWN_WIDTH}" height="170" fill="#b99b78"/>
    <ellipse cx="750" cy="852" rx="250" ry="18" opacity="0.18"/>
    <rect x="550" y="150" width="400" height="700" rx="26" fill="${pick(COATS, seed)}"/>
    ${pick(FRONTS, kind)}
  </svg>`;
}
