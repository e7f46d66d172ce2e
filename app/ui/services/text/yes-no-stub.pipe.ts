/*
 * Words a flag as Yes or No. Only null and undefined count as missing and give the mark, so 0 is a
 * No.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { EMPTY_MARK } from './empty-mark';

@Pipe({ name: 'yesNoStub' })
export class YesNoStubPipe implements PipeTransform {
  static transform(value: boolean | number | null | undefined): string {
    return value === null || value === undefined ? EMPTY_MARK : value ? $localize`Yes` : $localize`No`;
  }

  readonly transform = YesNoStubPipe.transform;
}
