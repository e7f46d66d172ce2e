/*
 * Ties an application to the invoice for its fee and keeps the two in step. The invoice is found
 * by its application_id, and billing, dropping, detaching and restoring all depend on that link. A
 * full payment moves a waiting application on. Dropping the fee removes an unpaid invoice, but
 * keeps one with payments and marks it as asking for nothing. The functions that react to payments
 * go through those changed in a piece of work, so they don't depend on how a payment was made.
 */
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { extend } from '../../core/feature';
import type { Rows } from '../../core/store';
import { type User, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { figuresOf, hasFailed, paymentsOf } from '../accounting/figures';
import { type TransactionRow, paymentTable, plainInvoice, transactionTable } from '../accounting/rows';
import { applicantFor } from '../contacts/connecting';
import { merchantFor } from '../payments/checkouts';
import { soldProduct } from '../payments/products.part';
import { properties } from '../properties/properties';
import { type ApplicationRow, applications, hasEnded, isLeftAlone } from './applications';
import { informationRequests } from './information-requests';

export const invoiceOf = ({ id }: Pick<ApplicationRow, 'id'>, store: Rows): TransactionRow | undefined =>
  store.by(transactionTable, 'application_id', id)[0];

export const withFee = extend(applications, {
  relations: { transaction: { of: 'transaction', found: (application, { store }) => invoiceOf(application, store) } },
});

/** Once it is submitted, and until somebody has paid or it has come to nothing. */
export function owesFee(application: ApplicationRow, { store }: Pick<Call, 'store'>): boolean {
  const { fee_amount, property_id, status, user_id } = application;
  // Without a fee, a property or a user there is nothing to bill or nobody to bill it to, so
  // nothing is owed.
  if (!fee_amount || !property_id || !user_id || ApplicationStatusHelper.isDraft(status) || hasEnded(application)) return false;
  const invoice = invoiceOf(application, store);
  // An application that hasn't been billed owes its fee too, since the invoice may be made only
  // when the applicant goes to pay. After that the balance decides: a fee of 50 with 20 paid
  // leaves 30 and is still owed.
  return !invoice || figuresOf(invoice, store).balance > 0;
}

/**
 * This isn't the opposite of owesFee: an application without a fee and without an invoice is
 * neither owing nor paid.
 */
export function isFeePaid(application: ApplicationRow, { store }: Pick<Call, 'store'>): boolean {
  const invoice = invoiceOf(application, store);
  return !!invoice && figuresOf(invoice, store).status === TransactionStatus.Paid;
}

/**
 * Adds an invoice without looking for an earlier one, so callers have to ask invoiceOf first. The
 * applicant is the caller by default; restoreFee names the application's own user, because
 * somebody else may be acting there.
 */
export function bill(call: Call, application: ApplicationRow, applicant: User = call.me): TransactionRow {
  const { id, accountId, fee_amount, property_id, unit_id } = application;
  const { now, store, today } = call;
  if (!fee_amount || !property_id) throw invalid({}, 'There is no fee for this application.');
  return store.add(transactionTable, {
    ...plainInvoice,
    accountId,
    application_id: id,
    section: TransactionAccountSection.PropertyIncome,
    category: TransactionCategory.Income,
    account_id: TransactionAccount.IncomeApplicationFee,
    amount: fee_amount,
    currency: store.find(properties, property_id)!.currency,
    date: today,
    client_ids: [applicantFor(call, applicant, accountId).id],
    property_id,
    unit_id,
    lease_id: null,
    created_at: now,
  });
}

/** An invoice of the landlord: one for each application, however often it is asked for. */
export const applicationFee = soldProduct(PaymentProduct.ApplicationFee, (call, itemId) => {
  const application = call.row(applications, itemId);
  if (application.user_id !== call.me.id) throw notFound();
  const known = invoiceOf(application, call.store);
  // Only a first invoice is refused below for an application that has ended. One that was made
  // earlier is still handed out.
  const isDraft = ApplicationStatusHelper.isDraft(application.status);
  // What was handed in before is still looked at.
  if (!known && (hasEnded(application) || (isDraft && isLeftAlone(application, call))))
    throw invalid({}, 'This application has ended. There is nothing to pay.');
  const invoice = known ?? bill(call, application);
  // Whoever pays by hand is told of it before.
  if (isDraft && merchantFor(application.accountId, invoice.currency, call.store)) {
    throw invalid({}, 'Please submit the application first.');
  }
  return { transaction_id: invoice.id };
});

/** Nobody owes anything for what has come to nothing. What was paid stays in the books, and in those of the applicant. */
export function dropFee(work: Work, application: ApplicationRow): void {
  const invoice = invoiceOf(application, work.store);
  if (!invoice) return;
  // An invoice that is only marked can be revived by restoreFee, while a removed one has to be
  // billed anew.
  if (paymentsOf(invoice, work.store).length) work.store.change(transactionTable, invoice.id, { asks_nothing: true });
  else work.removeWhole(transactionTable, invoice.id);
}

/** Another one can be asked for, or there is no application any more. */
export function forgetFee(work: Work, application: ApplicationRow): void {
  dropFee(work, application);
  // Looked up again because dropFee has just removed an invoice without payments. Whatever is
  // still found has some, and clearing its application_id hides it from invoiceOf, so the
  // application counts as not billed.
  const paid = invoiceOf(application, work.store);
  if (paid) work.store.change(transactionTable, paid.id, { application_id: undefined });
}

/** The application goes on, with what was paid for it. */
export function restoreFee(call: Call, application: ApplicationRow): void {
  const { store } = call;
  const invoice = invoiceOf(application, store);
  // A kept invoice only loses its mark. If there is none, a new one is made just for the status
  // FeeRequested; with other statuses nothing is billed here.
  if (invoice) store.change(transactionTable, invoice.id, { asks_nothing: undefined });
  else if (application.status === ApplicationStatus.FeeRequested) bill(call, application, store.find(userTable, application.user_id)!);
}

/** Nobody pays twice: invoices can go with the contact who has paid them. */
export function forgetPaidFees(work: Work): void {
  const { store } = work;
  for (const payment of work.changed(paymentTable)) {
    // A failed payment has settled nothing, so losing its invoice must not waive the fee.
    const isGone = !store.find(transactionTable, payment.transaction_id) && !hasFailed(payment);
    // The invoice is no longer in the store, so its application_id has to come from the row as it
    // was before. With fee_amount set to null, owesFee is false and bill refuses to make another
    // invoice.
    const application = isGone && store.find(applications, work.former(transactionTable, payment.transaction_id)?.application_id);
    if (application) store.change(applications, application.id, { fee_amount: null });
  }
}

/**
 * A payment moves on only applications with one of these statuses. With any other, the status
 * stays as it is, even if the invoice is paid in full.
 */
const waiting = [ApplicationStatus.Submitted, ApplicationStatus.Updated, ApplicationStatus.FeeRequested];

/** In whichever way the money has come. */
export function reviewOncePaid(work: Work): void {
  const { store } = work;
  for (const { transaction_id } of work.changed(paymentTable)) {
    const application = store.find(applications, store.find(transactionTable, transaction_id)?.application_id);
    // A changed payment alone proves nothing, as it may cover just a part. The invoice as a whole
    // must have the status Paid.
    if (application && waiting.includes(application.status) && isFeePaid(application, work)) {
      // One information request is enough to choose InfoRequested over Accepted; whether it has
      // been answered isn't looked at.
      const isAsked = !!store.by(informationRequests, 'application_id', application.id).length;
      store.change(applications, application.id, { status: isAsked ? ApplicationStatus.InfoRequested : ApplicationStatus.Accepted });
    }
  }
}
