/*
 * Lists EntryService under the module name GEN2EntryModule.
 */
import type { LegacyBridge } from '@app/shell/start/legacy-bridge';
import { EntryService } from './entry.service';

export const bridge: LegacyBridge = { module: 'GEN2EntryModule', services: { EntryService } };
