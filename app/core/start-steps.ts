import { InjectionToken } from '@angular/core';

/** Starts side by side before the first screen: the clients of the shared workers. */
export const WORKER_STARTS = new InjectionToken<(() => Promise<unknown>)[]>('Worker starts', { factory: () => [] });

/** Runs after the workers: connects the realtime service. */
export const REALTIME_START = new InjectionToken<() => Promise<unknown>>('Realtime start', { factory: () => async () => undefined });
