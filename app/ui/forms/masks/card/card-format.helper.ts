import { type CardScheme, cards } from './cards';

const digitsOf = (value: unknown): string => String(value ?? '').replace(/\D/g, '');
const isDigit = (keyCode: number): boolean => /^\d$/.test(String.fromCharCode(keyCode));

/** What card numbers, expiry dates and security codes look like while they are typed. */
export class CardFormatHelper {
  static readonly cards = cards;

  static cardFromNumber(number: string | number): CardScheme | undefined {
    const digits = digitsOf(number);
    return cards.find(({ patterns }) => patterns.some((start) => digits.startsWith(start)));
  }

  static cardType(number: string): string | undefined {
    return number && CardFormatHelper.cardFromNumber(number)?.type;
  }

  static luhnCheck(digits: string): boolean {
    const sum = [...digits].reverse().reduce((total, character, place) => {
      const digit = /\d/.test(character) ? Number(character) * (place % 2 ? 2 : 1) : NaN;
      return total + (digit > 9 ? digit - 9 : digit);
    }, 0);
    return sum % 10 === 0;
  }

  /** Whether a typed key may pass in a field of digits. */
  static restrictNumeric({ key, metaKey, ctrlKey }: KeyboardEvent): boolean {
    // Keys that print nothing have names, and those that the browser itself fills in have none.
    return metaKey || ctrlKey || !key || key.length > 1 || /\d/.test(key);
  }

  static hasTextSelected({ selectionStart, selectionEnd }: HTMLInputElement): boolean {
    return selectionStart !== null && selectionStart !== selectionEnd;
  }

  static isCardNumber(keyCode: number, element: HTMLInputElement): boolean {
    const digits = digitsOf(element.value) + String.fromCharCode(keyCode);
    const longest = CardFormatHelper.cardFromNumber(digits)?.length.at(-1) ?? 16;
    return isDigit(keyCode) && (CardFormatHelper.hasTextSelected(element) || digits.length <= longest);
  }

  static restrictExpiry(keyCode: number, element: HTMLInputElement): boolean {
    return isDigit(keyCode) && !CardFormatHelper.hasTextSelected(element) && digitsOf(element.value).length < 6;
  }

  static restrictCvc(keyCode: number, element: HTMLInputElement): boolean {
    return isDigit(keyCode) && !CardFormatHelper.hasTextSelected(element) && element.value.length < 4;
  }

  static replaceFullWidthChars(text?: string | null): string {
    return (text ?? '').replace(/[\uff10-\uff19]/g, (digit) => String.fromCharCode(digit.charCodeAt(0) - 0xff10 + 48));
  }

  static formatCardNumber(number: string): string {
    const digits = digitsOf(number);
    const card = CardFormatHelper.cardFromNumber(digits);
    if (!card) {
      return digits;
    }
    const blocks = digits.slice(0, card.length.at(-1)).match(card.format) ?? [];
    return (card.format.global ? blocks : blocks.slice(1).filter(Boolean)).join(' ');
  }

  /** Month and year parted by " / ", as soon as the month is certain. */
  static formatExpiry(expiry: string): string {
    const [, month = '', separator = '', year = ''] = expiry.match(/^\D*(\d{1,2})(\D+)?(\d{1,4})?/) ?? [];
    if (!month) {
      return '';
    }
    if (year) {
      return `${month} / ${year}`;
    }
    // The blank behind the slash was just deleted, and takes the second digit along.
    if (separator === ' /') {
      return month.charAt(0);
    }
    if (month.length === 2 || separator) {
      return `${month} / `;
    }
    return Number(month) > 1 ? `0${month} / ` : month;
  }

  /** Writes a value through the setter, and gives the place where the caret belongs if the field has the focus. */
  static safeVal(value: string, element: HTMLInputElement, setter: (value: string) => void): number | undefined {
    const caret = element.selectionStart;
    const last = element.value;
    setter(value);
    if (caret === null || element !== element.ownerDocument.activeElement) {
      return undefined;
    }
    if (caret === last.length) {
      return value.length;
    }
    // A blank that came between two blocks has pushed the digit on.
    const digit = value.charAt(caret);
    const isPushed = /\d/.test(digit) && last.slice(caret - 1, caret + 1) === `${digit} ` && value.charAt(caret - 1) === ' ';
    return isPushed ? caret + 1 : caret;
  }
}
