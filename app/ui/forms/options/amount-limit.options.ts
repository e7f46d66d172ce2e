/** The largest amount of money that a field accepts. */
export const AmountLimit = { MAX: 99999999999999 } as const;
