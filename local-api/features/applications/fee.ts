import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { fullName } from '../../core/user';
import { plainInvoice } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { clients } from '../contacts/clients';
import { soldProduct } from '../payments/products.part';
import { properties } from '../properties/properties';
import { type ApplicationRow, applications } from './applications';

function bill(call: Call, { id, accountId, fee_amount, property_id, unit_id }: ApplicationRow): number {
  const { me, now, store, today } = call;
  if (!fee_amount) throw invalid({}, 'There is no fee for this application.');
  const contact = store.by(clients, 'relation_id', me.id).find((client) => client.accountId === accountId);
  return store.add(transactions, {
    ...plainInvoice,
    // Nothing else would name somebody whom the landlord doesn’t know yet.
    details: contact ? null : `Application of ${fullName(me)}`,
    accountId,
    application_id: id,
    applicant_id: me.id,
    section: TransactionAccountSection.PropertyIncome,
    category: TransactionCategory.Income,
    account_id: TransactionAccount.IncomeApplicationFee,
    amount: fee_amount,
    currency: store.find(properties, property_id)!.currency,
    date: today,
    client_ids: contact ? [contact.id] : [],
    property_id,
    unit_id,
    lease_id: null,
    created_at: now,
  }).id;
}

/** An invoice of the landlord: one for each application, however often it is asked for. */
export const applicationFee = soldProduct(PaymentProduct.ApplicationFee, (call, itemId) => {
  const application = call.row(applications, itemId);
  if (application.user_id !== call.me.id) throw notFound();
  const known = call.store.by(transactions, 'application_id', itemId)[0];
  return { transaction_id: known?.id ?? bill(call, application) };
});
