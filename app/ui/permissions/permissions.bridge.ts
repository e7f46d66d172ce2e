/*
 * Lists PermissionService for the legacy bridge under the module name 'GEN2PermissionsModule'.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import { PermissionService } from '@app/core/permissions/permission.service';

export const bridge: LegacyBridge = { module: 'GEN2PermissionsModule', services: { PermissionService } };
