/*
 * Gives the kinds of late fees and the grace periods their words for forms; daily fees borrow the
 * labels of one-time fees.
 */
import { pluralForm } from '@app/ui/services/text/plural-form';
import { FeeDailyType, FeeOnetimeType } from './late-fee';

export const feeOnetimeTypeI18n: Record<FeeOnetimeType, string> = {
  [FeeOnetimeType.Fixed]: $localize`Fixed amount`,
  [FeeOnetimeType.Outstanding]: $localize`Percentage of outstanding charges`,
  [FeeOnetimeType.Recurring]: $localize`Percentage of recurring charges`,
};

export const feeDailyTypeI18n: Record<FeeDailyType, string> = {
  [FeeDailyType.Fixed]: feeOnetimeTypeI18n[FeeOnetimeType.Fixed],
  [FeeDailyType.Outstanding]: feeOnetimeTypeI18n[FeeOnetimeType.Outstanding],
};

const days = { single: $localize`day`, plural: $localize`days` };

/**
 * The index is the number of days, from 0 to 28. Zero is falsy and so reads "None".
 */
export const lateFeeGracePeriodOptions = Array.from({ length: 29 }, (_, key) => ({
  key,
  value: key ? `${key} ${pluralForm(key, days)}` : $localize`None`,
}));
