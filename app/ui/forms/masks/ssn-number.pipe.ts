/*
 * Shows nine digits as 123-45-6789; null, undefined and an empty string come back unchanged.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { formatSsn } from './tax-numbers';

@Pipe({ name: 'ssnNumber' })
export class SsnNumberPipe implements PipeTransform {
  transform(value: string | null | undefined): string | null | undefined {
    return value && formatSsn(value);
  }
}
