export interface CardScheme {
  type: string;
  /** Beginnings of this scheme's numbers. */
  patterns: readonly string[];
  /** Allowed counts of digits, the longest last. */
  length: readonly number[];
  /** Its matches, or else its groups, are the blocks in which the digits are shown. */
  format: RegExp;
  luhn: boolean;
}

const fours = /\d{1,4}/g;
const between = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => String(first + index));

/** The first scheme that knows a number's beginning is its scheme. */
export const cards: readonly CardScheme[] = [
  { type: 'amex', patterns: ['34', '37'], length: [15], format: /(\d{1,4})(\d{1,6})?(\d{1,5})?/, luhn: true },
  { type: 'diners', patterns: [...between(300, 305), '36', '38', '39'], length: [14], format: /(\d{1,4})(\d{1,6})?(\d{1,4})?/, luhn: true },
  { type: 'jcb', patterns: ['35'], length: [16], format: fours, luhn: true },
  { type: 'discover', patterns: ['6011', ...between(644, 649), '65'], length: [16], format: fours, luhn: true },
  { type: 'unionpay', patterns: ['62', '81'], length: [16, 17, 18, 19], format: fours, luhn: false },
  { type: 'maestro', patterns: ['50', ...between(56, 58), '6'], length: [12, 13, 14, 15, 16, 17, 18, 19], format: fours, luhn: true },
  { type: 'mastercard', patterns: [...between(51, 55), ...between(2221, 2720)], length: [16], format: fours, luhn: true },
  { type: 'visa', patterns: ['4'], length: [13, 16], format: fours, luhn: true },
];
