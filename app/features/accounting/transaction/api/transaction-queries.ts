/*
 * Builds the queries by which invoices are loaded: which rows, which fields of each type and which
 * related records. The base for lists settles the sort order, and the two list queries add their
 * fields and includes after its constructor has run. The query for a single invoice skips that
 * base, as one record needs no order. A relation whose fields are read on a page has to be named
 * in the include as well.
 */
import { JsonApiFilterQuery, type JsonApiQuery } from '@app/core/http/json-api-query';
import type { TransactionRecord } from './transaction';

export type TransactionQuery = Partial<JsonApiQuery<TransactionRecord>>;
type Sort = NonNullable<TransactionQuery['sort']>;

/** Rows that are equal otherwise keep their order from page to page. */
export class TransactionFilterQuery extends JsonApiFilterQuery<TransactionRecord> {
  /**
   * No sort gives ["-id"], and "date" gives ["date", "-id"]. A key "id" is turned into "-id", so
   * ids run downwards, and no second one is added.
   */
  constructor({ sort = [], ...query }: TransactionQuery = {}) {
    // Wrapping and flattening lets the caller pass one key or a list of them.
    const keys = [sort].flat().map((key) => (key === 'id' ? '-id' : key));
    super({ ...query, sort: (keys.includes('-id') ? keys : [...keys, '-id']) as Sort });
  }
}

/** For the rows of a list. */
export class TransactionListQuery extends TransactionFilterQuery {
  /**
   * Takes only filter, sort and custom: fields or includes that a caller passes are dropped, as
   * this query sets its own.
   */
  constructor({ filter, sort, custom }: TransactionQuery = {}) {
    super({ filter, sort, custom });
    this.fields = {
      transaction_meta: ['is_latefee', 'is_overdue', 'is_management_fee', 'account_section'],
      userClient: ['name', 'role', 'relation_id', 'status'],
      user: ['name', 'role'],
      user_meta: ['is_system', 'payments'],
      realUser: ['name'],
      transaction_account: ['name'],
      property: ['name', 'type'],
      units: ['name'],
    };
    this.include = [
      ...(['meta', 'rules', 'account', 'account.parent', 'client', 'client.avatar', 'clients', 'clients.avatar'] as const),
      ...(['client.real_user', 'client.real_user.meta', 'user', 'user.meta', 'user.avatar', 'property', 'unit'] as const),
    ];
  }
}

/** For the page of one. */
export class TransactionItemQuery extends JsonApiFilterQuery<TransactionRecord> {
  /**
   * Fields and includes of the caller are added to the defaults, but a sort is ignored.
   */
  constructor({ fields, include = [], filter, custom }: TransactionQuery = {}) {
    super({ filter, custom });
    // The caller's fields are spread last and replace the list of a type as a whole. Passing
    // property: ["name"] loses its type, so repeat the defaults that are still needed.
    this.fields = {
      user_meta: ['is_system', 'payments'],
      realUser: ['name'],
      userClient: ['name', 'role', 'relation_id', 'status'],
      units: ['name'],
      leases: ['name', 'roommate_invoicing_type'],
      property: ['name', 'type'],
      transactions_recurring: ['period', 'day', 'is_system'],
      transactions_recurring_autopay: ['is_enabled', 'client_id'],
      ...fields,
    };
    this.include = [
      ...(['meta', 'rules', 'account', 'account.parent', 'client', 'client.avatar', 'client.real_user'] as const),
      ...(['client.real_user.meta', 'user', 'user.meta', 'user.avatar', 'property', 'discounts', 'discounts.rules'] as const),
      ...(['unit', 'files', 'recurring', 'recurring.autopays', 'leases'] as const),
      ...include,
    ];
  }
}

/** For tables whose rows can have several contacts. */
export class TransactionContactsListQuery extends TransactionFilterQuery {
  constructor({ filter, sort, custom }: TransactionQuery = {}) {
    // Sub-accounts are counted in unless the caller's filter says otherwise: it is spread last, so
    // with_child_accounts: false wins, and so does an explicit undefined.
    super({ filter: { with_child_accounts: true, ...filter }, sort, custom });
    this.fields = {
      user_meta: ['is_system', 'payments'],
      userClient: ['name', 'role', 'relation_id', 'status'],
      user: ['name', 'role'],
      property: ['name', 'type'],
      transactions_recurring: ['is_system'],
      transaction_account: ['name'],
      units: ['name'],
    };
    this.include = [
      ...(['meta', 'rules', 'account', 'account.parent', 'client', 'client.avatar', 'client.real_user', 'client.real_user.meta'] as const),
      ...(['clients', 'clients.avatar', 'user', 'user.meta', 'user.avatar', 'property', 'unit', 'recurring'] as const),
    ];
  }
}
