/** A currency, or a percent sign, beside the digits: "USD", "CA$" or "€". */
const UNIT = /^([-−]?)\s*(?:[A-Z]{3}|[A-Z]{0,2}\p{Sc})\s*|\s*(?:[A-Z]{3}|\p{Sc}|%)$/gu;
const SIGN = /[.,\s'’]/g;

/**
 * The number that a person has written: "$1,250.50", "1250,5", "1.250,50" or "(500)", which is less than nothing. Nothing for an empty
 * text, and `NaN` for one that is no number, or could be one or another.
 */
export function readNumber(text: string): number | null {
  const bare = text
    .trim()
    .replace(/^\((.*)\)$/, '-$1')
    .replace(UNIT, '$1');
  const digits = bare.replace(/^[-−]\s*/, '');
  // Or only begun.
  if (/^[.,]?$/.test(digits)) return null;
  return digits === bare ? readDigits(digits) : -readDigits(digits);
}

/** The last sign may be the decimal one. "1.250" is a little more than one, "1,250" and "1.250.000" are not. */
function readDigits(text: string): number {
  const parts = text.split(SIGN);
  const signs: string[] = text.match(SIGN) ?? [];
  const last = signs.at(-1) ?? '';
  const others = signs.slice(0, -1);
  const isDecimal = /[.,]/.test(last) && !others.includes(last) && !(signs.join('') === ',' && isGrouped(parts));
  const groups = isDecimal ? parts.slice(0, -1) : parts;
  const isClear = new Set(isDecimal ? others : signs).size < 2 && isGrouped(groups) && parts.every((part) => /^\d*$/.test(part));
  return isClear ? Number(`${groups.join('')}.${isDecimal ? parts.at(-1) : ''}`) : NaN;
}

/** Each but the first has three digits. */
const isGrouped = ([first, ...others]: readonly string[]): boolean =>
  !others.length || (/^\d{1,3}$/.test(first!) && others.every((digits) => /^\d{3}$/.test(digits)));
