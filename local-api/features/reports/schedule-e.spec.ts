import '@angular/localize/init';
import type { Call } from '../../core/call';
import { scheduleELineOf } from './schedule-e';

it.each([
  ['Waste management', 'Utilities'],
  ['Pest management', 'Cleaning and maintenance'],
  ['Management fee', 'Management fees'],
  ['Water heater repair', 'Repairs'],
  ['Mortgage insurance', 'Insurance'],
  ['Mortgage interest', 'Mortgage interest'],
  // It is no expense by the form.
  ['Mortgage principal', 'Other'],
  ['Tax preparation', 'Legal and other professional fees'],
  ['Property tax', 'Taxes'],
  ['Gifts', 'Other'],
])('puts "%s" on the line "%s"', (name, line) => {
  const call = { store: { find: (_accounts: unknown, id: number | null) => (id ? { id, name, parent_id: null } : undefined) } };
  expect(scheduleELineOf(1, call as unknown as Call)).toBe(line);
});
