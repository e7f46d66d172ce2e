import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/** Below the state of the manager's owners. The agreement itself gets its `id` once its terms are saved. */
export const ownerAgreementState: NgHybridStateDeclaration = {
  name: 'owners.agreements',
  url: '/{owner_id:[0-9]+}/agreements?{id:int}',
  params: { id: { dynamic: true } },
  loadComponent: () => import('../wizard/owner-agreement-wizard.component').then((file) => file.OwnerAgreementWizardComponent),
  ...formPageState(PermissionSection.Contacts, PermissionAction.Edit, new PageSettings({ isBreadCrumbs: false })),
};
