import { Pipe, type PipeTransform } from '@angular/core';
import { ViewholderPipe } from './viewholder.pipe';

/** The value, or word that it can't be had. */
@Pipe({ name: 'naViewholder' })
export class NaViewholderPipe implements PipeTransform {
  transform<Value>(value: Value): NonNullable<Value> | string {
    return ViewholderPipe.transform(value, $localize`N/A`);
  }
}
