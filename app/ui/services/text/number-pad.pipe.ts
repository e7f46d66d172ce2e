/*
 * Pads a number by its magnitude and sets the sign in front.
 */
import { Pipe, type PipeTransform } from '@angular/core';

/** Two digits at least: 05, -05, 12. */
@Pipe({ name: 'numberPad' })
export class NumberPadPipe implements PipeTransform {
  static transform(value: number | string): string {
    const number = Number(value);
    // Only the whole part counts for the padding: 1.5 becomes 01.5.
    return `${number < 0 ? '-' : ''}${Math.abs(number) < 10 ? '0' : ''}${Math.abs(number)}`;
  }

  readonly transform = NumberPadPipe.transform;
}
