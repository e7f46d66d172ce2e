/*
 * Shares must add up exactly: half of 29 cents is 14.5, rounded to 15, which leaves 14.
 */
import { LeaseSplitHelper } from './lease-split.helper';

it.each([
  [100, 3, [33.33, 33.33, 33.34]],
  [1000, 7, [142.86, 142.86, 142.86, 142.86, 142.86, 142.86, 142.84]],
  [0.05, 10, [0.01, 0.01, 0.01, 0.01, 0.01, 0, 0, 0, 0, 0]],
  [0.29, 2, [0.15, 0.14]],
])('splits %s among %s', (total, count, shares) => {
  expect(LeaseSplitHelper.split(total, count)).toEqual(shares);
});
