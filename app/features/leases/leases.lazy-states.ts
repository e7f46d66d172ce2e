/*
 * Ties the addresses of the lease pages to dynamic imports, so their code can load on demand. Both
 * portals have a `notice` state at the same address, but the landlord's leads to sending and the
 * tenant's to signing.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

export const feature: Feature = {
  states: {
    landlord: [
      lazyStates('leases', '/property/{property_id:[0-9]+}/units/{unit_id:[0-9]+}/leases', () => import('./leases.states')),
      lazyStates('notice', '/notice', () => import('./notices/notice-send.states')),
    ],
    tenant: [
      lazyStates('rental_agreement', '/rentals/{id:[0-9]+}/agreement', () => import('./signing/agreement-signing.states')),
      lazyStates('notice', '/notice', () => import('./notices/sign/notice-sign.states')),
    ],
  },
};
