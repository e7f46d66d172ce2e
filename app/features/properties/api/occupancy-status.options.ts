import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { OccupancyStatusLabels } from './property-labels';
import { OccupancyStatus } from './property-terms';

/** The badge of a home. */
export const OccupancyStatusOptions: Record<OccupancyStatus, EStatusOption> = {
  [OccupancyStatus.Vacant]: { text: OccupancyStatusLabels[OccupancyStatus.Vacant], color: 'progress' },
  [OccupancyStatus.Occupied]: { text: OccupancyStatusLabels[OccupancyStatus.Occupied], color: 'primary' },
};
