import { Pipe, type PipeTransform } from '@angular/core';

/** The share of a part in percent: of the passed steps, or of a rent in an income. */
@Pipe({ name: 'percentage' })
export class PercentagePipe implements PipeTransform {
  static transform(part: number | null | undefined, whole: number | null | undefined): number {
    return whole ? Math.round(((part ?? 0) / whole) * 100) : 0;
  }

  readonly transform = PercentagePipe.transform;
}
