import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { Markup } from '../../core/markup';

const folder = join(dirname(createRequire(import.meta.url).resolve('remixicon/package.json')), 'icons');
const drawn = new Map<string, Markup>();

/** By its folder and name, such as "Map/hotel-bed-line": a page with a handful of them needs no font. */
export function icon(name: string): Markup {
  const known = drawn.get(name);
  if (known) return known;
  const svg = readFileSync(join(folder, `${name}.svg`), 'utf8').replace('<svg', '<svg class="icon" aria-hidden="true"');
  const made = new Markup(svg);
  drawn.set(name, made);
  return made;
}
