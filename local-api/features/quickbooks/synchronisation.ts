/*
 * Keeps note of which invoices were sent to QuickBooks Online, in a run over all that are wanted
 * or one by one as they change. `begin` puts a run on the connection and queues `syncJob`, which
 * takes one step, stores it and queues itself again until the last. `booksFollow` gathers changed
 * invoices for `changesJob`. Both jobs choose with `isWanted`, write with `note` and inform users
 * with `tell`. They read the connection afresh each time, so whatever is changed there between
 * turns takes effect.
 */
import { SocketEvent } from '@app/core/realtime/socket-event';
import {
  QuickbookEvent,
  type QuickbookSettings,
  type QuickbookType,
  SYNCHRONIZED,
  hasSyncProblem,
} from '@app/features/accounting/quickbooks/api/quickbook';
import { TransactionAccountType } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { type Job, type Part, beforeLanding, goesWith, job } from '../../core/feature';
import { userChannel } from '../../core/realtime';
import type { Rows } from '../../core/store';
import { mayDo, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { accounts } from '../accounting/accounts';
import { type TransactionRow, discountTable, paymentTable, sentInvoices, transactionTable } from '../accounting/rows';
import { type Connection, STEPS, connections } from './connections';

export const sentWithInvoice = goesWith(transactionTable, sentInvoices, 'transaction_id');

/**
 * Delays are counted in minutes, so this is one second.
 */
const SECOND = 1 / 60;
/** Contacts and categories come before the invoices. */
const FIRST_INVOICES = 3;

/**
 * As a full Record, it stops compiling when an account type is added without its kind.
 */
const kinds: Record<TransactionAccountType, QuickbookType> = {
  [TransactionAccountType.Liability]: TransactionCategory.Liability,
  [TransactionAccountType.Income]: TransactionCategory.Income,
  [TransactionAccountType.Expense]: TransactionCategory.Expense,
};

/**
 * Both ends count: from January 1 to January 31, invoices of either day are sent. Without an end
 * date there is no upper limit. No settings, another currency or an account that can't be found
 * rule an invoice out.
 */
function isWanted({ account_id, currency, date }: TransactionRow, { company, settings }: Connection, store: Rows): boolean {
  if (!settings || currency !== company.Currency) return false;
  const { start_sync_from, end_sync_from, transaction_types }: QuickbookSettings = settings;
  const type = store.find(accounts, account_id)?.type;
  const isInTime = date >= start_sync_from && (!end_sync_from || date <= end_sync_from);
  return isInTime && !!type && transaction_types.includes(kinds[type]);
}

/** Nobody sees a second set of books: what is kept is that it was sent. */
function note({ now, store }: Work, invoices: readonly TransactionRow[]): void {
  for (const { id } of invoices) {
    // Keeps one row per invoice: sending it again renews the time.
    const [sent] = store.by(sentInvoices, 'transaction_id', id);
    if (sent) store.change(sentInvoices, sent.id, { updated_at: now });
    else store.add(sentInvoices, { transaction_id: id, updated_at: now });
  }
}

function tell(
  work: Work,
  { accountId }: Connection,
  section: string,
  event: SocketEvent | QuickbookEvent | TransactionEvent,
  data?: object,
): void {
  // Goes to each user of the account who may view the section, on that user's own channel.
  for (const user of work.store.by(userTable, 'accountId', accountId)) {
    if (mayDo(user, section, 'view')) work.emit(userChannel(user.id), event, data);
  }
}

/**
 * The runId ties a waiting turn to its run, so that it can tell when that run was stopped or
 * replaced.
 */
interface Turn {
  connectionId: number;
  runId: number;
}

/** One part after the other, so that people see how far it is, and can stop it. */
export const syncJob: Job<Turn> & Part = job<Turn>('quickbooks-sync', ({ connectionId, runId }, work): void => {
  const { now, store } = work;
  const connection = store.find(connections, connectionId);
  const { run } = connection ?? {};
  // True when the connection was removed, the run was stopped or another one has begun. The turn
  // then ends without queueing a next one.
  if (!connection || run?.id !== runId) return;
  // Asked at every turn, as the subscription can end while a run is under way. last_sync_at stays
  // as it was.
  if (hasSyncProblem(connection.company)) {
    // Open pages learn that it has ended, and see that nothing was synchronised.
    store.change(connections, connection.id, { run: null });
    return tell(work, connection, 'accounting_settings', SocketEvent.BroadcastNotificationCreated, { type: SYNCHRONIZED });
  }
  const step = run.step + 1;
  // A run in real-time mode goes through the same steps and progress but notes no invoices.
  if (step >= FIRST_INVOICES && !run.isRealTime) {
    const wanted = store.by(transactionTable, 'accountId', connection.accountId).filter((invoice) => isWanted(invoice, connection, store));
    // Rounded up, so that the last part reaches the end. Ten invoices over four steps give parts
    // of three: 0 to 3, 3 to 6, 6 to 9, and one invoice in the last.
    const part = Math.ceil(wanted.length / (STEPS + 1 - FIRST_INVOICES));
    note(work, wanted.slice((step - FIRST_INVOICES) * part, (step + 1 - FIRST_INVOICES) * part));
  }
  const isDone = step === STEPS;
  // The last step clears the run and sets the time in one change, so nobody finds a finished run
  // without its time.
  store.change(connections, connection.id, isDone ? { run: null, last_sync_at: now } : { run: { ...run, step } });
  if (!isDone) {
    const percent = Math.round((step / STEPS) * 100);
    tell(work, connection, 'accounting_settings', QuickbookEvent.Progress, { quickbook_progress_bar_percent: percent });
    return work.later(syncJob, SECOND, { connectionId, runId });
  }
  tell(work, connection, 'accounting_settings', SocketEvent.BroadcastNotificationCreated, { type: SYNCHRONIZED });
  // Open lists of invoices have to show what has just been sent.
  tell(work, connection, 'accounting', TransactionEvent.Changed);
});

/**
 * Replaces a run that is under way: its next turn finds another id and ends.
 */
export function begin(work: Work, { id }: Connection, isRealTime: boolean): void {
  const runId = work.time;
  work.store.change(connections, id, { run: { id: runId, step: 0, isRealTime } });
  work.later(syncJob, SECOND, { connectionId: id, runId });
}

export const changesJob = job<{ connectionId: number; ids: readonly number[] }>('quickbooks-changes', ({ connectionId, ids }, work) => {
  const { store } = work;
  const connection = store.find(connections, connectionId);
  // Asked again, since real time or the subscription may have ended after the job was queued.
  if (!connection?.real_time_enabled || hasSyncProblem(connection.company)) return;
  note(
    work,
    ids.flatMap((id) => store.find(transactionTable, id) ?? []).filter((invoice) => isWanted(invoice, connection, store)),
  );
  tell(work, connection, 'accounting', TransactionEvent.Changed);
});

/** With real-time synchronisation, whoever changes an invoice or what was paid of it has it sent. */
export const booksFollow = beforeLanding((work) => {
  const { store } = work;
  const open = store.all(connections).filter(({ real_time_enabled }) => real_time_enabled);
  if (!open.length) return;
  // An invoice that changed together with its payment or discount is named once.
  const ids = new Set([
    ...work.changed(transactionTable).map(({ id }) => id),
    ...[...work.changed(paymentTable), ...work.changed(discountTable)].map(({ transaction_id }) => transaction_id),
  ]);
  for (const { id: connectionId, accountId } of open) {
    // Leaves each connection the invoices of its own account; one that no longer exists matches
    // none.
    const own = [...ids].filter((id) => store.find(transactionTable, id)?.accountId === accountId);
    if (own.length) work.later(changesJob, SECOND, { connectionId, ids: own });
  }
});
