/*
 * Builds the board that both roles share. The caller brings the filter, the loader and `moveTo`,
 * while the columns, the section and the rules for moving are settled here. A status key names a
 * column and then travels through `filterOf`, `accepts` and `move`.
 */
import { inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { Board, type BoardOptions } from '@app/ui/patterns/board/board';
import type { WorkActions } from '../actions/work-actions';
import type { MaintenanceRecord, MaintenanceRequest } from '../api/maintenance';
import { maintenanceEStatus, maintenanceStatusOptions } from '../api/maintenance-labels';
import { MaintenanceStatusTransitionService } from '../api/maintenance-status-transition.service';
import type { MaintenanceStatus } from '../api/maintenance-terms';

const section = PermissionSection.Workorders;
/**
 * Keeps the order of the status options, so reordering those reorders the columns.
 */
const columns = maintenanceStatusOptions.map(({ key, value }) => ({ key, title: value, mark: maintenanceEStatus[key] }));

export const boardTexts = {
  heading: $localize`Requests Board`,
  icon: 'ri-tools-line',
  empty: $localize`No requests`,
  description: $localize`There are no requests on this page.`,
  failed: $localize`The requests could not be loaded`,
};

/** A column for each status. For a component's field. */
export function requestBoard(
  actions: Pick<WorkActions, 'moveTo'>,
  { filter, load }: Pick<BoardOptions<MaintenanceRequest, MaintenanceStatus, MaintenanceRecord>, 'filter' | 'load'>,
) {
  // Asked once, while the board is built; `accepts` reuses the answer for each card and column.
  const mayEdit = inject(PermissionService).hasPermission(section, PermissionAction.Edit);
  const statuses = inject(MaintenanceStatusTransitionService);
  return new Board<MaintenanceRequest, MaintenanceStatus, MaintenanceRecord>({
    filter,
    load,
    columns,
    right: { section },
    filterOf: (status) => ({ statuses: [status] }),
    // Three things must hold: the user may edit, the request may change its status at all, and the
    // step from its present status to the column's is allowed, for which the author counts too.
    accepts: (request, status) =>
      mayEdit && statuses.canChangeStatus(request) && statuses.canBeTransitedToStatus(request.status, status, request.author_id),
    move: (request, status) => actions.moveTo(request, status),
  });
}
