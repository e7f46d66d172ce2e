import { type Amount, percentage } from '@app/core/model/money';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';

export enum FeeOnetimeType {
  Fixed = 'fixed',
  Outstanding = 'outstanding',
  Recurring = 'recurring',
}

export enum FeeDailyType {
  Fixed = 'fixed',
  Outstanding = 'outstanding',
}

/** Only the amounts of the chosen kinds are there. */
export interface LateFeeSettings {
  type_onetime: boolean;
  type_onetime_type: FeeOnetimeType | null;
  type_onetime_amount_fixed?: number | null;
  /** In percent, as the next one. */
  type_onetime_amount_recurring?: number | null;
  type_onetime_amount_outstanding?: number | null;
  /** When a lease got them as they are. */
  type_onetime_updated_at?: string | null;
  type_daily: boolean;
  type_daily_type: FeeDailyType | null;
  type_daily_amount_fixed?: number | null;
  /** In percent. */
  type_daily_amount_outstanding?: number | null;
  /** All daily fees of an invoice add up to this at most. */
  type_daily_limit_amount?: number | null;
  type_daily_updated_at?: string | null;
}

type Given = Partial<LateFeeSettings> | null | undefined;

/** Late fees, as forms announce them and the local API charges them. */
export class LateFeeHelper {
  static readonly getGracePeriod = (value: number | null | undefined, fallback: number): number => value ?? fallback;

  static isOnetimeActive(settings: Given): boolean {
    const { type_onetime, type_onetime_type, ...amounts } = settings ?? {};
    const { type_onetime_amount_fixed: fixed, type_onetime_amount_recurring: recurring, type_onetime_amount_outstanding: open } = amounts;
    return !!type_onetime && !!type_onetime_type && !!(fixed || recurring || open);
  }

  static isDailyActive(settings: Given): boolean {
    const { type_daily, type_daily_type, type_daily_limit_amount: limit, ...amounts } = settings ?? {};
    return !!type_daily && !!type_daily_type && !!limit && !!(amounts.type_daily_amount_fixed || amounts.type_daily_amount_outstanding);
  }

  /** The first day after the grace period of an invoice, as "yyyy-MM-dd". */
  static readonly getOnetimeDate = (dueDate: string, gracePeriod: number): string => addDays(dueDate, gracePeriod + 1);

  /** Where both are charged, the daily fees follow the other one. */
  static readonly getFirstDailyDate = (settings: Given, dueDate: string, gracePeriod: number): string =>
    addDays(LateFeeHelper.getOnetimeDate(dueDate, gracePeriod), LateFeeHelper.isOnetimeActive(settings) ? 1 : 0);

  /** For an invoice of which so much is open. */
  static getOnetimeAmount(settings: Given, whole: Amount, open: Amount): number {
    if (!settings || !LateFeeHelper.isOnetimeActive(settings)) return 0;
    const amounts: Record<FeeOnetimeType, () => number> = {
      [FeeOnetimeType.Fixed]: () => Number(settings.type_onetime_amount_fixed ?? 0),
      [FeeOnetimeType.Outstanding]: () => percentage(open, settings.type_onetime_amount_outstanding),
      [FeeOnetimeType.Recurring]: () => percentage(whole, settings.type_onetime_amount_recurring),
    };
    return amounts[settings.type_onetime_type!]();
  }

  /** Of one day, before the limit cuts it. */
  static getDailyAmount(settings: Given, open: Amount): number {
    if (!settings || !LateFeeHelper.isDailyActive(settings)) return 0;
    return settings.type_daily_type === FeeDailyType.Fixed
      ? Number(settings.type_daily_amount_fixed ?? 0)
      : percentage(open, settings.type_daily_amount_outstanding);
  }
}
