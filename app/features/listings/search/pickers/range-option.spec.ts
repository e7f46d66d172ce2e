/*
 * Checks how a range over four options follows a changed selection, from the lists before and
 * after the click.
 */
import { rangeOf } from './range-option.component';

it.each([
  ['fills what lies between', [1], [1, 4], [1, 2, 3, 4]],
  ['ends earlier', [1, 2, 3], [1, 2], [1, 2]],
  ['begins later', [1, 2, 3], [2, 3], [2, 3]],
  ['keeps what is below a gap', [1, 2, 3, 4], [1, 2, 4], [1, 2]],
  ['is empty', [2], [], []],
])('%s: %j → %j', (_what, before, chosen, range) => {
  expect(rangeOf([1, 2, 3, 4], before, chosen)).toEqual(range);
});
