/*
 * Lists `WaitingService` for the legacy bridge under the module name 'GEN2WaitingModule'.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import { WaitingService } from './waiting.service';

export const bridge: LegacyBridge = { module: 'GEN2WaitingModule', services: { WaitingService } };
