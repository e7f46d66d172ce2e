/** Of areas, in the unit that an account measures in. */
export const squareSymbol = (unit: string | null | undefined): string => (unit === 'meter' ? $localize`sq.m` : $localize`sq.ft`);
