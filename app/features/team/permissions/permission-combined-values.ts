/*
 * Works out whether the "all" boxes of the two groups are ticked, from the rows of their sections.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import { type PermissionGroup, SECTION_KEYS, type SectionKey } from '../api/section-keys';
import type { PermissionRow, PermissionRows } from './team-permissions.form';

/** What the rows of the two groups show. */
export class PermissionCombinedValues {
  static getCombinedValues(rows: PermissionRows): Record<PermissionGroup, Required<Pick<PermissionRow, 'view' | 'manage'>>> {
    // One section that is off turns the box off. Reports has no `manage` and is passed over, as it
    // would otherwise keep its group's box off for good.
    const combine = (sections: readonly SectionKey[]) => ({
      view: sections.every((section) => rows[section].view),
      manage: sections.every((section) => section === PermissionSection.Reports || !!rows[section].manage),
    });
    return { settings: combine(SECTION_KEYS.settings), general: combine(SECTION_KEYS.general) };
  }
}
