import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';
import { keepContent, readContent } from './data';
import type { Work } from './work';

/** A value that leaves the host masked. The mask comes back with the next save, and changes nothing then. */
const secret = (maskOf: (value: string) => string) => ({
  masked: (value: string | null | undefined): string | null => (value ? maskOf(value) : null),
  kept: (sent: string | null | undefined, stored: string | null | undefined): string | null =>
    sent && stored && sent === maskOf(stored) ? stored : sent || null,
});

/** A key says nothing about itself, its length included. */
export const secretKey = secret(() => '*'.repeat(32));

/** People tell taxpayer numbers apart by the end: "***-**-6789". */
export const taxpayerNumber = secret((value) => value.slice(0, -4).replace(/\d/g, '*') + value.slice(-4));

const CIPHER = 'aes-256-gcm';
const SEALED = 'sealed:';
const KEY = 'key';
const [IV_LENGTH, TAG_LENGTH] = [12, 16];

/** It lies beside the file with the rows: that alone gives no secret away. */
function keyOf(work: Work): Buffer {
  return readContent(work, KEY) ?? readContent(work, keepContent(work, randomBytes(32), KEY))!;
}

/** Encrypts a secret for a row: only the host can read it there. */
export function seal(work: Work, text: string): string {
  const iv = randomBytes(IV_LENGTH);
  const cipher = createCipheriv(CIPHER, keyOf(work), iv);
  const content = [cipher.update(text, 'utf8'), cipher.final()];
  return SEALED + Buffer.concat([iv, cipher.getAuthTag(), ...content]).toString('base64');
}

/** Samples of the seeds are written in the code, and not sealed. */
export function unseal(work: Work, held: string): string {
  if (!held.startsWith(SEALED)) return held;
  const bytes = Buffer.from(held.slice(SEALED.length), 'base64');
  const decipher = createDecipheriv(CIPHER, keyOf(work), bytes.subarray(0, IV_LENGTH), { authTagLength: TAG_LENGTH });
  decipher.setAuthTag(bytes.subarray(IV_LENGTH, IV_LENGTH + TAG_LENGTH));
  return Buffer.concat([decipher.update(bytes.subarray(IV_LENGTH + TAG_LENGTH)), decipher.final()]).toString('utf8');
}
