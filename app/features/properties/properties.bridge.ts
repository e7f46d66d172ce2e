/*
 * Loads two property services on demand, side by side, and hands them over under the names the
 * legacy module uses.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const [{ PropertyOptionsService }, { PropertySelectApi }] = await Promise.all([
    import('./api/property-options.service'),
    import('./api/property-select.api'),
  ]);
  return { module: 'SharedPropertyModule', services: { GEN2PropertySelectApi: PropertySelectApi, PropertyOptionsService } };
};
