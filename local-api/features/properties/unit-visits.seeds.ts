/*
 * Seeds opened units for two users. Ids run on across both, 1 to 6 and then 7 and 8, while each
 * user's times start again at -1.
 */
import { seeds } from '../../core/feature';
import { visits } from './unit-visits';

const [LANDLORD, PM] = [1, 2];

/** The newest first. */
const seen: readonly [user: number, units: number[]][] = [
  [PM, [10203, 10304, 10101, 10402, 10201, 10310]],
  [LANDLORD, [101, 201]],
];

export const visitSeeds = seeds(visits, (seeded) =>
  seen
    .flatMap(([user_id, units]) => units.map((unit_id, index) => ({ user_id, unit_id, visited_at: seeded.time(-1 - index) })))
    .map((visit, index) => ({ ...visit, id: index + 1 })),
);
