/*
 * Works out the plan of a loan in whole cents, month by month, and sums it up from the finished
 * list.
 */
import type { Amortization, AmortizationParameters, AmortizationRow } from '@app/features/reports/api/amortization';
import { fromCents, sum, toCents } from '@app/core/model/money';
import { DateTime } from 'luxon';

/** A loan that is paid back in equal monthly payments, the first one a month after its start. The last one takes what is left. */
export function amortize({ rate, start_date, term, total_amount }: AmortizationParameters): Amortization {
  const start = DateTime.fromISO(start_date);
  const count = Math.round(term * 12);
  const monthly = rate / 1200;
  // The rate is a yearly percentage. 1,200.00 at 12 for one year gives a monthly 0.01 and a
  // payment of 10662 cents.
  const payment = Math.round((toCents(total_amount) * monthly) / (1 - (1 + monthly) ** -count));
  const list: AmortizationRow[] = [];
  for (let left = toCents(total_amount); left > 0;) {
    // Counting from the start keeps the day: after January 31 comes the end of February, then
    // March 31 again.
    const date = start.plus({ months: list.length + 1 });
    const interest = Math.round((left * rate) / 1200);
    // In that example the first interest is 1200 cents, which leaves 9462 for the principal. The
    // last payment clears what rounding has left over.
    const principal = list.length === count - 1 ? left : Math.min(left, payment - interest);
    list.push({
      paymentYear: date.year,
      paymentDate: date.toISODate()!,
      beginningBalance: fromCents(left),
      scheduledPayment: fromCents(principal + interest),
      principal: fromCents(principal),
      interest: fromCents(interest),
      endingBalance: fromCents(left - principal),
    });
    left -= principal;
  }
  return {
    summary: {
      scheduled_monthly_payment: list[0]!.scheduledPayment,
      number_of_payments: list.length,
      final_payment_date: list.at(-1)!.paymentDate,
      total_principal_paid: sum(list.map(({ principal }) => principal)),
      total_interest_paid: sum(list.map(({ interest }) => interest)),
    },
    list,
  };
}
