/**
 * The number that a person has written: "$1,250.50", "1250,5", "1.250,50" or "(500)", which is less than nothing. A comma groups only
 * before three digits; else it is the decimal sign.
 */
export function readNumber(text: string): number | null {
  const isNegative = /^(\(.*\)$|[^\d.,]*-)/.test(text.trim());
  const signs = text.replace(/[^\d.,]/g, '');
  if (!/\d/.test(signs)) return null;
  const last = signs.at(Math.max(signs.lastIndexOf('.'), signs.lastIndexOf(',')));
  const isDecimal = /[.,]/.test(last ?? '') && !isGrouping(signs, last!);
  const at = isDecimal ? signs.lastIndexOf(last!) : signs.length;
  const number = Number(`${signs.slice(0, at).replace(/[.,]/g, '')}.${signs.slice(at + 1)}`);
  return isNegative ? -number : number;
}

function isGrouping(signs: string, sign: string): boolean {
  const groups = signs.split(sign).slice(1);
  // "1.250" is a little more than one, "1.250.000" is not.
  return groups.every((group) => /^\d{3}$/.test(group)) && (sign === ',' || groups.length > 1);
}
