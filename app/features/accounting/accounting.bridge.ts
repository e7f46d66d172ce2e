import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const { AccountOptionsService } = await import('./transaction/api/account-options.service');
  return { module: 'SharedAccountingModule', services: { AccountOptionsService } };
};
