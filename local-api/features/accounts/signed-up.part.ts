import type { User } from '../../core/user';
import type { Call } from '../../core/call';
import { part } from '../../core/feature';
import type { SignUp } from './sign-up-rules';

/** Hears of everybody who opens an account, once, with what their form has said. */
export const signedUp = part((note: (call: Call, user: User, form: SignUp) => void) => ({ note }));
