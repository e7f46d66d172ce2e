import { Pipe, type PipeTransform } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';

@Pipe({ name: 'isAlignColumn' })
export class IsAlignColumnPipe implements PipeTransform {
  static readonly transform = (align: string | null | undefined): boolean => align === AlignType.Column;

  readonly transform = IsAlignColumnPipe.transform;
}

@Pipe({ name: 'isAlignHorizontal' })
export class IsAlignHorizontalPipe implements PipeTransform {
  static readonly transform = (align: string | null | undefined): boolean => align === AlignType.Horizontal;

  readonly transform = IsAlignHorizontalPipe.transform;
}
