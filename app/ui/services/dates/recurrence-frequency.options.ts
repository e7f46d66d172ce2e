/*
 * Gives the localized label of each recurrence frequency.
 */
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';

/**
 * The Record type makes a frequency without a label a compile error. The labels are worked out
 * once, as the module loads, so translations have to be loaded before it.
 */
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
