/*
 * Pins how the titles of a file find their fields: despite case and punctuation, by part of a
 * label or another label, and with a choice among duplicates.
 */
import { ImportMappingHelper } from './import-mapping.helper';

it('finds the columns of a file by what people call them', () => {
  const fields = {
    name: { label: 'Name' },
    state: { label: 'State / region' },
    zip: { label: 'ZIP / Postal code' },
    year: { label: 'Year' },
    birthday: { label: 'Birthday', otherLabels: ['Date of birth'] },
  };
  const titles = ['Postal Code*', null, 'state', 'Region', 'name', 'date of birth'];
  expect(ImportMappingHelper.getMatchedFields(fields, titles)).toEqual({ name: 4, state: 2, zip: 0, birthday: 5 });
  const twice = ['Name', 'ZIP', 'Name', 'zip', 'Name'];
  // Column 0 is empty, so `name` takes 2. Both ZIP columns are empty, so the first of them is
  // kept.
  expect(ImportMappingHelper.getMatchedFields(fields, twice, [0, 1, 3])).toEqual({ name: 2, zip: 1 });
});
