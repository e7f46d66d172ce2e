import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import type { PermissionAction } from '@app/core/permissions/permission-action';
import type { PermissionSection } from '@app/core/permissions/permission-section';
import { PageSettings } from './page-settings';

/** For the states of pages with a form, which members without the right can't open: `...formPageState(section, action)`. */
export const formPageState = (section: PermissionSection, action: PermissionAction, pageSettings = new PageSettings()) => ({
  data: { permission: new RoutePermission(section, action), pageSettings },
  onEnter: guardHook([PermissionGuard]),
});
