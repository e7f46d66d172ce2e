/*
 * Negates by truthiness: 0, null and an empty text give true.
 */
import { Pipe, type PipeTransform } from '@angular/core';

@Pipe({ name: 'inversion' })
export class InversionPipe implements PipeTransform {
  transform(value: unknown): boolean {
    return !value;
  }
}
