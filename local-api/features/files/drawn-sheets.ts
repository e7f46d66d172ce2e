/*
 * Makes a small spreadsheet of meter readings for seeds, either plain or packed into a zip
 * archive.
 */
import { zipSync } from 'fflate';
import { type Cell, writeSheet } from '../../core/spreadsheet';

const meters: readonly (readonly Cell[])[] = [
  ['Home', 'Water, January', 'Water, July', 'Power, January', 'Power, July'],
  ['1A', 412.6, 455.1, 18_220, 19_604],
  ['1B', 380.2, 409.9, 15_118, 16_240],
  ['2A', 511.4, 570.3, 21_007, 22_988],
];

/** Of seeds, by the name of their content. */
export function drawSheet(name: string): Buffer | undefined {
  if (name !== 'meters.xlsx' && name !== 'meters.zip') return undefined;
  // An xlsx file is itself a compressed archive, so level 0 packs it without compressing again.
  const sheet = writeSheet(meters, 'xlsx');
  return name === 'meters.xlsx' ? sheet : Buffer.from(zipSync({ 'Meter readings.xlsx': sheet }, { level: 0 }));
}
