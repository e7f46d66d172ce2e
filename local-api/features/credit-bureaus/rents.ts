/*
 * Works out which rents of a tenant count as back rent for a credit bureau, and holds the filters
 * that the monthly reports share. homeOf comes first: it makes sure that the caller is a tenant of
 * the lease and finds the landlord's contact for them. backRentOf takes that pair and calls
 * periodsOf for the lease itself and for ended ones. Beneath it lies rentsOf, which keeps the rent
 * invoices of that contact that are not void.
 */
import type { BackRentPeriod, BackRentPeriods } from '@app/features/credit-bureaus/api/credit-bureau';
import { LeaseStatusHelper } from '@app/features/leases/api/lease';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import type { Rows } from '../../core/store';
import { isRent } from '../accounting/accounts';
import { figuresOf, isOverdue, paymentsOf } from '../accounting/figures';
import { type TransactionRow, transactionTable } from '../accounting/rows';
import { ownContact } from '../agreements/agreements';
import type { ClientRow } from '../contacts/clients';
import { isDisputed } from '../disputes/disputes';
import { statusOf } from '../leases/lease-status';
import type { LeaseRow } from '../leases/leases';
import { isOfTenant, sharedLeases } from '../leases/shared-with';

/** So far back the bureau listens. */
const MONTHS = 24;

interface Home {
  readonly lease: LeaseRow;
  /** The landlord's record of the tenant who asks. */
  readonly contact: ClientRow;
}

export function homeOf(call: Call, leaseId: number): Home {
  const lease = sharedLeases(call).find(({ id }) => id === leaseId);
  // An unknown lease, one of which the caller is no tenant and one without a contact all end in
  // the same 404.
  const contact = lease && isOfTenant(lease.id, call) && ownContact(lease, call);
  if (!lease || !contact) throw notFound();
  return { lease, contact };
}

/** What the tenant pays: the own share, where everybody pays by themselves. */
export const rentsOf = (leaseId: number, contactId: number, store: Rows): TransactionRow[] =>
  store
    .by(transactionTable, 'lease_id', leaseId)
    .filter((invoice) => !invoice.is_void && isRent(invoice, store) && invoice.client_ids.includes(contactId));

/** It stands as paid, and yet the payer's bank has taken some of it back. */
export const isTakenBack = (rent: TransactionRow, store: Rows): boolean =>
  paymentsOf(rent, store).some((payment) => isDisputed(payment, store));

function periodsOf(call: Call, leaseId: number, contactId: number): BackRentPeriod[] {
  // Both ends count, and ISO dates compare correctly as strings: on 2026-12-23, rents from
  // 2024-12-23 up to that day are taken, and those posted ahead are not.
  const from = DateTime.fromISO(call.today).minus({ months: MONTHS }).toISODate()!;
  return rentsOf(leaseId, contactId, call.store)
    .filter(({ date }) => date >= from && date <= call.today)
    .filter((rent) => !isTakenBack(rent, call.store))
    .map((rent) => ({
      date: rent.date,
      status: figuresOf(rent, call.store).status,
      meta: { is_overdue: isOverdue(rent, call), is_latefee: false },
      lease_id: leaseId,
    }));
}

/** Leases that have ended count where the landlord is the same one. */
export function backRentOf(call: Call, { lease, contact }: Home): BackRentPeriods {
  // The contact is this landlord's record, so its id can find the rents of former leases only
  // where accountId is the same.
  const former = sharedLeases(call).filter(
    (other) => other.id !== lease.id && other.accountId === lease.accountId && LeaseStatusHelper.isEnded(statusOf(other, call)),
  );
  return {
    past_periods: former.flatMap(({ id }) => periodsOf(call, id, contact.id)),
    active_periods: periodsOf(call, lease.id, contact.id),
  };
}
