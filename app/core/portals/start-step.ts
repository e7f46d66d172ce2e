import type { User } from '../user/user';

/** A part of a portal's start, such as reading what the user has saved for its lists. */
export interface StartStep {
  start(user: User): Promise<unknown>;
}
