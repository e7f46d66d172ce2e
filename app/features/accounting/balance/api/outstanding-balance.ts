import type { Model } from '@app/core/http/api-record';
import type { ConnectionStatus } from '@app/core/model/connection-status';
import type { UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import type { LeaseStatus } from '@app/features/leases/api/lease';

/** What a contact owes, or several who are invoiced together, in one currency. */
export interface OutstandingBalanceRecord {
  type: 'outstanding_balance';
  section: 'accounting';
  attributes: { amount: number; currency: string };
  relations: { clients: UserClientRecord[] };
  filters: {
    client_ids: number[];
    client_statuses: ConnectionStatus[] | null;
    /** Of the day on which the invoices are due. */
    date: { gte?: string; lte?: string };
    property_ids: number[];
    unit_ids: number[];
    lease_ids: number[];
    lease_statuses: LeaseStatus[] | null;
  };
  meta: { totals: { amount: number; currency: string }[] };
}

export type OutstandingBalance = Model<OutstandingBalanceRecord>;
