/*
 * Offers `transMapper` to templates; as a pure pipe it doesn't run again for a map changed in
 * place.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { transMapper } from './trans-mapper';

@Pipe({ name: 'transMapper' })
export class TransMapperPipe implements PipeTransform {
  readonly transform = transMapper;
}
