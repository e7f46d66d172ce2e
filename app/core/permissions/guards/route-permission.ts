import type { RedirectTarget } from '../../router/redirect-data.util';
import { PermissionAction } from '../permission-action';
import type { PermissionSection } from '../permission-section';

/** Stands in a state's data, for `PermissionGuard`: `permission: new RoutePermission(PermissionSection.Leases)`. */
export class RoutePermission {
  constructor(
    readonly section: PermissionSection,
    readonly action = PermissionAction.View,
    readonly guardRedirect?: RedirectTarget,
  ) {}
}
