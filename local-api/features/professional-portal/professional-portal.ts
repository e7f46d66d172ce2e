/*
 * Answers a service pro's request for dashboard figures. They are computed from the stored
 * transactions, bids, reviews and tasks on each call, and nothing is written. The route admits
 * professionals only.
 */
import { sum } from '@app/core/model/money';
import { UserRole } from '@app/core/user/user-role';
import type { ProfessionalDashboardStats } from '@app/features/professional-home/api/professional-dashboard-stats';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { figuresOf } from '../accounting/figures';
import { sidesOf } from '../accounting/online-rules';
import { currencyOf } from '../accounting/statistics';
import { transactions } from '../accounting/transactions';
import { bids, ownRequestFor } from '../maintenance/jobs';
import { publishedReviewsOf } from '../maintenance/public-reviews';
import { openToday } from '../tasks/tasks';

/** In one currency: the pro's own, or that of the newest invoice where there is none in it. */
function outstanding(call: Call): Pick<ProfessionalDashboardStats, 'currency' | 'outstanding'> {
  const { me, store } = call;
  // Keeps invoices that aren't void, are payable to this account and still have a positive
  // balance; settled ones drop out here and so can't decide the currency either.
  const open = call
    .rows(transactions)
    .filter((row) => !row.is_void && sidesOf(row, store).receiver === me.accountId)
    .map((row) => ({ currency: row.currency, balance: figuresOf(row, store).balance }))
    .filter(({ balance }) => balance > 0);
  const own = currencyOf(call);
  // If the pro's own currency is USD but the open rows are in EUR and then CAD, this picks CAD,
  // the last row. Without open rows it stays USD.
  const currency = open.some((row) => row.currency === own) ? own : (open.at(-1)?.currency ?? own);
  // Amounts in other currencies are left out, not converted.
  return { currency, outstanding: sum(open.flatMap((row) => (row.currency === currency ? row.balance : []))) };
}

function statistics(call: Call): ProfessionalDashboardStats {
  // An empty list leads to null below, since dividing by its length would give NaN.
  const rates = publishedReviewsOf(call, call.me.id).map(({ rate }) => rate);
  return {
    ...outstanding(call),
    reminders: openToday(call).length,
    requests: call.rows(bids).filter((bid) => !ownRequestFor(bid, call)).length,
    average_reviews_rate: rates.length ? sum(rates) / rates.length : null,
  };
}

export const professionalPortal = routes((api) => {
  api.get('/professional/statistics', { roles: [UserRole.Professional] }, statistics);
});
