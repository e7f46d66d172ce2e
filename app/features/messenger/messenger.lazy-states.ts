import { CounterType } from '@app/core/counters/counter-type';
import type { Feature } from '@app/core/portals/feature';
import { mainPage, plainPage } from '@app/shell/plain/plain-page';
import { MessengerRoute } from './api/messenger-route';

const messages = { place: 4, icon: 'ri-chat-1-line', label: $localize`Messaging`, route: MessengerRoute.List };

/** Each header leads there. */
export const feature: Feature = {
  states: { everyone: [plainPage({ name: 'messages', url: MessengerRoute.List, data: { title: messages.label, ...mainPage } })] },
  navigation: {
    everyone: [{ ...messages, group: 'home' }],
    tenant: [{ ...messages, group: 'phone', counter: CounterType.Messages }],
  },
  pushes: { message: { link: { routerLink: MessengerRoute.List } } },
};
