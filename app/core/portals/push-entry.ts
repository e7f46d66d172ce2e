import type { RawParams } from '@uirouter/core';
import type { PushPayload } from '../mobile/mobile-bridge';

export interface PushLink {
  routerLink: string;
  queryParams?: RawParams;
}

/** What the tap on a notification does. Functions may inject. */
export type PushEntry = { link: PushLink | ((entry: PushEntry) => PushLink) } | { action: (payload: PushPayload) => void | Promise<void> };
