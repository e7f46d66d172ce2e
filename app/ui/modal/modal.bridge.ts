/*
 * Imports the focus trap factory and the modal service only when called, both at once, under their
 * GEN2 names.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const [{ FocusTrapFactory }, { ModalService }] = await Promise.all([import('@angular/cdk/a11y'), import('./modal.service')]);
  return { module: 'GEN2ModalModule', services: { GEN2FocusTrapFactory: FocusTrapFactory, GEN2ModalService: ModalService } };
};
