/*
 * Sends the queries of the maintenance screens to a local host as real GET requests, and checks
 * how a caller's filter is merged with a query's own.
 */
import { HttpRequest } from '@angular/common/http';
import { toHttpParams } from '@app/core/http/api.service';
import { JsonApiRequestHelper } from '@app/core/http/json-api.service';
import { API } from '@app/core/testing/core-http-testing';
import { localHost } from '@app/core/testing/local-host';
import {
  MaintenanceCompactListQuery,
  MaintenanceEditQuery,
  MaintenanceListQuery,
  MaintenanceProListQuery,
  MaintenanceProViewQuery,
  MaintenanceProWorkReportQuery,
  MaintenanceShortListQuery,
  MaintenanceTenantViewQuery,
  MaintenanceViewQuery,
  MaintenanceWorkReportQuery,
} from './maintenance-query';
import { MaintenanceListMeta } from './maintenance-terms';
import { MaintenanceApiConfig } from './maintenance.api';

const list = MaintenanceApiConfig.ENDPOINT;
const item = MaintenanceApiConfig.ITEM_V2(1201);

// Each row names who is signed in, the path and the query class, so one class can be tried for
// several users.
it.each([
  ['pm', list, MaintenanceListQuery],
  ['member', list, MaintenanceListQuery],
  ['tenant', list, MaintenanceCompactListQuery],
  ['owner', list, MaintenanceShortListQuery],
  ['pro', list, MaintenanceProListQuery],
  ['pm', item, MaintenanceEditQuery],
  ['pm', item, MaintenanceViewQuery],
  ['tenant', item, MaintenanceTenantViewQuery],
  ['pm', item, MaintenanceWorkReportQuery],
  ['pro', item, MaintenanceEditQuery],
  ['pro', item, MaintenanceProViewQuery],
  ['pro', item, MaintenanceProWorkReportQuery],
])('the host answers %s at %s all that a screen asks for', async (who, path, Query) => {
  const host = await localHost(['maintenance', 'equipment', 'inspections', 'properties', 'contacts', 'leases', 'messenger', 'files'], who);
  // The same steps from query object to HTTP parameters as the helpers provide, so their encoding
  // is tested along.
  const params = toHttpParams(JsonApiRequestHelper.prepareParams(new Query()));
  expect(await host.answer(new HttpRequest('GET', API + path, { params }))).toHaveProperty('data');
});

it('keeps what a caller asks of each request in place of its own', () => {
  // The type of the argument is read off the constructor, because the query module does not export
  // it.
  const withMeta = (query?: ConstructorParameters<typeof MaintenanceListQuery>[0]) => new MaintenanceListQuery(query).filter.with_meta;
  // The search leaves with_meta alone. The list asks for each member of the enum in its order, so
  // a new member fails here until the query names it.
  expect(withMeta({ filter: { search: 'tap' } })).toEqual(Object.values(MaintenanceListMeta));
  // An empty list counts as the caller's choice and is not filled up with the defaults.
  expect(withMeta({ filter: { with_meta: [] } })).toEqual([]);
});
