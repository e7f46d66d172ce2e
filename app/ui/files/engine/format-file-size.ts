/**
 * Writes byte counts for people, dividing by 1024 up to PB at most: 1536 becomes "1.50 KB", and
 * NaN or an infinite number "?".
 */
const UNITS = ['bytes', 'KB', 'MB', 'GB', 'TB', 'PB'];

export function formatFileSize(bytes = 0, decimals = 2): string {
  if (!Number.isFinite(bytes)) return '?';
  let step = 0;
  for (; bytes >= 1024 && step < UNITS.length - 1; step++) bytes /= 1024;
  return `${bytes.toFixed(decimals)} ${UNITS[step]}`;
}

/** As lists show it: "184 KB", "1.4 MB", "10 GB". */
export const shortFileSize = (bytes: number): string => formatFileSize(bytes, bytes < 1024 * 1024 ? 0 : 1).replace('.0 ', ' ');
