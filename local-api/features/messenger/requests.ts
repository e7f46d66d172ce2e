/*
 * Gives the short form of a maintenance request that a conversation shows. `tellRequest` gathers
 * the request with its property, unit, author and categories straight from the store, without
 * asking whether the viewer may see the request, so callers must have settled access to the thread
 * before.
 */
import type { ThreadMaintenanceRequest } from '@app/features/messenger/api/message';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import type { Row, Table } from '../../core/store';
import { fullName, userTable } from '../../core/user';
import { chainOf, pictureOf } from '../maintenance/categories';
import { numberFor, requests } from '../maintenance/requests';
import { fullAddress, properties, units } from '../properties/properties';

/** Those that are offered to service pros, which need conversations themselves. */
export const jobs: Table<Row & { readonly request_id: number; readonly accountId: number }> = { type: 'maintenance_request_bid' };

/** As much as its conversation shows, also to those who have left it. */
export function tellRequest(call: Call, id: number | undefined): Frozen<ThreadMaintenanceRequest> | null {
  const { store } = call;
  const row = store.find(requests, id);
  const property = store.find(properties, row?.property_id);
  // An undefined id ends up here too, so threads without a request can call this freely. A request
  // whose property is gone is told as null as well.
  if (!row || !property) return null;
  const author = store.find(userTable, row.author_id);
  const unit = store.find(units, row.unit_id);
  // `id` is the number from `numberFor`, which depends on the call, and `original_id` is the key
  // in the store. The id of the property is null for viewers who cannot see it, though its name
  // and address remain.
  return {
    id: numberFor(row, call),
    original_id: row.id,
    title: row.title,
    text: row.text,
    created_at: row.created_at,
    categories: chainOf(store, row.category_id).map((category) => ({
      id: category.id,
      name: category.name,
      picture: pictureOf(call, category)?.file_url ?? null,
    })),
    author: author ? { name: fullName(author), avatar: null } : null,
    property: {
      id: call.seen(properties, property.id) ? property.id : null,
      name: property.name,
      fullAddress: fullAddress(property),
      type: property.type,
    },
    property_unit: unit ? { id: unit.id, name: unit.name } : null,
  };
}
