/*
 * Asks staff for a second password before an act goes through. Seeds give each seeded staff
 * account a row, and demandSecretWord either returns quietly or throws a field error. The row
 * carries the count of wrong words and the end of a lock from one request to the next.
 */
import type { Call } from '../../core/call';
import { seeds, table } from '../../core/feature';
import { hashPassword, isPassword } from '../../core/session';
import type { Row } from '../../core/store';
import { isStaff } from '../../core/user';
import { DEMO_WORD } from '../accounts/accounts.seeds';
import { wrongFields } from '../accounts/field-errors';
import { users } from '../accounts/users';

const TRIES = 5;
const LOCK = 15 * 60_000;

/** What a staff member is asked for besides being signed in. */
interface SecretWord extends Row {
  userId: number;
  hash: string;
  wrong: number;
  /** Milliseconds. */
  lockedUntil: number;
}

export const secretWords = table<SecretWord>('secret_word');

export const secretWordSeeds = seeds(secretWords, (seeded) => {
  const hash = hashPassword(DEMO_WORD);
  return seeded
    .all(users)
    .filter(isStaff)
    .map(({ id }) => ({ id, userId: id, hash, wrong: 0, lockedUntil: 0 }));
});

export function demandSecretWord(call: Call, entered: string): void {
  const { me, store, time } = call;
  const word = store.by(secretWords, 'userId', me.id)[0];
  // Tested before the word itself, so during a lock even the right word is refused and no try is
  // counted.
  if (word && word.lockedUntil > time) {
    throw wrongFields({ secret_word: 'These were too many wrong words. Please wait 15 minutes, and try again.' });
  }
  if (word && isPassword(entered, word.hash)) {
    if (word.wrong) store.change(secretWords, word.id, { wrong: 0 });
    return;
  }
  if (word) {
    const wrong = word.wrong + 1;
    // A stored count of 3 becomes 4; a count of 4 would reach 5, so it goes back to 0 and the lock
    // ends 900,000 ms from now.
    store.change(secretWords, word.id, wrong < TRIES ? { wrong } : { wrong: 0, lockedUntil: time + LOCK });
    // Counts although the request is refused.
    call.land();
  }
  throw wrongFields({ secret_word: 'Wrong secret word!' });
}
