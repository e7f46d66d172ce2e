/*
 * Makes backup codes and hands them out as a text file that is stored nowhere. `fileOf` encrypts
 * the codes with the time of their end into the address of the file, and the route decrypts them
 * from there when it is fetched. Both sides derive the same key from the secret of the store, so
 * an address works as long as that secret stays and its minutes last.
 */
import { createCipheriv, createDecipheriv, createHash, randomBytes, randomInt } from 'node:crypto';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';

const CODES = 10;
const MINUTES = 10;
/** None of them looks like another one. */
const LETTERS = 'abcdefghjkmnpqrstuvwxyz23456789';

const word = (): string => Array.from({ length: 5 }, () => LETTERS[randomInt(LETTERS.length)]).join('');

/**
 * Two words of five signs, such as "k7mnp-x4thz".
 */
export const makeBackupCodes = (): string[] => Array.from({ length: CODES }, () => `${word()}-${word()}`);

const keyOf = ({ data }: Call): Buffer => createHash('sha256').update(`backup codes ${data.secret}`).digest();

/** The address itself holds the codes, sealed: nothing but hashes is kept of them. */
export function fileOf(call: Call, codes: readonly string[]): { backup_codes_file: { file_url: string } } {
  // GCM must never see the same start twice under one key, so each file draws its own.
  const start = randomBytes(12);
  const cipher = createCipheriv('aes-256-gcm', keyOf(call), start);
  const text = JSON.stringify({ codes, until: call.time + MINUTES * 60_000 });
  // 12 bytes of start, the encrypted text, then 16 bytes of tag. `open` cuts at the same places,
  // so both must change together.
  const sealed = Buffer.concat([start, cipher.update(text), cipher.final(), cipher.getAuthTag()]);
  return { backup_codes_file: { file_url: `${call.origin}/backup_codes/${sealed.toString('base64url')}` } };
}

function open(call: Call, token: string): string[] | undefined {
  try {
    const sealed = Buffer.from(token, 'base64url');
    const cipher = createDecipheriv('aes-256-gcm', keyOf(call), sealed.subarray(0, 12), { authTagLength: 16 });
    cipher.setAuthTag(sealed.subarray(-16));
    // `final` throws if the tag doesn't fit, so nothing altered gets as far as `JSON.parse`.
    const text = Buffer.concat([cipher.update(sealed.subarray(12, -16)), cipher.final()]).toString();
    const { codes, until } = JSON.parse(text) as { codes: string[]; until: number };
    // At exactly ten minutes the codes are already gone.
    return until > call.time ? codes : undefined;
  } catch {
    // It was made for another store, or by nobody.
    return undefined;
  }
}

export const backupCodeRoutes = routes((api) => {
  api.get('/backup_codes/:token', { open: true }, (call) => {
    const codes = open(call, call.asked.params['token']!);
    // An address that has run out and one that can't be read get the same answer.
    if (!codes) throw notFound('This file is no longer there. Please generate new codes.');
    Object.assign(call.answerHeaders, {
      'content-type': 'text/plain; charset=utf-8',
      'content-disposition': 'attachment; filename=backup-codes.txt',
      'cache-control': 'no-store',
    });
    return `Each of these codes signs you in once.\n\n${codes.join('\n')}\n`;
  });
});
