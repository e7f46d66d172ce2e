import { EntityType } from '@app/core/model/entity-type';
import { UserClientRole } from '@app/core/user/user-role';
import { isRequiredMethodDetails } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionAccountSection as Section } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { LeaseStatus } from '@app/features/leases/api/lease';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, date, idOf, list, maybe, money, optional, record, type Sent, text, whole, yesNo } from '../../core/fields';
import { userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { filesSent } from '../files/row-files';
import { statusOf } from '../leases/lease-status';
import { leases, leasesOfContact } from '../leases/leases';
import { requests } from '../maintenance/requests';
import { belongsTo, ownerships } from '../properties/ownership';
import { properties, units } from '../properties/properties';
import { findAccount } from './accounts';
import { demandBankFor } from '../reconciliation/banks';
import { addPayment, bankSent, methodFields, withMethod } from './payments';
import { type TransactionRow, plainInvoice } from './rows';
import { section, transactionFiles, transactions } from './transactions';

export const GENERAL = [Section.GeneralIncome, Section.GeneralExpense];
export const OF_PROPERTY = [Section.PropertyIncome, Section.PropertyExpense];
/** Between the manager of a property and one of its owners. */
const OF_OWNER = [Section.OwnerContributions, Section.OwnerDistributions, Section.ManagementFees];
const EXPENSES = [Section.GeneralExpense, Section.PropertyExpense, Section.OwnerDistributions, Section.ManagementFees];

const ownParts = ['meta', 'rules', 'account', 'discounts', 'files'] as const;

export const told = (call: Call, row: TransactionRow) => call.record(transactions, row, [...ownParts, 'user', 'client']);

/** Invoices between the same two, whose figures are added up once for all of them. */
export function toldTogether(call: Call, rows: readonly TransactionRow[]) {
  const { user, client } = told(call, rows[0]!);
  return rows.map((row) => ({ ...call.record(transactions, row, ownParts), user, client }));
}

export const details = maybe(text(200, 0));
export const entryFields = {
  account_id: idOf('transaction_account'),
  date,
  amount: money,
  details,
  is_public: optional(yesNo),
  files: filesSent,
};
const currency = maybe(text(3, 3));
export const entriesSent = list(record({ ...entryFields, currency }));

/** What an invoice is about, and who stands on the other side: for a tenant a lease, unless it is for a maintenance request. */
export const subjectFields = (sections: readonly Section[]) => ({
  section: choice(sections),
  category: choice([TransactionCategory.Income, TransactionCategory.Expense]),
  client: record({ id: idOf('userClient') }),
  property_id: maybe(idOf('property')),
  unit_id: maybe(idOf('units')),
  item_id: maybe(idOf('leases')),
  item_category: maybe(choice([EntityType.PropertyUnitLease])),
  // That of the property counts, or of the account.
  currency,
});

const ofRequest = { item_id: whole(1, Infinity), item_category: choice([EntityType.Workorder]) };

type Subject = Omit<Sent<ReturnType<typeof subjectFields>>, 'item_category'>;
type Place = Pick<TransactionRow, 'property_id' | 'unit_id' | 'lease_id' | 'currency'>;

const demandCategory = ({ section: madeBy, category }: Pick<Subject, 'section' | 'category'>): void => {
  if (EXPENSES.includes(madeBy) !== (category === TransactionCategory.Expense)) {
    throw invalid({ category: 'Choose one of the offered values.' });
  }
};

/** Where the work was done, whoever pays for it. */
function placeOfRequest(call: Call, subject: Subject): Place & Pick<TransactionRow, 'request_id'> {
  demandCategory(subject);
  const { id, property_id, unit_id } = call.row(requests, subject.item_id!);
  const isThere = (subject.property_id ?? property_id) === property_id && (subject.unit_id ?? unit_id) === unit_id;
  if (!isThere || !OF_PROPERTY.includes(subject.section)) throw invalid({ property_id: 'This request is for another home.' });
  return { request_id: id, property_id, unit_id, lease_id: null, currency: call.store.find(properties, property_id)!.currency };
}

/** A home and a tenant's lease must fit each other, and owners pay and get paid for what is theirs. */
export function placeOf(call: Call, { section: madeBy, category, client, property_id, unit_id = null, item_id = null }: Subject): Place {
  const { me, store } = call;
  demandCategory({ section: madeBy, category });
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

const paymentFields = { ...methodFields, date, files: filesSent, bank_account_id: bankSent };

type Entry = Sent<typeof entryFields>;
type Common = Omit<TransactionRow, 'id' | 'created_at' | keyof typeof plainInvoice | keyof Entry> & Partial<TransactionRow>;

export function addInvoices(call: Call, entries: readonly Entry[], common: Common): TransactionRow[] {
  if (!entries.length) throw invalid({ transactions: 'Required field' });
  return entries.map(({ files, ...entry }, index) => {
    demandAccount(call, entry.account_id, common.section, `transactions.${index}.account_id`);
    const row = call.store.add(transactions, { ...plainInvoice, ...entry, ...common, created_at: call.now });
    transactionFiles.keep(call, row.id, { files });
    return row;
  });
}

/** Invoices, and what was paid on them at once: all of it, or nothing is written. */
function create(call: Call, sections: readonly Section[]) {
  const isOfRequest = call.sent((key) => key === 'item_category')['item_category'] === EntityType.Workorder;
  const {
    transactions: entries,
    payments = [],
    ...subject
  } = call.body({
    ...subjectFields(sections),
    ...(isOfRequest && ofRequest),
    transactions: entriesSent,
    payments: optional(list(record(paymentFields))),
  });
  const { accountId } = call.me;
  const place = isOfRequest ? placeOfRequest(call, subject) : placeOf(call, subject);
  if (subject.section === Section.Deposits) demandRunning(call, place);
  if (payments.length) call.demand(section, 'edit');
  const { section: madeBy, category, client } = subject;
  const made = addInvoices(call, entries, { ...place, accountId, section: madeBy, category, client_ids: [client.id] });
  payments.forEach((payment, index) => {
    const invoice = made[index];
    if (!invoice) throw invalid({ [`payments.${index}`]: 'There is no invoice for this payment.' });
    if (isRequiredMethodDetails(payment.method) && !payment.method_details) {
      throw invalid({ [`payments.${index}.method_details`]: 'Required field' });
    }
    demandBankFor(payment.bank_account_id, invoice.currency, call.store, `payments.${index}.bank_account_id`);
    addPayment(call, invoice, { ...withMethod(payment), amount: invoice.amount });
  });
  return toldTogether(call, made);
}

const path = '/landlord/transactions';

export const newInvoiceRoutes = routes((api) => {
  const ofProperty = [...OF_PROPERTY, Section.Deposits, Section.OwnerContributions, Section.OwnerDistributions];
  api.post(path, { section }, (call) => create(call, ofProperty));
  api.post(`${path}/general`, { section }, (call) => create(call, GENERAL));
  api.post(`${path}/management_fee`, { section }, (call) => create(call, [Section.ManagementFees]));
});
