/*
 * Checks the copying of records without missing values, and the helpers that extend and translate
 * sort keys.
 */
import { ObjectHelper } from './object.helper';
import { SortDirectionHelper } from './sort-direction.helper';
import { SortKeyArrayHelper } from './sort-key-array.helper';

// Zero and the empty string count as present. An object emptied by the cleaning stays as {}, while
// null entries of a list go and the later ones move up.
it('drops what is missing at every depth; lists stay lists, and dates dates', () => {
  const date = new Date(0);
  expect(ObjectHelper.getObjectWithoutNulls({ a: null, b: { c: null, d: 0 }, e: '', f: [1, null, { g: undefined }], h: {}, date })).toEqual(
    {
      b: { d: 0 },
      e: '',
      f: [1, {}],
      h: {},
      date,
    },
  );
});

// A key already there is replaced in its place, whatever its direction; a new one goes to the end,
// and a single key then becomes a list.
it.each([
  [null, 'name', 'name'],
  ['name', '-name', '-name'],
  ['email', 'name', ['email', 'name']],
  [['email', 'name'], '-name', ['email', '-name']],
  [['email'], 'name', ['email', 'name']],
])('sorts %j by "%s" too: %j', (sort, key, expected) => {
  expect(SortKeyArrayHelper.append(sort, key)).toEqual(expected);
});

it.each(['-created_at', 'name', ''])('reads and writes the sort "%s"', (value) => {
  // An empty sort gives no entries, so the default supplies an empty key without direction;
  // `getKeyValue` then answers null, which the next line turns back into "".
  const [[key, direction] = ['']] = Object.entries(SortDirectionHelper.getSortDirection(value));
  expect(SortDirectionHelper.getKeyValue({ key, direction }) ?? '').toBe(value);
});
