/*
 * Judges the number, expiry and code of a payment card. Each method takes the bare value of a
 * field and returns null or an error under its own key, so it can be used without a form control.
 */
import type { ValidationErrors } from '@angular/forms';
import { CardFormatHelper } from '../../masks/card/card-format.helper';

const withoutGaps = (value: unknown): string => String(value ?? '').replace(/[\s-]/g, '');

/** Judge a field's value; a missing one is wrong. */
export class CreditCardValidators {
  static ccNumberValidator(value: unknown): ValidationErrors | null {
    const digits = withoutGaps(value);
    const card = /^\d+$/.test(digits) ? CardFormatHelper.cardFromNumber(digits) : undefined;
    if (!card) {
      return { ccNumber: true };
    }
    // The last length is taken as the longest, so the list has to ascend.
    const longest = card.length.at(-1)!;
    // Digits beyond the longest length are ignored if the part before them has a right check
    // digit: with a longest length of 16, a 17th digit does no harm.
    const isValid =
      (card.length.includes(digits.length) && (!card.luhn || CardFormatHelper.luhnCheck(digits))) ||
      (digits.length > longest && CardFormatHelper.luhnCheck(digits.slice(0, longest)));
    return isValid ? null : { ccNumber: true };
  }

  /** A card is good until its month ends. */
  static expDateValidator(value: string | null | undefined): ValidationErrors | null {
    const [month = '', year = ''] = String(value ?? '').split(/[\s/]+/);
    const century = String(new Date().getFullYear()).slice(0, 2);
    const monthNumber = parseInt(month, 10);
    const yearNumber = parseInt(/^\d\d$/.test(year) ? century + year : year, 10);
    // `Date` counts months from 0, so `05 / 27` gives 1 June 2027, the first moment after May. A
    // part that is no number fails the comparisons.
    const isValid = monthNumber >= 1 && monthNumber <= 12 && new Date(yearNumber, monthNumber) > new Date();
    return isValid ? null : { expDate: true };
  }

  static cvcValidator(value: unknown): ValidationErrors | null {
    return withoutGaps(value).length >= 3 ? null : { cvc: true };
  }
}
