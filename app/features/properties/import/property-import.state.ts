import { leaveHook } from '@app/core/guards/guard-hook';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { WizardLeaveGuard } from '@app/ui/wizard/wizard-leave.guard';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { withoutTrail } from '../edit/property-edit.states';

export const propertyImportState: NgHybridStateDeclaration = {
  name: 'property.import',
  url: '/import',
  loadComponent: () => import('./property-import.component').then((file) => file.PropertyImportComponent),
  ...formPageState(PermissionSection.Properties, PermissionAction.Create, withoutTrail),
  onExit: leaveHook(WizardLeaveGuard),
};
