import { createHash } from 'node:crypto';

/** By which visitors name a listing: nobody counts them through. */
export function uuidOf({ id }: { readonly id: number }): string {
  const digits = createHash('sha256').update(`listing ${id}`).digest('hex');
  return [digits.slice(0, 8), digits.slice(8, 12), `4${digits.slice(13, 16)}`, `a${digits.slice(17, 20)}`, digits.slice(20, 32)].join('-');
}
