import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const { PropertyOptionsService } = await import('./api/property-options.service');
  return { module: 'SharedPropertyModule', services: { PropertyOptionsService } };
};
