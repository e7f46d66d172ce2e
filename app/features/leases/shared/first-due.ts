import { sum } from '@app/core/model/money';
import type { LandlordLease } from '../api/lease-write';

/** What the tenants pay on the first day on which something is due. */
export function getFirstDue({ lease_transactions: { rent, deposits, additional } }: Pick<LandlordLease, 'lease_transactions'>) {
  const charges = [...(rent && !rent.meta.is_zero ? [rent] : []), ...deposits, ...additional];
  const [date] = charges.flatMap(({ invoice_date }) => invoice_date ?? []).sort();
  return date && { date, amount: sum(charges.filter(({ invoice_date }) => invoice_date === date).map(({ amount }) => amount)) };
}
