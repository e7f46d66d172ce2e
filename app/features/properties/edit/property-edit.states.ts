/*
 * Passes formStates the property key, the Properties permission section and a lazy import of the
 * edit component.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formStates } from '@app/shell/frame/form-page-state';

export const states = formStates('property', PermissionSection.Properties, () =>
  import('./property-edit.component').then((file) => file.PropertyEditComponent),
);
