/*
 * Gives the legacy side its service for leads under the module name it is registered by, importing
 * the code only when the bridge is called.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const { LeadActionsService } = await import('./lead-actions.service');
  return { module: 'SharedLeadModule', services: { LeadActionsService } };
};
