import { PermissionSection } from '@app/core/permissions/permission-section';
import { formStates } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';

export const withoutTrail = new PageSettings({ isBreadCrumbs: false });

export const states = formStates(
  'property',
  PermissionSection.Properties,
  () => import('./property-edit.component').then((file) => file.PropertyEditComponent),
  withoutTrail,
);
