/*
 * Reads from the data of the state being entered which lanes it has and which permission they
 * need. With the permission, the stored choice decides; without it, the answer is false.
 */
import { Injectable, inject } from '@angular/core';
import type { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';
import { RouteDataUtil } from '@app/core/router/route-data.util';
import type { Transition } from '@uirouter/core';
import { SwimlaneService } from './swimlane.service';

export const LANES_PERMISSION: Permission = { section: PermissionSection.Properties, action: PermissionAction.View };

/** Stands in the state's data: `swimlane: new SwimlaneResolverData(Swimlane.Tenant)`. */
export class SwimlaneResolverData {
  /**
   * `key` is the id under which SwimlaneService keeps the choice. Lanes that need another right
   * than viewing properties pass their own permission.
   */
  constructor(
    readonly key: Swimlane,
    readonly permission = LANES_PERMISSION,
  ) {}
}

/** Decides whether a list opens in lanes, for its input `isSwimlane`. */
@Injectable({ providedIn: 'root' })
export class SwimlaneResolver {
  private readonly permissionService = inject(PermissionService);
  private readonly swimlaneService = inject(SwimlaneService);

  async resolve(transition: Transition): Promise<boolean> {
    const data = RouteDataUtil.getData(transition.to().data, SwimlaneResolverData);
    if (!data) {
      // The method is async, so this rejects its promise.
      throw new Error(
        '[SwimlaneResolver]: SwimlaneResolverData is not set! The data of the state need an entry such as { swimlane: new SwimlaneResolverData(Swimlane.Tenant) }.',
      );
    }
    // Lanes are properties: whoever may not see these has none.
    if (this.permissionService.hasPermission(data.permission.section, data.permission.action)) return this.swimlaneService.get(data.key);
    // Saved as well as returned, since SwimlaneService answers true for a key without a choice.
    // The lanes therefore stay off if the right is granted later, until they are switched on. A
    // failed save doesn't change the answer.
    await this.swimlaneService.set(data.key, false).catch(() => undefined);
    return false;
  }
}
