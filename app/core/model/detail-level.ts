/**
 * Names two levels that, being strings, can be compared only for equality.
 */
export enum DetailLevel {
  Basic = 'basic',
  Advanced = 'advanced',
}
