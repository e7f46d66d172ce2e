import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

/** Landlords have their messenger in the legacy generation. */
export const lateBridge = (): Promise<LegacyBridge> => import('./shared/legacy-pieces').then((file) => file.bridge);
