/*
 * Lets templates print a byte count through `formatFileSize`, whose own defaults fill in undefined
 * arguments.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { formatFileSize } from './format-file-size';

@Pipe({ name: 'fileSize' })
export class FileSizePipe implements PipeTransform {
  transform(bytes?: number, decimals?: number): string {
    return formatFileSize(bytes, decimals);
  }
}
