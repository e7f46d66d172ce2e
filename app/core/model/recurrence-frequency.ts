/** How often something comes again. */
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
