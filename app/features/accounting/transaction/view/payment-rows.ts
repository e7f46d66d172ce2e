import type { Payment } from '../api/payment';
import type { TransactionDiscount } from '../api/transaction';

export type PaymentRow = { _type: 'payment'; item: Payment } | { _type: 'discount'; item: TransactionDiscount };

/** Payments of one page. */
export const PAGE = 5;

/**
 * Payments and discounts together, the newest first. Discounts come with the invoice: they stand among the payments of the first page,
 * so that nothing moves when further pages are added below.
 */
export function toPaymentRows(payments: readonly Payment[], discounts: readonly TransactionDiscount[]): PaymentRow[] {
  const rows = payments.map((item): PaymentRow => ({ _type: 'payment', item }));
  const first = [...rows.slice(0, PAGE), ...discounts.map((item): PaymentRow => ({ _type: 'discount', item }))];
  // Both have plain days, such as "2026-01-02".
  first.sort(({ item: one }, { item: other }) => other.date.localeCompare(one.date) || Number(other.id) - Number(one.id));
  return [...first, ...rows.slice(PAGE)];
}
