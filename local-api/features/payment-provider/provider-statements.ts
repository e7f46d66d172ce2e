import { FcaPermission, FcaStatus } from '@app/features/payments/api/fca';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { beforeLanding, table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { HOME_ZONE, dayIn } from '../../core/time';
import type { Work } from '../../core/work';
import { newToken, providerMethods, refuse } from './provider';
import { type ProviderPayment, providerPayments } from './provider-payments';

/** Through which the owner of a bank account lets others read of it. */
export interface ProviderConnection extends Row {
  token: string;
  method: string;
  status: FcaStatus;
  permissions: readonly FcaPermission[];
}

export const providerConnections = table<ProviderConnection>('provider_connection');

export interface StatementLine extends Row {
  /** The bank's own. */
  token: string;
  /** The bank account, as the provider knows it. */
  method: string;
  date: string;
  description: string;
  /** In cents. What has left the account is negative. */
  amount: number;
  currency: string;
}

export const statementLines = table<StatementLine>('provider_statement_line');

export const connectionTo = (method: string, store: Rows): ProviderConnection | undefined =>
  store.by(providerConnections, 'method', method)[0];

export function isReadable(method: string, store: Rows): boolean {
  const connection = connectionTo(method, store);
  return connection?.status === FcaStatus.Active && connection.permissions.includes(FcaPermission.Transactions);
}

/** From a day on, for whoever may read it. */
export function readStatement({ store }: Work, method: string, from: string): readonly StatementLine[] {
  if (!isReadable(method, store)) throw refuse('This bank account is not connected.');
  return store.by(statementLines, 'method', method).filter(({ date }) => date >= from);
}

export function writeLine(work: Work, method: string, line: Pick<StatementLine, 'amount' | 'currency' | 'description'>): void {
  work.store.add(statementLines, { ...line, method, token: newToken('fctxn'), date: dayIn(HOME_ZONE, work.time) });
}

/** The owner has signed in at the bank. What was granted before stays so. */
export function connectBank({ store }: Work, method: string, granted: readonly FcaPermission[]): void {
  const known = connectionTo(method, store);
  const permissions = [...new Set([...(known?.permissions ?? []), ...granted])];
  if (known) store.change(providerConnections, known.id, { status: FcaStatus.Active, permissions });
  else store.add(providerConnections, { token: newToken('fca'), method, status: FcaStatus.Active, permissions });
}

const takenBy = ({ taken, given_back }: Pick<ProviderPayment, 'taken' | 'given_back'>): number => taken - given_back;

/** Whatever is paid from a bank account stands on its statement, and so does what comes back. */
export const paidFromBanks = beforeLanding((work) => {
  for (const payment of work.changed(providerPayments)) {
    const { id, method, currency } = payment;
    const before = work.former(providerPayments, id);
    const amount = (before ? takenBy(before) : 0) - takenBy(payment);
    const isBank = () => work.store.by(providerMethods, 'token', method)[0]?.type === PaymentSourceType.BankAccount;
    if (amount && isBank())
      writeLine(work, method, { amount, currency, description: amount < 0 ? 'Online payment' : 'Online payment, returned' });
  }
});
