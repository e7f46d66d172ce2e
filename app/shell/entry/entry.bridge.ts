/*
 * Lets the legacy module GEN2EntryModule reach EntryService under that name.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import { EntryService } from './entry.service';

/**
 * The shorthand key makes the class name the service's name there too.
 */
export const bridge: LegacyBridge = { module: 'GEN2EntryModule', services: { EntryService } };
