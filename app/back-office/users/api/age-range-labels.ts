/*
 * Gives each age range its display label; those with words are translated, plain number ranges are
 * not.
 */
import { AgeRange } from './staff-user';

export const ageRangeLabels: Record<AgeRange, string> = {
  [AgeRange.Under25]: $localize`Under 25`,
  [AgeRange.From25]: '25–34',
  [AgeRange.From35]: '35–44',
  [AgeRange.From45]: '45–54',
  [AgeRange.From55]: '55–64',
  [AgeRange.Over64]: $localize`65 and older`,
};
