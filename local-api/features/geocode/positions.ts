import { createHash } from 'node:crypto';
import { usStateCode } from '@app/ui/forms/options/us-state.options';
import { type Position, STREETS, TOWNS, houseOn } from './towns';
import { type Whereabouts, plainName, zipCodeOf } from './zip-codes';

const streets = STREETS.map((name) => name.toLowerCase());
const towns = TOWNS.map(([name, , state]) => plainName(name) + state);

function onMap(address: string, { city, state }: Whereabouts): Position | undefined {
  const [, number = '', name = ''] = /^(\d+)\w? (.+)$/.exec(address) ?? [];
  const street = streets.indexOf(name);
  const town = street < 0 ? -1 : towns.indexOf(plainName(city) + usStateCode(state));
  return town < 0 ? undefined : houseOn(town, street, Number(number));
}

/** Some hundred metres, the same for the same address: homes of one ZIP code would cover each other. */
function apart(address: string): Position {
  const [east = 0, north = 0] = createHash('sha256').update(address).digest();
  return [(east / 255 - 0.5) * 0.02, (north / 255 - 0.5) * 0.016];
}

/** On its street, where the map draws that, else around the middle of its ZIP code. Without a street, that middle. */
export function positionOf({ address1, ...place }: Whereabouts & { readonly address1?: string }): Position | undefined {
  const address = address1?.trim().toLowerCase();
  const drawn = address && onMap(address, place);
  if (drawn) return drawn;
  const middle = zipCodeOf(place)?.middle;
  if (!middle || !address) return middle;
  const [east, north] = apart(address);
  return [middle[0] + east, middle[1] + north];
}
