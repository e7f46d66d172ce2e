import type { PermissionSection } from '@app/core/permissions/permission-section';
import type { FeedType } from '@app/features/feed/api/feed-type';
import type { SeededRows } from '../../core/seeded-rows';
import type { Row } from '../../core/store';
import type { FeedRow } from '../../core/tables';
import { applications } from '../applications/applications';
import { clients } from '../contacts/clients';
import { leases } from '../leases/leases';
import { listings } from '../listings/listings';
import { requests } from '../maintenance/requests';
import { notices } from '../notices/notices';
import { screeningRequests } from '../screenings/requests';

/** A kind, what it says, whose name stands in its title, and the section of a team that hears of it. */
export type SeededItem = readonly [FeedType, object?, string?, `${PermissionSection}`?];

interface Reader {
  readonly accountId: number;
  /** A team reads it. */
  readonly isTeam?: boolean;
}

/** The records behind the links. Where only some features run, there is nothing to tell of. */
const isWhole = (store: SeededRows): boolean =>
  [applications, clients, leases, listings, notices, requests, screeningRequests].every((table) => store.all<Row>(table).length);

/** The newest first, one a day. */
export function seededFeed(
  seeded: SeededRows,
  first: number,
  { accountId, isTeam }: Reader,
  makeItems: () => readonly SeededItem[],
): FeedRow[] {
  const items = isWhole(seeded) ? makeItems() : [];
  return items
    .map(([type, details = {}, name = null, section = null], index) => ({
      id: first + items.length - index,
      accountId,
      user_id: isTeam ? null : accountId,
      section: isTeam ? section : null,
      property_id: null,
      type,
      name: name as string | null,
      details: details as FeedRow['details'],
      created_at: seeded.time(-index),
      caused_by: null,
      once: null,
    }))
    .reverse();
}
