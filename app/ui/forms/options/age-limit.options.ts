/**
 * Names the age 18 as a numeric constant, so that it compares directly with a number.
 */
export enum AgeLimit {
  LegalAge = 18,
}
