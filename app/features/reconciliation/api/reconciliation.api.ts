/*
 * Reads and writes the reports by what ResourceApi offers, and holds the two queries that go with
 * it. Both ask for the same fields of the bank, and differ in what they include.
 */
import { Injectable } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { ResourceApi } from '@app/core/http/resource-api';
import type { ReconciliationRecord } from './reconciliation';

type Id = number | string;

export class ReconciliationApiConfig {
  static readonly TYPE = 'reconciliation';
  static readonly ENDPOINT = '/reconciliation/reconciliations';
  static readonly ITEM = (id: Id) => `${ReconciliationApiConfig.ENDPOINT}/${id}`;
}

/** What tells which bank it is, and whether it is still connected. */
const bank: Partial<JsonApiQuery<ReconciliationRecord>> = {
  fields: { user_customer_source: ['addons', 'last4', 'details'], bank_account: ['last4', 'name', 'currency', 'bank_name', 'source_id'] },
};

/**
 * Has no meta, so the rows come without balances; bankLines asks for those report by report.
 */
export const reconciliationListQuery: Partial<JsonApiQuery<ReconciliationRecord>> = {
  ...bank,
  include: ['source', 'last_refresh', 'bank'],
};
/**
 * Brings the balances and counts of meta along, and the rules, in one request.
 */
export const reconciliationItemQuery: Partial<JsonApiQuery<ReconciliationRecord>> = {
  ...bank,
  include: ['source', 'bank', 'meta', 'rules'],
};

@Injectable({ providedIn: 'root' })
export class ReconciliationApi extends ResourceApi<ReconciliationRecord> {
  protected readonly config = ReconciliationApiConfig;
}
