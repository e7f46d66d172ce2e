/*
 * Defines a spreadsheet import that turns a row with a name and an address into a home in a table
 * of its own, under the account of whoever imports it.
 */
import { table } from '../../core/feature';
import { date, nullable, number, text } from '../../core/fields';
import { asDay } from '../../core/spreadsheet';
import type { Row } from '../../core/store';
import { importKind } from './import-kind.part';

interface SampleHome extends Row {
  readonly accountId: number;
  readonly name: string;
}

export const sampleHomes = table<SampleHome>('sample_home');

/** What the guideline imports. */
export const sampleImport = importKind({
  type: 'sample',
  titles: { name: 'Name*', address: 'Street address*', city: 'City', state: 'State*', rent: 'Rent', built: 'Built' },
  examples: [
    ['Linden House', '14 Linden Road', 'Austin', 'TX', 2650, '05/01/1998'],
    ['Garden Cottage', '9 Willow Way', 'Raleigh', 'NC', 1580, null],
  ],
  // The spread comes first, so that the converted day replaces the raw cell.
  read: (cells, { today }) => ({ ...cells, built: asDay(cells['built'], today) }),
  fields: {
    name: text(64),
    address: text(100, 5),
    city: nullable(text(64)),
    state: text(64),
    rent: nullable(number(1, 100_000_000)),
    built: nullable(date),
  },
  address: ['address'],
  // Of all the columns just the name is stored, and void drops what add returns.
  take: ({ name }, { store, me }) => void store.add(sampleHomes, { accountId: me.accountId, name }),
});
