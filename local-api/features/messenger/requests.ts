import type { ThreadMaintenanceRequest } from '@app/features/messenger/api/message';
import type { Call } from '../../core/call';
import { table } from '../../core/feature';
import type { Row } from '../../core/store';
import { userTable } from '../../core/user';
import { fullAddress, properties, units } from '../properties/properties';
import { instantOf } from './threads';

/** As much of maintenance as its conversations show. */
export interface RequestRow extends Row {
  readonly title: string;
  readonly text: string | null;
  readonly created_at: string;
  readonly author_id: number;
  readonly property_id: number;
  readonly unit_id: number | null;
  readonly categories: readonly { readonly name: string }[];
}

export interface BidRow extends Row {
  readonly request_id: number;
}

export const requests = table<RequestRow>('thread_maintenance_request');
export const bids = table<BidRow>('thread_bid');

export function tellRequest({ store }: Call, id: number | undefined): ThreadMaintenanceRequest | null {
  const row = store.find(requests, id);
  const property = store.find(properties, row?.property_id);
  if (!row || !property) return null;
  const author = store.find(userTable, row.author_id);
  const unit = store.find(units, row.unit_id);
  return {
    id: row.id,
    title: row.title,
    text: row.text,
    created_at: instantOf(row.created_at),
    categories: [...row.categories],
    author: author ? { name: `${author.firstName} ${author.lastName}`.trim(), avatar: null } : null,
    property: { name: property.name, fullAddress: fullAddress(property), type: property.type },
    property_unit: unit ? { name: unit.name } : null,
  };
}
