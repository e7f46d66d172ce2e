import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

const states = [
  lazyStates('ticket', '/support', () => import('./support.states')),
  // Links of former e-mails.
  { name: 'ticket_old', parent: 'app.root', url: '/feedback', abstract: true },
  { name: 'ticket_old.show', url: '/:id', redirectTo: { state: 'ticket.view' } },
];

export const feature: Feature = { states: { landlord: states, tenant: states, owner: states, professional: states } };
