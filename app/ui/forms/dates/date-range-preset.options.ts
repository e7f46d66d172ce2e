/** The ready-made ranges: wire values of list filters. */
export enum DatePickerRange {
  All = 'all',
  Today = 'today',
  Yesterday = 'yesterday',
  ThisWeek = 'this_week',
  LastWeek = 'last_week',
  ThisMonth = 'this_month',
  OneMonth = 'one_month',
  LastMonth = 'last_month',
  ThreeMonth = 'three_month',
  LastQuarter = 'last_q',
  SixMonth = 'six_month',
  OneYear = 'one_year',
  CurrentYear = 'current_year',
  LastYear = 'last_year',
  CustomRange = 'custom_range',
}

/** Short and long label. */
export const dateRangeLabels: Record<DatePickerRange, [symbol: string, value: string]> = {
  [DatePickerRange.All]: [$localize`All`, $localize`All time`],
  [DatePickerRange.Today]: [$localize`T`, $localize`Today`],
  [DatePickerRange.Yesterday]: [$localize`Y`, $localize`Yesterday`],
  [DatePickerRange.ThisWeek]: [$localize`W`, $localize`Last 7 days`],
  [DatePickerRange.LastWeek]: [$localize`Prev W`, $localize`Previous Week`],
  [DatePickerRange.ThisMonth]: [$localize`M`, $localize`Current month`],
  [DatePickerRange.OneMonth]: [$localize`1M`, $localize`Last 30 days`],
  [DatePickerRange.LastMonth]: [$localize`Prev M`, $localize`Previous month`],
  [DatePickerRange.ThreeMonth]: [$localize`3M`, $localize`Last 3 months`],
  [DatePickerRange.LastQuarter]: [$localize`Prev Q`, $localize`Previous quarter`],
  [DatePickerRange.SixMonth]: [$localize`6M`, $localize`Last 6 months`],
  [DatePickerRange.OneYear]: [$localize`1Y`, $localize`Last 12 months`],
  [DatePickerRange.CurrentYear]: [$localize`Curr Y`, $localize`Current year`],
  [DatePickerRange.LastYear]: [$localize`Prev Y`, $localize`Previous year`],
  [DatePickerRange.CustomRange]: ['', $localize`Custom date range`],
};
