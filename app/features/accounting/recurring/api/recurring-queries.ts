/*
 * Builds the queries for recurring invoices: the base takes filter, sort and custom values from
 * the caller, and the two subclasses add the fields and relations that a single page or a list
 * needs.
 */
import { JsonApiFilterQuery, type JsonApiQuery } from '@app/core/http/json-api-query';
import type { RecurringRecord } from './recurring';

type Query = Partial<JsonApiQuery<RecurringRecord>>;

export class RecurringQuery extends JsonApiFilterQuery<RecurringRecord> {
  constructor({ filter, sort, custom }: Query = {}) {
    super({ filter, sort, custom });
  }
}

/**
 * `satisfies` checks the names against the query type and still keeps the narrower type for
 * spreading.
 */
const fields = {
  user_meta: ['is_system'],
  realUser: ['name'],
  userClient: ['name', 'role', 'relation_id'],
  units: ['name'],
  property: ['name', 'type'],
} satisfies RecurringQuery['fields'];

/**
 * `rules` has to stay in here, as the action menu is built from it.
 */
const include: RecurringQuery['include'] = [
  ...(['meta', 'rules', 'account', 'account.parent', 'client', 'client.avatar', 'client.real_user', 'client.real_user.meta'] as const),
  ...(['clients', 'clients.avatar', 'clients.real_user', 'clients.real_user.meta'] as const),
  ...(['user', 'user.meta', 'user.avatar', 'property', 'unit'] as const),
];

/** For the page of one. */
export class RecurringItemQuery extends RecurringQuery {
  constructor(query: Query = {}) {
    // The base passes on neither `fields` nor `include`, so both are set after it.
    super(query);
    this.fields = { ...fields, leases: ['name', 'roommate_invoicing_type'], ...query.fields };
    this.include = [...include, 'files', 'leases'];
  }
}

export class RecurringListQuery extends RecurringQuery {
  constructor(query: Query = {}) {
    super(query);
    // Merged by type, not by field: `property: ['name']` from a caller replaces the whole list and
    // drops `type`.
    this.fields = { ...fields, ...query.fields };
    this.include = [...include, 'split', 'split.client'];
  }
}
