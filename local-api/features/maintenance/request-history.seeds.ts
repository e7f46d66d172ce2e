import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { maintenanceStatusI18n } from '@app/features/maintenance/api/maintenance-labels';
import { seeds } from '../../core/feature';
import { type HistoryRow, history } from '../timeline/history';
import { requests } from './requests';

const FIRST = 30_000;

/** How each request came to be as it is, for all who have it. */
export const requestHistorySeeds = seeds(history, [FIRST, FIRST + 999], (seeded) =>
  seeded
    .all(requests)
    .flatMap(({ id: entity_id, accounts, author_id, created_at, landlord_id, status, status_changed_at }) => {
      const about = { entity_id, entity_type: EntityKind.Workorder };
      const added = { ...about, author_id, created_at, action: TimelineAction.Created };
      const moved = status_changed_at && {
        ...about,
        author_id: landlord_id ?? author_id,
        created_at: status_changed_at,
        action: TimelineAction.ChangedStatus,
        text: maintenanceStatusI18n[status],
      };
      return accounts.flatMap((accountId) => [added, moved || []].flat().map((row) => ({ accountId, ...row })));
    })
    .map((row, index): HistoryRow => ({ id: FIRST + index, ...row })),
);
