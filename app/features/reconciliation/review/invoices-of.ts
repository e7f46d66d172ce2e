import type { Payment } from '@app/features/accounting/transaction/api/payment';

/** The invoices in their order, each with the payments that were made on it. */
export function invoicesOf(payments: readonly Pick<Payment, 'id' | 'transaction_id'>[]): { id: number; payments: string }[] {
  return [...new Set(payments.map(({ transaction_id }) => transaction_id))].map((id) => ({
    id,
    payments: payments
      .filter(({ transaction_id }) => transaction_id === id)
      .map((payment) => payment.id)
      .join(', '),
  }));
}
