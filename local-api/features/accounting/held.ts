import { sum } from '@app/core/model/money';
import { LeaseStatus } from '@app/features/leases/api/lease';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { invalid } from '../../core/errors';
import type { Rows, Store } from '../../core/store';
import type { Clock } from '../../core/user';
import { isDisputed } from '../disputes/disputes';
import { moneyText } from '../feed/texts';
import { statusOf } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { type PayoutRow, isUnderWay, isWithoutBank, payableOf, payouts } from '../merchant-accounts/payout-rows';
import { accounts } from './accounts';
import { isPending, leftOf, paymentsOf } from './figures';
import { type PaymentRow, type TransactionRow, paymentTable, transactionTable } from './rows';

/** One payment on a deposit or a credit, some of which the account still holds for whoever has paid it. */
export interface Held {
  readonly payment: PaymentRow;
  /** The deposit or the credit. Its account and its currency are those in which the money is held. */
  readonly invoice: TransactionRow;
  /** The contact to whom the money belongs. */
  readonly client_id: number;
  readonly balance: number;
}

type Kind = Pick<TransactionRow, 'section' | 'category'>;

export const isDeposit = ({ section }: Kind): boolean => section === TransactionAccountSection.Deposits;
export const isHolding = (invoice: Kind): boolean => isDeposit(invoice) || invoice.category === TransactionCategory.Credits;

/** Forms propose "Deposits" itself. Those below it, such as pet deposits, are another matter. */
export const isForSecurity = (accountId: number, store: Rows): boolean =>
  accountId === TransactionAccount.LiabilityDeposit ||
  [accountId, store.find(accounts, accountId)?.parent_id].includes(TransactionAccount.LiabilitySecurityDeposit);

/** Money of several tenants belongs to the one who has paid it, and to the others once that contact is gone. */
export const ownerOf = ({ client_id }: PaymentRow, { client_ids }: TransactionRow): number => client_id ?? client_ids[0]!;

/**
 * All that is held of these invoices: what was paid, less what was refunded, applied, returned or is disputed. The oldest money comes
 * first, and is spent first. Whatever shows, spends or returns held money asks here. Of one lease, for instance:
 *
 *     heldIn(store.by(transactionTable, 'lease_id', lease.id), store)
 */
export function heldIn(invoices: readonly TransactionRow[], store: Rows): readonly Held[] {
  return invoices
    .filter(isHolding)
    .flatMap((invoice) =>
      paymentsOf(invoice, store)
        .filter((payment) => !isDisputed(payment, store))
        .map((payment) => ({ payment, invoice, client_id: ownerOf(payment, invoice), balance: leftOf(payment, store) })),
    )
    .filter(({ balance }) => balance > 0)
    .sort(({ payment: one }, { payment: other }) => one.date.localeCompare(other.date) || one.id - other.id);
}

/** Nothing for invoices that hold no money. */
export const heldOn = (invoice: TransactionRow, { store }: Clock): number | null =>
  isHolding(invoice) ? sum(heldIn([invoice], store).map(({ balance }) => balance)) : null;

/**
 * The deposit of a lease that has ended stays as it is: whoever ended the lease was told so. What has come online only then can still go
 * back.
 */
export function isLocked(invoice: TransactionRow, clock: Clock): boolean {
  const lease = isDeposit(invoice) ? clock.store.find(leases, invoice.lease_id) : undefined;
  if (!lease || statusOf(lease, clock) !== LeaseStatus.Ended) return false;
  return !paymentsOf(invoice, clock.store).some(({ online }) => (online?.arrived_on ?? '') >= lease.move_out_date!);
}

const ON_ITS_WAY = 'Money is on its way. This can be deleted once it has arrived.';

/** Why money for an invoice has not arrived yet. Without a bank that takes it, it would wait for good. */
function waitsOf(invoice: TransactionRow, store: Rows): string[] {
  const payments = paymentsOf(invoice, store);
  // That is up to them, and their invoice stays.
  const isOfOthers = (payout: PayoutRow) => isWithoutBank(payout) && payout.accountId !== invoice.accountId;
  const waits = payments
    .flatMap(({ id }) => store.by(payouts, 'payment_id', id))
    .filter((payout) => isUnderWay(payout, store) && !isOfOthers(payout))
    .map((payout) =>
      isWithoutBank(payout)
        ? `${moneyText(payableOf(payout, store), payout.currency)} for invoice #${invoice.id} waits for a bank account that takes it. Choose one in the payment settings. This can be deleted once the money has arrived.`
        : ON_ITS_WAY,
    );
  return payments.some(isPending) ? [...waits, ON_ITS_WAY] : waits;
}

/**
 * Invoices are deleted with the contact, the home or the lease that they belong to. Money that could still be returned or used keeps them
 * all: it would be gone from the books, and nobody would know whose it is. So does money on its way, which would never arrive.
 * What a service pro has billed stays anyway.
 */
export function demandNothingHeld(invoices: readonly TransactionRow[], clock: Clock): void {
  const { store } = clock;
  const coming = invoices.flatMap((invoice) => (invoice.billed_by ? [] : waitsOf(invoice, store)));
  // What somebody can do something about comes first.
  const reason = coming.find((each) => each !== ON_ITS_WAY) ?? coming[0];
  if (reason) throw invalid({}, reason);
  if (heldIn(invoices, store).some(({ invoice }) => !isLocked(invoice, clock))) {
    throw invalid({}, 'Deposits or credits are still held here. Return, refund or apply them first.');
  }
}

/**
 * Before invoices are deleted with something else: what they have had of money that stays in the books is spent. It is held once more only
 * where somebody deletes the payment itself.
 */
export function keepSpent(invoices: readonly TransactionRow[], store: Store): void {
  const removed = new Set(invoices.map(({ id }) => id));
  for (const { amount, debited_from } of invoices.flatMap((invoice) => paymentsOf(invoice, store))) {
    const origin = store.find(paymentTable, debited_from);
    if (origin && !removed.has(origin.transaction_id)) store.change(paymentTable, origin.id, { spent: sum([origin.spent, amount]) });
  }
}

/** By all payments there are, then by contact. */
const known = new WeakMap<readonly PaymentRow[], { invoices: readonly TransactionRow[]; held: Map<number, readonly Held[]> }>();

/** Each invoice of a list asks for it: as long as no invoice and no payment changes, nobody looks again. */
function heldFor(clientId: number, store: Rows): readonly Held[] {
  const [payments, invoices] = [store.all(paymentTable), store.all(transactionTable)];
  let kept = known.get(payments);
  if (kept?.invoices !== invoices) known.set(payments, (kept = { invoices, held: new Map() }));
  const held = kept.held.get(clientId) ?? heldIn(store.by(transactionTable, 'client_ids', clientId), store);
  kept.held.set(clientId, held);
  return held.filter(({ client_id }) => client_id === clientId);
}

/** What can be returned to a contact, or pay for their invoices. */
export const offeredOf = (clientId: number, clock: Clock): readonly Held[] =>
  heldFor(clientId, clock.store).filter(({ invoice }) => !isLocked(invoice, clock));

/** A deposit that pays for a deposit would count as paid without any new money. */
export const isSpendableOn = (invoice: TransactionRow, held: Held): boolean =>
  invoice.category === TransactionCategory.Income &&
  held.invoice.currency === invoice.currency &&
  !(isDeposit(invoice) && isDeposit(held.invoice));
