import type { AuthData } from '@app/core/user/user';
import type { Call } from '../../core/call';
import { part } from '../../core/feature';

/** What a feature tells of the sign-in, beside the account. */
export const authData = part((tell: (call: Call) => Partial<AuthData>) => ({ tell }));
