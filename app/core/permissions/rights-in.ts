import type { PermissionAction } from './permission-action';
import type { PermissionSection } from './permission-section';

/** `const right = rightsIn(PermissionSection.Leases)`, and then `right(PermissionAction.Edit)`. */
export const rightsIn = (section: PermissionSection) => (action: PermissionAction) => ({ section, action });
