/*
 * Draws rooms as SVG text from a view and a seed. The view picks one of four room functions, and
 * each returns only its furniture in the accent colour it is given. The wall and floor are laid
 * beneath by home, which also wraps the whole in an svg element. As later shapes cover earlier
 * ones, the order within each string matters.
 */
import { DRAWN_HEIGHT as HEIGHT, DRAWN_WIDTH as WIDTH, pick } from './drawing';

/**
 * Picked by seed plus view, so the rooms of one home have different walls. The floor goes by the
 * seed alone and is the same in all of them.
 */
const WALLS = ['#efe6d8', '#e3ebe6', '#e6e8f0', '#f1e4df'];
const FLOORS = ['#c8925f', '#b58b63', '#d2a679'];
const ACCENTS = ['#46759a', '#35685a', '#b8684c', '#7a6a9e'];

/**
 * The green hills start 60 above the lower edge, rise by 50 over the full width and then drop 110,
 * which ends them exactly on that edge at any size. The bar in the middle comes last so that it
 * stays in front of them.
 */
const window = (x: number, y: number, width = 260, height = 300) => `
  <rect x="${x}" y="${y}" width="${width}" height="${height}" fill="#b9dcf3" stroke="#fff" stroke-width="18"/>
  <path d="M${x} ${y + height - 60}q${width / 3}-90 ${width / 2}-20t${width / 2}-30v110h-${width}z" fill="#8fbf7a"/>
  <path d="M${x + width / 2} ${y}v${height}" stroke="#fff" stroke-width="12"/>`;

/**
 * The rug comes before the sofa and the cushion after it, so each lies where it should. The
 * picture on the wall uses the accent at half strength to stand out from the sofa.
 */
const living = (accent: string) => `${window(150, 130)}
  <rect x="880" y="170" width="230" height="170" fill="#fff"/><rect x="910" y="200" width="170" height="110" fill="${accent}" opacity="0.5"/>
  <ellipse cx="760" cy="860" rx="480" ry="70" fill="#fff" opacity="0.5"/>
  <rect x="470" y="480" width="620" height="190" rx="44" fill="${accent}"/><rect x="420" y="580" width="720" height="180" rx="44" fill="${accent}"/>
  <path d="M420 690h720" stroke="#fff" stroke-opacity="0.3" stroke-width="8"/><rect x="560" y="520" width="130" height="110" rx="16" fill="#f2c14e"/>
  <path d="M300 860V430" stroke="#5b4a3c" stroke-width="14"/><path d="M230 450h140l-34-110h-72z" fill="#ffe3a3"/>
  <rect x="1230" y="700" width="90" height="120" rx="12" fill="#fff"/><path d="M1275 700q-90-160-110-200q130 50 110 200q0-190 80-230q30 130-80 230" fill="#4e8a5a"/>`;

/**
 * The window is wider and lower than usual: it takes 600 to 900, between the wall cupboards that
 * end at 520 and start at 980. The oven is drawn over the base units, which reach below the line
 * where the floor begins.
 */
const kitchen = (accent: string) => `${window(600, 140, 300, 260)}
  <path d="M60 110h460v260H60zM980 110h460v260H980z" fill="${accent}"/>
  <path d="M290 110v260M1210 110v260" stroke="#fff" stroke-opacity="0.5" stroke-width="8"/>
  <rect x="40" y="540" width="1420" height="40" fill="#f7f5f1"/><rect x="60" y="580" width="1380" height="260" fill="${accent}"/>
  <path d="M400 580v260M1100 580v260" stroke="#fff" stroke-opacity="0.5" stroke-width="8"/>
  <rect x="580" y="580" width="340" height="260" fill="#dfe5ea"/><rect x="620" y="650" width="260" height="140" rx="12" fill="#3b4a57"/>
  <rect x="160" y="460" width="60" height="80" rx="8" fill="#f2c14e"/><rect x="240" y="480" width="60" height="60" rx="8" fill="#b8684c"/>`;

/**
 * The blanket follows the pillows and the mattress, and its rounded lower edge ends at 810 just as
 * the mattress does.
 */
const bedroom = (accent: string) => `${window(120, 150)}
  <rect x="500" y="360" width="720" height="260" rx="30" fill="#8a6448"/><rect x="520" y="560" width="680" height="250" rx="30" fill="#fff"/>
  <rect x="570" y="500" width="250" height="110" rx="30" fill="#f4f6f8"/><rect x="900" y="500" width="250" height="110" rx="30" fill="#f4f6f8"/>
  <path d="M520 660h680v120q0 30-30 30H550q-30 0-30-30z" fill="${accent}"/><rect x="740" y="140" width="240" height="140" fill="#fff"/>
  <circle cx="860" cy="210" r="44" fill="#f2c14e"/><rect x="1270" y="640" width="150" height="170" rx="8" fill="#8a6448"/>
  <path d="M1300 560h90l-22-80h-46zM1345 560v80" fill="#ffe3a3" stroke="#5b4a3c" stroke-width="6"/>`;

/**
 * The tiles run from 437 to 780, where the floor begins, so a change to the floor in home needs
 * one here. They are translucent and take on some of the wall colour.
 */
const bathroom = (accent: string) => `<path d="M0 430h${WIDTH}" stroke="#fff" stroke-width="14"/>
  <rect y="437" width="${WIDTH}" height="343" fill="${accent}" opacity="0.35"/>
  <circle cx="380" cy="270" r="130" fill="#d4e6f1" stroke="#fff" stroke-width="18"/><path d="M200 520h360l-50 120H250z" fill="#fff"/>
  <rect x="230" y="640" width="300" height="200" fill="#8a6448"/><path d="M700 560h640v120q0 130-130 130H830q-130 0-130-130z" fill="#fff"/>
  <path d="M1260 560V400q0-50-60-50" fill="none" stroke="#7c8a95" stroke-width="20" stroke-linecap="round"/>`;

/**
 * The order gives the view its meaning, and from view 4 the rooms start over with the next accent.
 * View 5 with seed 2 is a kitchen with wall 3, floor 2 and accent 2 + 1 = 3.
 */
const VIEWS = [living, kitchen, bedroom, bathroom];

/** The rooms of a home that somebody lets: living room, kitchen, bedroom and bathroom. */
export const home = (view: number, seed: number): string => `
  <svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}">
    <rect width="${WIDTH}" height="${HEIGHT}" fill="${pick(WALLS, seed + view)}"/><rect y="780" width="${WIDTH}" height="220" fill="${pick(FLOORS, seed)}"/>
    ${pick(VIEWS, view)(pick(ACCENTS, seed + Math.floor(view / VIEWS.length)))}
  </svg>`;
