import { Pipe, type PipeTransform } from '@angular/core';

@Pipe({ name: 'squareSymbol' })
export class SquareSymbolPipe implements PipeTransform {
  static transform(unit: string | null | undefined): string {
    return unit === 'meter' ? $localize`sq.m` : $localize`sq.ft`;
  }

  readonly transform = SquareSymbolPipe.transform;
}
