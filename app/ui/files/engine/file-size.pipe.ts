import { Pipe, type PipeTransform } from '@angular/core';

const UNITS = ['bytes', 'KB', 'MB', 'GB', 'TB', 'PB'];

export function formatFileSize(bytes = 0, decimals = 2): string {
  if (!Number.isFinite(bytes)) return '?';
  let step = 0;
  for (; bytes >= 1024 && step < UNITS.length - 1; step++) bytes /= 1024;
  return `${bytes.toFixed(decimals)} ${UNITS[step]}`;
}

@Pipe({ name: 'fileSize' })
export class FileSizePipe implements PipeTransform {
  transform(bytes?: number, decimals?: number): string {
    return formatFileSize(bytes, decimals);
  }
}
