import type { MaintenanceRequest } from '../api/maintenance';

export const HIDDEN = $localize`Hidden from you`;
const NOBODY = $localize`Unassigned`;

/** Whoever does the work: not everybody may know who it is, but that there is somebody. */
export const assignedTo = ({ assignee }: Pick<MaintenanceRequest, 'assignee'>) => ({
  person: assignee?.item,
  nobody: assignee ? HIDDEN : NOBODY,
});
