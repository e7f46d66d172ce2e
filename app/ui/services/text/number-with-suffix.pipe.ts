/*
 * Reads a whole number from the value and adds its English ordinal ending.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { EMPTY_MARK } from './empty-mark';

const SUFFIXES: Record<number, string> = { 1: 'st', 2: 'nd', 3: 'rd' };

/** 1st, 2nd, 3rd, 4th, 11th. */
@Pipe({ name: 'numberWithSuffix' })
export class NumberWithSuffixPipe implements PipeTransform {
  static transform(value: number | string | null | undefined): string {
    const whole = parseInt(String(value), 10);
    // Catches NaN, as from null or a word, but also 0.
    if (!whole) {
      return EMPTY_MARK;
    }
    // The tens digit decides first: 112 leaves 12, a teen, so it is 112th, while 122 is 122nd.
    const isTeen = Math.floor(Math.abs(whole % 100) / 10) === 1;
    return `${whole}${(!isTeen && SUFFIXES[Math.abs(whole % 10)]) || 'th'}`;
  }

  readonly transform = NumberWithSuffixPipe.transform;
}
