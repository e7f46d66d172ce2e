/*
 * Lists the tag manager service for the legacy module named here.
 */
import type { LegacyBridge } from '../legacy/legacy-bridge';
import { TagManagerService } from './tag-manager.service';

export const bridge: LegacyBridge = { module: 'GEN2TrackingModule', services: { TagManagerService } };
