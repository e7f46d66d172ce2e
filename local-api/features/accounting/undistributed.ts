import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import type { Work } from '../../core/work';
import { moneyText } from '../feed/texts';
import { upcomingDate } from '../leases/posting';
import { properties } from '../properties/properties';
import { figuresOf } from './figures';
import { demandNothingHeld, isHolding } from './held';
import { distributionOf } from './recurring-invoices';
import { type RecurringRow, type TransactionRow, recurringTable } from './rows';
import { isInOtherBooks } from './transactions';

/** A home's, while it runs: whoever owns the home on its day gets all that it has brought so far. */
const netDistributionOf = (propertyId: number, work: Work): RecurringRow | undefined =>
  work.store.by(recurringTable, 'property_id', propertyId).find((each) => each.distribution === 'net' && upcomingDate(each, work));

/** Before an owner leaves: others would get what was earned for them. */
export function demandDistributed(propertyId: number, call: Call): void {
  const running = netDistributionOf(propertyId, call);
  const amount = running && distributionOf(running, call.store, true);
  if (!amount) return;
  const { currency, name } = call.store.find(properties, propertyId)!;
  const left = `${call.may('accounting', 'view') ? moneyText(amount, currency) : 'Earnings'} of ${name} are still to be distributed.`;
  const off = 'turn net distribution off: once it is on again, it pays whoever owns the home then';
  throw invalid({}, `${left} Invoice the present owners first, or ${off}.`);
}

/** Before something goes that takes its invoices along, while their home stays: other owners would get what it has cost. */
export function demandRemovable(invoices: readonly TransactionRow[], work: Work): void {
  const { store } = work;
  demandNothingHeld(invoices, work);
  const isPaid = (invoice: TransactionRow) => figuresOf(invoice, store).paid > 0;
  const counted = invoices.find(
    (invoice) =>
      !invoice.is_void &&
      !isHolding(invoice) &&
      (isPaid(invoice) || invoice.section === TransactionAccountSection.OwnerDistributions) &&
      !isInOtherBooks(invoice, store) &&
      invoice.property_id &&
      netDistributionOf(invoice.property_id, work),
  );
  if (!counted) return;
  const { name } = store.find(properties, counted.property_id)!;
  const way = isPaid(counted) ? 'Delete their payments' : 'Void them';
  throw invalid({}, `The owners of ${name} are paid by invoices that would go along. ${way} first, or keep them.`);
}
