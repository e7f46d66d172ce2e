/*
 * Registers the messenger for each role: its states, its navigation entries and what a push
 * message opens. The states of most roles load on demand from one shared import, while staff get a
 * plain page at the list address. Only light definitions live here, so the messenger's screens
 * stay out of the first load.
 */
import { inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { mainPage, plainPage } from '@app/shell/plain/plain-page';
import { MessengerRoute } from './api/messenger-route';

/**
 * Shared by both navigation entries and the title of the plain page, so a new label or route shows
 * in all of them.
 */
const messages = { place: 4, icon: 'ri-chat-1-line', label: $localize`Messaging`, route: MessengerRoute.List };
const plain = [plainPage({ name: 'messages', url: MessengerRoute.List, data: { title: messages.label, ...mainPage } })];
/**
 * Repeated calls give the same loaded module, and each role picks its own states from it.
 */
const loadStates = () => import('./messenger.states');

/** Each header leads there. */
export const feature: Feature = {
  states: {
    landlord: [
      lazyStates('messenger', MessengerRoute.Publications, () => loadStates().then((file) => ({ states: file.landlordBoardStates }))),
    ],
    staff: plain,
    tenant: [lazyStates('messenger', MessengerRoute.Main, () => loadStates().then((file) => ({ states: file.tenantStates })))],
    professional: [lazyStates('messenger', MessengerRoute.Main, () => loadStates().then((file) => ({ states: file.professionalStates })))],
    owner: [lazyStates('messenger', MessengerRoute.Main, () => loadStates().then((file) => ({ states: file.ownerStates })))],
  },
  navigation: {
    everyone: [{ ...messages, group: 'home' }],
    tenant: [{ ...messages, group: 'phone', counter: CounterType.Messages }],
  },
  pushes: {
    // Without a number, the newest conversation opens.
    message: {
      // Renames thread_id to threadId, the parameter that findNamedThread looks at first. inject()
      // works only in an injection context, so the action has to be called within one.
      action: ({ thread_id, channel }) =>
        void inject(HybridRouter).navigate([MessengerRoute.List], { queryParams: { threadId: thread_id, channel } }),
    },
  },
};
