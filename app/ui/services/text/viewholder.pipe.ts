/*
 * Puts a mark in place of null, undefined and the empty text, while 0 and false pass through
 * unchanged.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { EMPTY_MARK } from './empty-mark';

/** The value, or a mark where there is none. */
@Pipe({ name: 'viewholder' })
export class ViewholderPipe implements PipeTransform {
  static transform<Value>(value: Value, mark = EMPTY_MARK): NonNullable<Value> | string {
    return value === null || value === undefined || value === '' ? mark : value;
  }

  /**
   * Takes no mark of its own, unlike the static method, so templates always get `EMPTY_MARK`.
   */
  transform<Value>(value: Value): NonNullable<Value> | string {
    return ViewholderPipe.transform(value);
  }
}
