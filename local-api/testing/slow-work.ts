import { beside } from '../core/beside';

/** As a file does that was made to take long. */
export function work(milliseconds: number): number {
  const end = Date.now() + milliseconds;
  while (Date.now() < end);
  return milliseconds;
}

export const workBeside = beside(import.meta.filename, work);

/** Something in it fails when the answer is there already. */
export function failLater(): string {
  setTimeout(() => {
    throw new Error('Too late.');
  });
  return 'done';
}

export const failLaterBeside = beside(import.meta.filename, failLater);
