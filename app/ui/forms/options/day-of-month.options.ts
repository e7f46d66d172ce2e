import { NumberWithSuffixPipe } from '../../services/text/number-with-suffix.pipe';

/** The labels of the days 1 to `count`: 1st, 2nd, 3rd … */
export const getDayOfMonthI18n = (count: number): Record<number, string> =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [index + 1, NumberWithSuffixPipe.transform(index + 1)]));
