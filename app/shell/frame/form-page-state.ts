import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import type { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PageSettings } from './page-settings';

/** For the states of pages with a form, which members without the right can't open: `...formPageState(section, action)`. */
export const formPageState = (section: PermissionSection, action: PermissionAction, pageSettings = new PageSettings()) => ({
  data: { permission: new RoutePermission(section, action), pageSettings },
  onEnter: guardHook([PermissionGuard]),
});

/** One page adds a record, and edits the one that the address names: `...formStates('notes', section, () => import('./edit/note-edit…'))`. */
export const formStates = (
  parent: string,
  section: PermissionSection,
  loadComponent: NgHybridStateDeclaration['loadComponent'],
  /** What the address of a new one may bring along: "?property_id". */
  query = '',
): NgHybridStateDeclaration[] => [
  { name: `${parent}.add`, url: `/add${query}`, loadComponent, ...formPageState(section, PermissionAction.Create) },
  { name: `${parent}.edit`, url: '/:id/edit', loadComponent, ...formPageState(section, PermissionAction.Edit) },
];
