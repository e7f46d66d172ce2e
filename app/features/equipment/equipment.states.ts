/*
 * Declares the addresses of equipment: the list, the form pages and the view of one piece, each
 * below an abstract parent that only lends its /equipment prefix. Screens are imported when first
 * visited. The tab of the view is dynamic, so switching it changes the address without loading the
 * state again.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formStates } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { equipmentListFilter } from './list/equipment-list.filter';

export const states: NgHybridStateDeclaration[] = [
  { name: 'equipment', parent: 'app.root', url: '/equipment', abstract: true },
  {
    name: 'equipment.list',
    url: equipmentListFilter.url,
    params: equipmentListFilter.params,
    loadComponent: () => import('./list/equipment-list.component').then((file) => file.EquipmentListComponent),
  },
  ...formStates(
    'equipment',
    PermissionSection.Properties,
    () => import('./edit/equipment-edit.component').then((file) => file.EquipmentEditComponent),
    '?property_id',
  ),
  {
    name: 'equipment.view',
    url: '/:id/view?tab',
    params: { tab: { dynamic: true } },
    loadComponent: () => import('./view/equipment-view.component').then((file) => file.EquipmentViewComponent),
  },
];
