/*
 * Pins down the arithmetic of amounts in whole cents: how they are read, rounded, added and
 * divided. The tables hold the cases where plain floating-point sums go wrong, negative amounts,
 * and values close to the largest one accepted.
 */
import { difference, isMoney, percentage, portions, shares, sum, toCents } from './money';

it('adds and subtracts what binary numbers can not', () => {
  expect(sum([0.1, 0.2])).toBe(0.3);
  expect(difference(0.3, 0.1)).toBe(0.2);
  expect(sum(Array.from({ length: 1000 }, () => 19.99))).toBe(19_990);
  expect(sum(['12.10', null, undefined, ''])).toBe(12.1);
});

// A half goes up, towards the larger number: 100.5 gives 101, but -100.5 gives -100. 1e-7 is
// written with an exponent, which has to be added to the shift: 1e-5 cents, so 0.
it.each([
  [1.005, 101],
  [-1.005, -100],
  [8.165, 817],
  [1e-7, 0],
  [70_368_744_177_663.98, 7_036_874_417_766_398],
])('rounds %s to %s cents', (amount, cents) => {
  expect(toCents(amount)).toBe(cents);
});

// 80,000,000,000,000 has no fraction of a cent but lies above the limit of 2 to the 46th.
it.each([
  [0.01, true],
  [1.005, false],
  ['1.50', true],
  [70_368_744_177_663.98, true],
  [80_000_000_000_000, false],
  ['ten', false],
  [Infinity, false],
])('takes %s for money: %s', (amount, isTaken) => {
  expect(isMoney(amount)).toBe(isTaken);
});

it.each([
  [10, 8.25, 0.83],
  [1.15, 10, 0.12],
  [-1.15, 10, -0.11],
  [19.99, 100, 19.99],
  [70_368_744_177_663.98, 100, 70_368_744_177_663.98],
  [100, 33.3333, 33.33],
])('of %s, %s percent are %s', (amount, percent, part) => {
  expect(percentage(amount, percent)).toBe(part);
});

// -100 cents among 3 leave a rest of 2: the base is -34, and the first two parts get a cent more,
// -33.
it.each([
  [100, 3, [33.34, 33.33, 33.33]],
  [0.02, 3, [0.01, 0.01, 0]],
  [-1, 3, [-0.33, -0.33, -0.34]],
])('divides %s among %s without losing a cent: %j', (amount, count, parts) => {
  expect(shares(amount, count)).toEqual(parts);
  expect(sum(parts)).toBe(amount);
});

// Each portion is the difference of two rounded running totals: 33.33, 66.67 and 100 give 33.33,
// 33.34 and 33.33. Percents that make 90 leave the last tenth undivided.
it.each([
  [1000.01, [60, 40], [600.01, 400]],
  [100, [100 / 3, 100 / 3, 100 / 3], [33.33, 33.34, 33.33]],
  [60_000, [100 / 3, 100 / 3, 100 / 3], [20_000, 20_000, 20_000]],
  [0.01, [50, 50], [0.01, 0]],
  [10, [30, 60], [3, 6]],
])('of %s, %j percent are %j, and nothing is lost', (amount, percents, parts) => {
  expect(portions(amount, percents)).toEqual(parts);
});
