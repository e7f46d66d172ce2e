import { InjectionToken } from '@angular/core';
import type { User } from '@app/core/user/user';

/** Starts side by side before the first screen: the clients of the shared workers. */
export const WORKER_STARTS = new InjectionToken<(() => Promise<unknown>)[]>('Worker starts', { factory: () => [] });

/** Runs after the workers: connects the realtime service. */
export const REALTIME_START = new InjectionToken<() => Promise<unknown>>('Realtime start', { factory: () => async () => undefined });

/**
 * Run one after the other once it is known who is signed in, before the router looks at the address: the role's portal is loaded,
 * then the entry hooks decide where the visit begins.
 */
export const ENTRY_STEPS = new InjectionToken<((user: User | null) => Promise<unknown>)[]>('Entry steps', { factory: () => [] });
