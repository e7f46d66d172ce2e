import { EntityType } from '@app/core/model/entity-type';
import { UserClientRole } from '@app/core/user/user-role';
import { isRequiredMethodDetails } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionAccountSection as Section } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { LeaseStatus } from '@app/features/leases/api/lease';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { type Sent, choice, date, idOf, list, money, nullable, optional, record, text, yesNo } from '../../core/fields';
import { userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { filesSent } from '../files/row-files';
import { statusOf } from '../leases/lease-status';
import { leases, leasesOfContact } from '../leases/leases';
import { belongsTo, ownerships } from '../properties/ownership';
import { properties, units } from '../properties/properties';
import { findAccount } from './accounts';
import { addPayment, methodFields, withMethod } from './payments';
import { type TransactionRow, plainInvoice } from './rows';
import { section, transactionFiles, transactions } from './transactions';

export const GENERAL = [Section.GeneralIncome, Section.GeneralExpense];
export const OF_PROPERTY = [Section.PropertyIncome, Section.PropertyExpense];
/** Between the manager of a property and one of its owners. */
const OF_OWNER = [Section.OwnerContributions, Section.OwnerDistributions, Section.ManagementFees];
const EXPENSES = [Section.GeneralExpense, Section.PropertyExpense, Section.OwnerDistributions, Section.ManagementFees];

export const told = (call: Call, row: TransactionRow) =>
  call.record(transactions, row, ['meta', 'rules', 'account', 'user', 'client', 'discounts', 'files']);

export const details = optional(nullable(text(200, 0)));
export const entryFields = {
  account_id: idOf('transaction_account'),
  date,
  amount: money,
  details,
  is_public: optional(yesNo),
  files: filesSent,
};
const currency = optional(nullable(text(3, 3)));

/** What an invoice is about, and who stands on the other side. */
export const subjectFields = (sections: readonly Section[]) => ({
  section: choice(sections),
  category: choice([TransactionCategory.Income, TransactionCategory.Expense]),
  client: record({ id: idOf('userClient') }),
  property_id: optional(nullable(idOf('property'))),
  unit_id: optional(nullable(idOf('units'))),
  item_id: optional(nullable(idOf('leases'))),
  item_category: optional(nullable(choice([EntityType.PropertyUnitLease]))),
  // That of the property counts, or of the account.
  currency,
});

type Subject = Sent<ReturnType<typeof subjectFields>>;
type Place = Pick<TransactionRow, 'property_id' | 'unit_id' | 'lease_id' | 'currency'>;

/** A home and a tenant's lease must fit each other, and owners pay and get paid for what is theirs. */
export function placeOf(call: Call, { section: madeBy, category, client, property_id, unit_id = null, item_id = null }: Subject): Place {
  const { me, store } = call;
  if (EXPENSES.includes(madeBy) !== (category === TransactionCategory.Expense)) {
    throw invalid({ category: 'Choose one of the offered values.' });
  }
  if (GENERAL.includes(madeBy)) {
    return { property_id: null, unit_id: null, lease_id: null, currency: store.find(userTable, me.accountId)!.currency };
  }
  const property = store.find(properties, property_id);
  if (!property) throw invalid({ property_id: 'Required field' });
  if (unit_id && store.find(units, unit_id)?.property_id !== property.id)
    throw invalid({ unit_id: 'This unit belongs to another property.' });
  if (OF_OWNER.includes(madeBy) && !belongsTo(store.by(ownerships, 'property_id', property.id)[0], client.id)) {
    throw invalid({ property_id: 'This property belongs to somebody else.' });
  }
  const lease = leasesOfContact(client.id, store).find(({ id }) => id === item_id);
  if (item_id && !lease) throw invalid({ item_id: 'This lease belongs to another tenant.' });
  if (!lease && store.find(clients, client.id)?.role === UserClientRole.Tenant) throw invalid({ item_id: 'Required field' });
  if (lease && (lease.property_id !== property.id || (unit_id && lease.unit_id !== unit_id))) {
    throw invalid({ item_id: 'This lease is for another home.' });
  }
  return { property_id: property.id, unit_id: unit_id ?? lease?.unit_id ?? null, lease_id: lease?.id ?? null, currency: property.currency };
}

/** A deposit belongs to a lease, and ends with it. */
function demandRunning(call: Call, { lease_id }: Place): void {
  const lease = call.store.find(leases, lease_id);
  if (!lease) throw invalid({ item_id: 'Required field' });
  if (statusOf(lease, call) === LeaseStatus.Ended) throw invalid({ item_id: 'This lease has ended.' });
}

export function demandAccount(call: Call, id: number, madeBy: Section, field: string): void {
  if (!findAccount(call, id, madeBy)) throw invalid({ [field]: 'Choose one of the offered values.' });
}

const paymentFields = { ...methodFields, date, files: filesSent };

/** Invoices, and what was paid on them at once: all of it, or nothing is written. */
function create(call: Call, sections: readonly Section[]) {
  const {
    transactions: entries,
    payments = [],
    ...subject
  } = call.body({
    ...subjectFields(sections),
    transactions: list(record({ ...entryFields, currency })),
    payments: optional(list(record(paymentFields))),
  });
  const { accountId } = call.me;
  const place = placeOf(call, subject);
  if (subject.section === Section.Deposits) demandRunning(call, place);
  if (!entries.length) throw invalid({ transactions: 'Required field' });
  if (payments.length) call.demand(section, 'edit');
  const made = entries.map(({ files, currency: _currency, ...entry }, index) => {
    demandAccount(call, entry.account_id, subject.section, `transactions.${index}.account_id`);
    const row = call.store.add(transactions, {
      ...plainInvoice,
      ...entry,
      ...place,
      accountId,
      section: subject.section,
      category: subject.category,
      client_ids: [subject.client.id],
      created_at: call.now,
    });
    transactionFiles.keep(call, row.id, { files });
    return row;
  });
  payments.forEach((payment, index) => {
    const invoice = made[index];
    if (!invoice) throw invalid({ [`payments.${index}`]: 'There is no invoice for this payment.' });
    if (isRequiredMethodDetails(payment.method) && !payment.method_details) {
      throw invalid({ [`payments.${index}.method_details`]: 'Required field' });
    }
    addPayment(call, invoice, { ...withMethod(payment), amount: invoice.amount });
  });
  return made.map((row) => told(call, row));
}

const path = '/landlord/transactions';

export const newInvoiceRoutes = routes((api) => {
  const ofProperty = [...OF_PROPERTY, Section.Deposits, Section.OwnerContributions, Section.OwnerDistributions];
  api.post(path, { section }, (call) => create(call, ofProperty));
  api.post(`${path}/general`, { section }, (call) => create(call, GENERAL));
  api.post(`${path}/management_fee`, { section }, (call) => create(call, [Section.ManagementFees]));
});
