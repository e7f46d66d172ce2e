import { EntityType } from '@app/core/model/entity-type';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { TransactionAccount, TransactionAccountSection as Section } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { MaintenanceServiceFeeHelper } from '@app/features/maintenance/invoice/api/maintenance-service-fee.helper';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, whole } from '../../core/fields';
import { userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { type RequestRow, requests } from '../maintenance/requests';
import { ownerships } from '../properties/ownership';
import { properties } from '../properties/properties';
import { addInvoices, entriesSent, told, toldTogether } from './new-invoices';
import { plainInvoice } from './rows';
import { section, transactions } from './transactions';

/** Who pays the fee that the manager has agreed upon with them. */
function billOwners(call: Call) {
  const { store, now, today } = call;
  const request = call.row(requests);
  const { property_id, unit_id, landlord_id: accountId } = request;
  const { ownerSettings = null, owners = [] } = store.by(ownerships, 'property_id', property_id)[0] ?? {};
  const meta = call.record(requests, request, ['meta']).meta!;
  const billed = { status: request.status, meta, property: { ownerSettings } };
  if (meta.has_maintenance_fee) throw invalid({}, 'The service fee of this request has been billed already.');
  const isManaged = store.find(userTable, accountId)?.mode === UserLandlordMode.PM;
  if (!isManaged || !owners.length || !MaintenanceServiceFeeHelper.canAdd(billed)) {
    throw invalid({}, 'There is no service fee for this request.');
  }
  const fee = store.add(transactions, {
    ...plainInvoice,
    accountId: accountId!,
    request_id: request.id,
    section: Section.ManagementFees,
    category: TransactionCategory.Expense,
    account_id: TransactionAccount.ExpenseServiceFee,
    amount: MaintenanceServiceFeeHelper.getAmount(billed),
    currency: store.find(properties, property_id)!.currency,
    date: today,
    client_ids: owners.map(({ owner_id }) => owner_id),
    property_id,
    unit_id,
    lease_id: null,
    created_at: now,
  });
  return told(call, fee);
}

/** A landlord finds it among the expenses. For a job of their own, service pros write to their client. */
function sideOf(call: Call, { assignee_id, client_id, id, landlord_id, property_id, unit_id }: RequestRow) {
  const { me, store } = call;
  const place = { request_id: id, lease_id: null, property_id, unit_id };
  if (landlord_id) {
    if (store.find(clients, assignee_id)?.relation_id !== me.accountId) throw notFound();
    const { currency } = store.find(properties, property_id)!;
    return {
      ...place,
      currency,
      accountId: landlord_id,
      to: assignee_id!,
      billed_by: me.accountId,
      section: Section.PropertyExpense,
      category: TransactionCategory.Expense,
    };
  }
  if (!client_id) throw invalid({}, 'Say first for whom you have done this job.');
  const { currency } = store.find(userTable, me.accountId)!;
  return {
    ...place,
    currency,
    accountId: me.accountId,
    to: client_id,
    section: Section.PropertyIncome,
    category: TransactionCategory.Income,
  };
}

function billClient(call: Call) {
  const { item_id, transactions: entries } = call.body({
    item_id: whole(1, Infinity),
    item_category: choice([EntityType.Workorder]),
    transactions: entriesSent,
  });
  const { to, ...side } = sideOf(call, call.row(requests, item_id));
  return toldTogether(call, addInvoices(call, entries, { ...side, client_ids: [to] }));
}

export const requestInvoiceRoutes = routes((api) => {
  const landlords = { section, action: 'create', roles: [UserRole.Landlord, UserRole.LandlordAdmin] } as const;
  api.post('/landlord/workorders/:id/service_fee', landlords, billOwners);
  api.post('/professional/transactions', { roles: [UserRole.Professional] }, billClient);
});
