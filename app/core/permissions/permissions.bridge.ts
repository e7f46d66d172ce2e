/*
 * Lists `PermissionService` for the bridge under a key that follows the class name.
 */
import type { LegacyBridge } from '@app/shell/start/legacy-bridge';
import { PermissionService } from './permission.service';

export const bridge: LegacyBridge = { module: 'GEN2PermissionsModule', services: { PermissionService } };
