/*
 * Decides whether writing to a contact is off and which text explains it. Callers ask
 * `isDisabledMessage` first, because `getMessageTooltip` returns a text in either case.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { ContactStatus } from '../api/contact-status';
import type { UserClient } from '../api/user-client';

type Contact = Pick<UserClient, 'status' | 'archived_at'>;

/** Whether somebody can write to a contact, and why not. */
@Injectable({ providedIn: 'root' })
export class ContactMessageAccessService {
  private readonly permissionService = inject(PermissionService);

  get hasPermission(): boolean {
    return this.permissionService.hasPermission(PermissionSection.Messages);
  }

  /**
   * All three conditions must hold for writing: an accepted contact with an archive date is still
   * refused.
   */
  isDisabledMessage({ status, archived_at }: Contact): boolean {
    return status !== ContactStatus.Accepted || !!archived_at || !this.hasPermission;
  }

  /**
   * The archive comes before the permission, so an archived contact seen without the right gets
   * the archive text.
   */
  getMessageTooltip({ archived_at }: Pick<Contact, 'archived_at'>): string {
    if (archived_at) return $localize`You cannot communicate with archived contacts. Unarchive the contact to send messages.`;
    return this.hasPermission ? $localize`You can communicate via Messenger only with connected users.` : PERMISSION_TOOLTIP;
  }
}
