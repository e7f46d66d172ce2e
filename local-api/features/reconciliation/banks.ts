import { toCents } from '@app/core/model/money';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { FcaStatus } from '@app/features/payments/api/fca';
import type { ReconciliationBankAccountRecord } from '@app/features/reconciliation/api/reconciliation-bank-account';
import { movementOf } from '@app/features/reconciliation/api/payment-movement';
import { invalid } from '../../core/errors';
import { beforeLanding, resource } from '../../core/feature';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { hasFailed } from '../accounting/figures';
import { type PaymentRow, transactionTable } from '../accounting/rows';
import { type AccountBankRow, sourceOfBank } from '../merchant-accounts/bank-rows';
import { connectionTo, isReadable } from '../payment-provider/provider-statements';
import { type BankSourceRow, customerSources } from '../payments/customer-sources';
import { type BankRow, bankTable } from './rows';

export const banks = resource<BankRow, ReconciliationBankAccountRecord>({
  type: 'bank_account',
  section: 'accounting',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { gateway_account_id: true, customer_source_id: true },
  attributes: { is_open: (bank, { store }) => isOpen(bank, store) },
});

/** Made when a report or a payment first needs it. */
export function bankRowOf({ store }: Work, bank: AccountBankRow): BankRow {
  const [known] = store.by(bankTable, 'source_id', bank.source_id);
  if (known) return known;
  const { accountId, source_id, gateway_account_id, customer_source_id, currency } = bank;
  const { last4, details } = sourceOfBank(bank, store);
  const names = { last4, name: details.account_name, bank_name: details.bank_name };
  return store.add(bankTable, { ...names, accountId, source_id, gateway_account_id, customer_source_id, currency });
}

/** It may be called by another name later. */
export const renamedBanks = beforeLanding(({ store }) => {
  for (const [id, source] of store.changes.get(customerSources.type) ?? []) {
    if (!source) continue;
    const { account_name: name } = (source as BankSourceRow).details;
    for (const bank of store.by(bankTable, 'customer_source_id', id)) if (bank.name !== name) store.change(bankTable, bank.id, { name });
  }
});

/** Nothing once the bank account was deleted. */
export const sourceOf = ({ customer_source_id }: BankRow, store: Rows): BankSourceRow | undefined =>
  store.find(customerSources, customer_source_id) as BankSourceRow | undefined;

/** Why nothing of a bank's report can be changed. It can be read, and removed. */
function closedReason(bank: BankRow, store: Rows): string | undefined {
  const name = `${bank.name} •••• ${bank.last4}`;
  const source = sourceOf(bank, store);
  if (!source) return `${name} was deleted. Its report can be read, but not changed.`;
  if (isReadable(source.method, store)) return undefined;
  return connectionTo(source.method, store)?.status === FcaStatus.Disconnected
    ? `The connection to ${name} has ended. Nothing can be changed until it is connected again.`
    : `${name} gives no access to its statement yet. Please connect it first.`;
}

export const isOpen = (bank: BankRow, store: Rows): boolean => !closedReason(bank, store);

export function demandConnected(bank: BankRow, store: Rows, field?: string): void {
  const reason = closedReason(bank, store);
  if (reason) throw invalid(field ? { [field]: reason } : {}, reason);
}

const categoryOf = ({ transaction_id }: PaymentRow, store: Rows): TransactionCategory =>
  store.find(transactionTable, transaction_id)!.category;

/** No bank sees what has failed, nor held money that settles an invoice: that has come in before. */
export const isMoved = (payment: PaymentRow, store: Rows): boolean =>
  !hasFailed(payment) && (!payment.debited_from || categoryOf(payment, store) === TransactionCategory.Refund);

/** In cents, as the bank counts it. */
export const centsOf = (payment: PaymentRow, store: Rows): number => toCents(movementOf(payment, categoryOf(payment, store)));

/** For a payment that is recorded by hand. */
export function demandBankFor(bankId: number | null | undefined, currency: string, store: Rows, field: string): void {
  const bank = store.find(bankTable, bankId);
  if (!bank) return;
  if (bank.currency !== currency) throw invalid({ [field]: `This bank account is kept in ${bank.currency}.` });
  demandConnected(bank, store, field);
}

const isForeign = (payment: PaymentRow, bank: BankRow, store: Rows): boolean =>
  payment.accountId !== bank.accountId || store.find(transactionTable, payment.transaction_id)!.currency !== bank.currency;

/** What a deleted bank has left unreconciled is free for another one, or for the same once it is there again. */
export function isLinked({ bank_account_id, is_reconciled }: PaymentRow, store: Rows): boolean {
  const bank = store.find(bankTable, bank_account_id);
  return !!bank && (is_reconciled || !!sourceOf(bank, store));
}

/** Why a payment can't be linked to a bank. */
export function linkRefusal(payment: PaymentRow, bank: BankRow, store: Rows): string | undefined {
  if (isLinked(payment, store) && payment.bank_account_id !== bank.id) return 'One of these payments is linked to another bank account.';
  if (isForeign(payment, bank, store)) return `One of these payments was not made in ${bank.currency}.`;
  return isMoved(payment, store) ? undefined : 'No money has come or gone by one of these payments.';
}
