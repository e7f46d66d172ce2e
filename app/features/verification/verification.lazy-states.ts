import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

const states = [lazyStates('verification', '/settings/verification', () => import('./verification.states'))];
const listen = () => import('./api/verification-socket.service').then((file) => file.VerificationSocketService);

export const feature: Feature = {
  states: { landlord: states, owner: states, professional: states },
  listeners: { landlord: [listen], owner: [listen], professional: [listen] },
};
