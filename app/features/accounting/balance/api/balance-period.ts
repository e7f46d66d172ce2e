import { toDateTime } from '@app/ui/services/dates/date-time';

/** How long ago the open invoices were due. */
export enum BalancePeriod {
  Prev30 = 'prev_30',
  Prev60 = 'prev_60',
  Prev90 = 'prev_90',
  After90 = 'after_90',
  All = 'all',
}

export const balancePeriods = [
  { key: BalancePeriod.Prev30, label: $localize`0–30 days` },
  { key: BalancePeriod.Prev60, label: $localize`30–60 days` },
  { key: BalancePeriod.Prev90, label: $localize`60–90 days` },
  { key: BalancePeriod.After90, label: $localize`Over 90 days` },
  { key: BalancePeriod.All, label: $localize`All` },
];

interface Range {
  gte?: string | null;
  lte?: string | null;
}

/** Days back from today. */
const bounds: Partial<Record<BalancePeriod, [from: number | null, to: number]>> = {
  [BalancePeriod.Prev30]: [30, 0],
  [BalancePeriod.Prev60]: [60, 30],
  [BalancePeriod.Prev90]: [90, 60],
  [BalancePeriod.After90]: [null, 90],
};

/** A period stands in the address as the range of its days. */
export class BalancePeriodHelper {
  static transformToDate(period: BalancePeriod): Range {
    const back = (days?: number | null) => (days == null ? null : toDateTime().subtractDays(days).format());
    const [from, to] = bounds[period] ?? [];
    return { gte: back(from), lte: back(to) };
  }

  /** An older address means the period in which its range begins by now. */
  static transformToKey(range: Range | null | undefined): BalancePeriod {
    if (!range) return BalancePeriod.Prev30;
    if (!range.gte) return range.lte ? BalancePeriod.After90 : BalancePeriod.All;
    const days = toDateTime(toDateTime().format()).diffInDays(range.gte);
    return [BalancePeriod.Prev30, BalancePeriod.Prev60, BalancePeriod.Prev90].find((key) => days <= bounds[key]![0]!) ?? BalancePeriod.All;
  }
}
