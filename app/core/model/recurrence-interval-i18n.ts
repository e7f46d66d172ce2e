/**
 * Labels intervals by their stored words. The enum stays private, so users of the table look up
 * with the plain string.
 */
enum RecurrenceInterval {
  OneTime = 'one_time',
  Daily = 'daily',
  Weekly = 'weekly',
  EveryTwoWeeks = 'every_2_weeks',
  Monthly = 'monthly',
  EverySixMonths = 'every_6_months',
  Yearly = 'yearly',
}

/**
 * Any string is accepted as a key, so a new interval without a label isn't reported by the
 * compiler; its lookup gives undefined.
 */
export const recurrenceIntervalI18n: Record<string, string> = {
  [RecurrenceInterval.OneTime]: $localize`One time`,
  [RecurrenceInterval.Daily]: $localize`Daily`,
  [RecurrenceInterval.Weekly]: $localize`Weekly`,
  [RecurrenceInterval.EveryTwoWeeks]: $localize`Every two weeks`,
  [RecurrenceInterval.Monthly]: $localize`Monthly`,
  [RecurrenceInterval.EverySixMonths]: $localize`Every six months`,
  [RecurrenceInterval.Yearly]: $localize`Yearly`,
};
