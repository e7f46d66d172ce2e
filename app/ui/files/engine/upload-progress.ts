/*
 * Computes the state of one upload for its progress events: 512 of 2048 bytes after two seconds
 * give 25 percent at 256 bytes per second.
 */
import { formatFileSize } from './format-file-size';

export interface UploadProgress {
  /** In bytes. */
  total: number;
  loaded: number;
  percent: number;
  /** In bytes per second. */
  speed: number;
  speedToText: string;
}

export const noProgress: UploadProgress = { total: 0, loaded: 0, percent: 0, speed: 0, speedToText: '0 bytes' };

/** `startedAt` in milliseconds. */
export function progressOf(loaded: number, total: number, startedAt: number): UploadProgress {
  // At least one millisecond counts as passed, which avoids a division by zero.
  const speed = Math.round(loaded / Math.max(0.001, (Date.now() - startedAt) / 1000));
  return { total, loaded, percent: Math.round((loaded / total) * 100), speed, speedToText: formatFileSize(speed) };
}
