/*
 * Shows nine digits as 12-3456789; null, undefined and an empty string come back unchanged.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { formatEin } from './tax-numbers';

@Pipe({ name: 'einNumber' })
export class EinNumberPipe implements PipeTransform {
  transform(value: string | null | undefined): string | null | undefined {
    return value && formatEin(value);
  }
}
