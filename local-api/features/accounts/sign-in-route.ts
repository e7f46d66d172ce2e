import type { Call } from '../../core/call';
import type { Routes } from '../../core/routes';
import { claimsOf } from './sessions';

/** A step of a sign-in has two addresses: for visitors, and for somebody who adds another account to their own. */
export function signInRoute(api: Routes, path: string, handle: (call: Call, linkFrom?: number) => unknown): void {
  api.post(`/auth/${path}`, { open: true }, (call) => handle(call));
  api.post(`/auth/multi-accounts/${path}`, { isPersonal: 'account' }, (call) => handle(call, claimsOf(call)!.session));
}
