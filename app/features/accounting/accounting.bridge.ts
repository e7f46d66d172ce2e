/*
 * Loads two services on demand, with both imports started at once, and returns their classes, not
 * instances, under one module name.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const [{ AccountOptionsService }, { FeeService }] = await Promise.all([
    import('./transaction/api/account-options.service'),
    import('./settings/api/fee.service'),
  ]);
  return { module: 'SharedAccountingModule', services: { AccountOptionsService, FeeService } };
};
