/*
 * Renders its template once, on creation, and gives it the permission matrix of PermissionService
 * as the implicit variable.
 */
import { Directive, TemplateRef, ViewContainerRef, inject } from '@angular/core';
import { type PermissionMatrix, PermissionService } from '@app/core/permissions/permission.service';

interface PermissionDataContext {
  $implicit: PermissionMatrix;
}

/** `*permissionData="let permissions"`: every right of the current user, always as of now. */
@Directive({ selector: '[permissionData]' })
export class PermissionDataDirective {
  constructor() {
    const permissionService = inject(PermissionService);
    inject(ViewContainerRef).createEmbeddedView<PermissionDataContext>(inject(TemplateRef), {
      // A getter, so that each read in the template asks the service again; a plain value would
      // stay as it was when the view was created.
      get $implicit() {
        return permissionService.permissions;
      },
    });
  }

  /**
   * Serves the type check of templates: it gives `let permissions` the type PermissionMatrix.
   */
  static ngTemplateContextGuard(_directive: PermissionDataDirective, _context: unknown): _context is PermissionDataContext {
    return true;
  }
}
