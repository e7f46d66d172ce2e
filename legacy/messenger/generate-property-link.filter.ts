import type { PermissionService } from '@app/core/permissions/permission.service';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PropertyRoute } from '@app/features/properties/api/property-route';

/** Makes links of the properties that a message mentions, for whoever may open them. Everybody else reads the name alone. */
export function generatePropertyLinkFilter(permissionService: PermissionService) {
  return (body: string): string =>
    body.replace(/<a data-property="(\d+)">([^<]*)<\/a>/g, (_mark, id: string, name: string) =>
      permissionService.hasPermission(PermissionSection.Properties)
        ? `<a data-property="${id}" href="${PropertyRoute.View(id)}">${name}</a>`
        : name,
    );
}
generatePropertyLinkFilter.$inject = ['PermissionService'];
