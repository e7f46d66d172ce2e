import type { AvatarItem } from '@app/ui/display/avatar/avatar.component';
import type { MaintenanceRequest } from '../api/maintenance';

export const HIDDEN = $localize`Hidden from you`;

/** Whoever does the work: not everybody may know who it is, but that there is somebody. */
export const assignedTo = ({ assignee }: Pick<MaintenanceRequest, 'assignee'>): AvatarItem | null =>
  assignee && (assignee.item ?? { name: HIDDEN });
