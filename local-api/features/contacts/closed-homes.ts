/*
 * Stops an action on a contact when the caller may not enter one of the homes, leases, requests or
 * invoices tied to it; it throws or returns nothing, and changes no rows.
 */
import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import type { TransactionRow } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { leases, leasesOfContact } from '../leases/leases';
import { proOf, requests } from '../maintenance/requests';
import { ownershipsOf } from '../properties/ownership';
import { properties } from '../properties/properties';

/** A team member may look after some homes alone: who goes takes leases, ownership, work and `invoices` of others along. */
export function demandAllHomes(call: Call, contactId: number, invoices: readonly TransactionRow[] = []): void {
  const { store } = call;
  // An ownership whose property is not found becomes an empty array, which flatMap drops.
  const owned = ownershipsOf(contactId, store).flatMap(({ property_id }) => store.find(properties, property_id) ?? []);
  // A contact without any of these passes, as every is true for an empty list. Requests count only
  // where proOf gives this contact too.
  const isOpen =
    owned.every((home) => call.mayEnter(properties, home)) &&
    leasesOfContact(contactId, store).every((lease) => call.mayEnter(leases, lease)) &&
    store.by(requests, 'assignee_id', contactId).every((request) => proOf(request) !== contactId || call.mayEnter(requests, request)) &&
    invoices.every((invoice) => call.mayEnter(transactions, invoice));
  if (!isOpen)
    throw forbidden('This contact has to do with a home that you have no access to.', SubAdminPermissionError.NoAccessToProperty);
}
