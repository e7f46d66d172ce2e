/**
 * Money, counted in whole cents, a half going up. Amounts travel and show as decimal numbers, which can't be added exactly: whoever
 * adds, subtracts or compares some does it here.
 */
export type Amount = number | string | null | undefined;

/** Beyond it, decimal numbers lie further apart than a cent. */
const MOST = 2 ** 46;

/** An amount in whole cents. None counts as 0. */
export const toCents = (amount: Amount): number => Math.round(shifted(amount, 2));

export const fromCents = (cents: number): number => cents / 100;

/** Whether it has no fractions of a cent, and a number can hold it. */
export const isMoney = (amount: Amount): boolean => Number.isInteger(shifted(amount, 2)) && Math.abs(Number(amount)) < MOST;

export const sum = (amounts: readonly Amount[]): number => fromCents(amounts.reduce<number>((all, amount) => all + toCents(amount), 0));

/** The sums of whatever has amounts, one for each currency. */
export const totalsOf = <Row extends { currency: string }>(rows: readonly Row[], amountOf: (row: Row) => Amount) =>
  [...new Set(rows.map(({ currency }) => currency))].map((currency) => ({
    currency,
    amount: sum(rows.map((row) => (row.currency === currency ? amountOf(row) : 0))),
  }));

export const difference = (from: Amount, taken: Amount): number => fromCents(toCents(from) - toCents(taken));

/** So many percent of an amount. They may have ten decimals: a third is divided to the cent. */
export function percentage(amount: Amount, percent: Amount): number {
  const parts = BigInt(toCents(amount)) * BigInt(Math.round(shifted(percent, 10)));
  return fromCents(Number(floor(parts + HALF, WHOLE)));
}

const WHOLE = 1_000_000_000_000n;
const HALF = WHOLE / 2n;

const floor = (value: bigint, by: bigint): bigint => value / by - (value % by < 0n ? 1n : 0n);

/** Equal ones that add up to it: the first are a cent larger where it can't be divided. */
export function shares(amount: Amount, count: number): number[] {
  const cents = toCents(amount);
  const rest = ((cents % count) + count) % count;
  return Array.from({ length: count }, (_, index) => fromCents((cents - rest) / count + (index < rest ? 1 : 0)));
}

/** An amount divided by percents. The portions add up to what all of them together make. */
export function portions(amount: Amount, percents: readonly number[]): number[] {
  const until = (count: number) =>
    percentage(
      amount,
      percents.slice(0, count).reduce((all, percent) => all + percent, 0),
    );
  return percents.map((_, index) => difference(until(index + 1), until(index)));
}

/** Moves the decimal point of an amount's text: 1.005 × 100 would be less than 100.5. */
function shifted(amount: Amount, places: number): number {
  const [digits, exponent = 0] = String(amount ?? 0).split('e');
  return Number(`${digits || 0}e${Number(exponent) + places}`);
}
