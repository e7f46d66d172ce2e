const SIGNS: Record<string, string> = { Y: 'y', D: 'd', A: 'a' };

/** Legacy code and the account's settings write patterns as "MM/DD/YYYY h:mm A". */
export const toPattern = (pattern: string): string => pattern.replace(/[YDA]/g, (sign) => SIGNS[sign]!);
