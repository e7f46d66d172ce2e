import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'notice',
    parent: 'app.root',
    url: '/notice?tenant_id&messenger',
    loadComponent: () => import('./notice-send.component').then((file) => file.NoticeSendComponent),
    ...formPageState(PermissionSection.Leases, PermissionAction.Edit, new PageSettings({ isBreadCrumbs: false })),
  },
];
