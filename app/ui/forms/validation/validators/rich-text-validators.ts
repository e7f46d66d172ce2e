/*
 * Limits a rich text by the count that its editor leaves in the control's `meta`, because the
 * length of the value would include the markup. Both rules are made by `counted`.
 */
import type { AbstractControl, ValidatorFn } from '@angular/forms';

/** What the rich-text editor tells of a value that is markup. */
export interface ControlMeta {
  characters: number;
}

const counted =
  (key: string, requiredLength: number, isWrong: (count: number) => boolean): ValidatorFn =>
  (control: AbstractControl & { meta?: ControlMeta }) => {
    // Without a count nothing is reported. A count of 0 is judged, so a minimum of 1 refuses it.
    const actualLength = control.meta?.characters;
    return actualLength !== undefined && isWrong(actualLength) ? { [key]: { requiredLength, actualLength } } : null;
  };

export class RichTextValidators {
  static maxCharacters(limit: number): ValidatorFn {
    return counted('vellumMaxCharacters', limit, (count) => count > limit);
  }

  static minCharacters(limit: number): ValidatorFn {
    return counted('vellumMinCharacters', limit, (count) => count < limit);
  }
}
