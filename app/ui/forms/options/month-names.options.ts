/** By the number of the month. */
export const MonthNames: Record<number, string> = {
  1: $localize`January`,
  2: $localize`February`,
  3: $localize`March`,
  4: $localize`April`,
  5: $localize`May`,
  6: $localize`June`,
  7: $localize`July`,
  8: $localize`August`,
  9: $localize`September`,
  10: $localize`October`,
  11: $localize`November`,
  12: $localize`December`,
};
