/*
 * Formats a number in US English, in compact form once its magnitude reaches the threshold.
 */
import { Pipe, type PipeTransform } from '@angular/core';

/** 12.35K and 1.2M, from the threshold on. */
@Pipe({ name: 'numberWithAbbreviation' })
export class NumberWithAbbreviationPipe implements PipeTransform {
  static transform(value: number | null | undefined, decimals = 0, threshold = 1000): string {
    const notation = Math.abs(value ?? 0) >= threshold ? 'compact' : 'standard';
    // 12345 is 12K without decimals and 12.35K with two; null counts as 0.
    return new Intl.NumberFormat('en-US', { notation, maximumFractionDigits: decimals }).format(value ?? 0);
  }

  readonly transform = NumberWithAbbreviationPipe.transform;
}
