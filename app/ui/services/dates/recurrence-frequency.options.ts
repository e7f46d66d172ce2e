export enum RecurrenceFrequency {
  Frequency1day = 1,
  Frequency1week,
  Frequency2week,
  Frequency4week,
  Frequency1month,
  Frequency2month,
  Frequency3month,
  Frequency6month,
  Frequency1year,
}

export const recurrenceFrequencyLabels: Record<RecurrenceFrequency, string> = {
  [RecurrenceFrequency.Frequency1day]: $localize`Daily`,
  [RecurrenceFrequency.Frequency1week]: $localize`Weekly`,
  [RecurrenceFrequency.Frequency2week]: $localize`Every two weeks`,
  [RecurrenceFrequency.Frequency4week]: $localize`Every four weeks`,
  [RecurrenceFrequency.Frequency1month]: $localize`Monthly`,
  [RecurrenceFrequency.Frequency2month]: $localize`Every two months`,
  [RecurrenceFrequency.Frequency3month]: $localize`Quarterly`,
  [RecurrenceFrequency.Frequency6month]: $localize`Every six months`,
  [RecurrenceFrequency.Frequency1year]: $localize`Yearly`,
};
