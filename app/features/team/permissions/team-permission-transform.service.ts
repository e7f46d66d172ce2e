/*
 * Translates between the stored permission lists, with many actions per section, and the simpler
 * rows of the form. Reading reduces the actions to view, manage and a message type. Writing
 * spreads them over the actions that the app configuration lists for the section.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { isSameValue } from '@app/ui/services/is-same-value';
import { type SectionKey, allSectionKeys } from '../api/section-keys';
import type { PermissionActions, PermissionList } from '../api/team-member';
import type { MessageType, PermissionRow, PermissionRows } from './team-permissions.form';

const MESSAGE_TYPES: string[] = [PermissionAction.EditBoth, PermissionAction.EditMain, PermissionAction.EditPersonal];

/** Between the rights as the API host keeps them and the rows in which a landlord reads them. */
@Injectable({ providedIn: 'root' })
export class TeamPermissionTransformService {
  /**
   * Without this configuration the lists written have no actions in their sections.
   */
  private readonly sections = inject(AppConfigService).teamManagement?.permissions?.sections ?? {};

  /** Whoever has no rights yet gets rows in which everything is off. */
  getPermissions(stored: PermissionList = []): PermissionRows {
    const none = Object.fromEntries(allSectionKeys.map((section) => [section, this.getFormItemActions(section, {})]));
    // Stored sections that the form does not know are dropped. The others replace their empty
    // rows, so the result has a row for each section key.
    return { ...none, ...this.transformToFormData(stored.filter(({ section }) => section in none)) } as PermissionRows;
  }

  transformToFormData(stored: PermissionList): Partial<PermissionRows> {
    return Object.fromEntries(stored.map(({ section, actions }) => [section, this.getFormItemActions(section, actions)]));
  }

  getFormItemActions(section: string, actions: PermissionActions): PermissionRow {
    const view = actions[PermissionAction.View] === true;
    if (section === PermissionSection.Reports) return { view };
    if (section !== PermissionSection.Messages) return { view, manage: actions[PermissionAction.Edit] === true };
    // For messages, `manage` follows Create, not Edit. With View, Create and EditPersonal on, the
    // row is view true, manage true and `message_type` EditPersonal. With no type on, it is null.
    const type = Object.keys(actions).find((action) => actions[action] && MESSAGE_TYPES.includes(action));
    return { view, manage: actions[PermissionAction.Create] === true, message_type: (type as MessageType | undefined) ?? null };
  }

  transformDataToArray(rows: PermissionRows): PermissionList {
    return allSectionKeys.map((section) => ({ section, actions: this.getPermissionItemActions(section, rows[section]) }));
  }

  getPermissionItemActions(section: SectionKey, { view, manage = false, message_type }: PermissionRow): PermissionActions {
    const valueOf = (action: PermissionAction): boolean => {
      if (action === PermissionAction.View) return view;
      // Without `manage` everything but View is off. With `manage` on and EditMain chosen,
      // EditMain is on, the other two message types are off and remaining actions are on.
      return manage && (!MESSAGE_TYPES.includes(action) || message_type === action);
    };
    return Object.fromEntries((this.sections[section] ?? []).map((action) => [action, valueOf(action)]));
  }

  /** A row says less than what is stored: sections in which nothing was changed stay as they are. */
  getChanges(stored: PermissionList, rows: PermissionRows): PermissionList {
    // Rows are compared, not actions. A stored section with Edit on and Create off reads as
    // `manage` true, and writing it back untouched would turn Create on where it is configured.
    const before = this.getPermissions(stored);
    return this.transformDataToArray(rows).filter(
      ({ section }) => !isSameValue(before[section as SectionKey], rows[section as SectionKey]),
    );
  }
}
