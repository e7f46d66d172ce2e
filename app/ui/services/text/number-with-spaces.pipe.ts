/*
 * Groups the whole part of a number in threes and appends the suffix.
 */
import { Pipe, type PipeTransform } from '@angular/core';

/** Thousands set apart by blanks that don't break the line. */
@Pipe({ name: 'numberWithSpaces' })
export class NumberWithSpacesPipe implements PipeTransform {
  static transform(value: number | null | undefined, suffix = ''): string {
    if (value == null) {
      return '';
    }
    // 1234.5 becomes 1235, while 999.5 and negative numbers keep their decimals.
    const text = String(value > 1000 ? Math.round(value) : value);
    // Without the `g` flag only the first run of digits is grouped, never the decimals.
    return text.replace(/\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, '\u00a0')) + suffix;
  }

  readonly transform = NumberWithSpacesPipe.transform;
}
