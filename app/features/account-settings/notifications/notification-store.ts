/*
 * Holds the notification preferences of the page and the groups to show for the user's portal.
 * load fills the preferences signal; save sends changes and puts the answer in the same signal,
 * from which the rows read. The groups are built from the portal's config, with labels and a lock
 * that follows from permissions. A save waits for the one before it, whether that failed or not.
 */
import { Injectable, computed, inject, signal } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { portalOf } from '@app/core/portals/portal';
import { UserService } from '@app/core/user/user.service';
import { type Observable, map, tap } from 'rxjs';
import { type NotificationGroupConfig, notificationConfigs } from '../api/notification-config';
import type { NotificationPreferences } from '../api/notification-preferences';
import { NotificationsApi } from '../api/notifications.api';
import { type GroupLabel, labelOf } from './notification-labels';

export interface NotificationGroup extends GroupLabel {
  readonly config: NotificationGroupConfig;
  /** Itself, or what it consists of. */
  readonly subjects: readonly (GroupLabel & Pick<NotificationGroupConfig, 'name' | 'frequencies'>)[];
  readonly isLocked: boolean;
}

const { EditBoth, EditMain, EditPersonal } = PermissionAction;

/** Provided by the page: what its rows show and save. */
@Injectable()
export class NotificationStore {
  private readonly api = inject(NotificationsApi);
  private readonly permissionService = inject(PermissionService);
  private readonly portal = portalOf(inject(UserService).user().role);
  readonly preferences = signal<NotificationPreferences | undefined>(undefined);
  private lastSave: Promise<unknown> = Promise.resolve();

  readonly groups = computed((): NotificationGroup[] => {
    // Staff and users without a portal get no groups.
    const configs = this.portal && this.portal !== 'staff' ? notificationConfigs[this.portal] : [];
    return configs.map((config) => ({
      ...labelOf(this.portal, config.name),
      config,
      subjects: (config.subGroups ?? [config]).map((subject) => ({ ...subject, ...labelOf(this.portal, subject.name) })),
      isLocked: !this.isAllowed(config),
    }));
  });

  load(): Observable<void> {
    return this.api.getList().pipe(
      tap((preferences) => this.preferences.set(preferences)),
      map(() => undefined),
    );
  }

  /** One after the other, so that the last answer is the newest. */
  save(changes: object): Promise<NotificationPreferences> {
    const saved = this.lastSave.then(() => this.api.update(changes));
    // The failure is swallowed for the queue alone, so that the next save still runs; the caller's
    // promise is rejected as usual.
    this.lastSave = saved.catch(() => undefined);
    return saved.then((preferences) => {
      // Not reached when the update fails, so the preferences then stay as they were.
      this.preferences.set(preferences);
      return preferences;
    });
  }

  private isAllowed({ permission }: NotificationGroupConfig): boolean {
    if (!permission) return true;
    const { action, section } = permission;
    // For messages, the action of the config is not looked at: one of three edit rights is enough,
    // so a user with just EditPersonal passes. In other sections, the one configured action
    // decides.
    const actions = section === PermissionSection.Messages ? [EditBoth, EditPersonal, EditMain] : [action];
    return actions.some((each) => this.permissionService.hasPermission(section, each));
  }
}
