/*
 * Registers states and socket listeners by role, behind dynamic imports, so that their code is
 * loaded on demand. Professionals get one more state and one more listener than landlords and
 * owners.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

const states = [lazyStates('verification', '/settings/verification', () => import('./verification.states'))];
/**
 * The single state is wrapped to give the shape that the module itself exports.
 */
const license = lazyStates('verification_license', '/settings/license', () =>
  import('./verification.states').then(({ licenseState }) => ({ states: [licenseState] })),
);
const listen = () => import('./api/verification-socket.service').then((file) => file.VerificationSocketService);
const listenToProgramme = () => import('./provetta/api/provetta-socket.service').then((file) => file.ProvettaSocketService);

export const feature: Feature = {
  states: { landlord: states, owner: states, professional: [...states, license] },
  listeners: { landlord: [listen], owner: [listen], professional: [listen, listenToProgramme] },
};
