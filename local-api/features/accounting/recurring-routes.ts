/*
 * Takes the requests that make, advance, end and delete recurrences. Making one checks the form
 * against lease, account and dates, stores the row and its files, and then posts what is due. The
 * other three load the recurrence first and ask its rule before they touch anything, so a refusal
 * leaves the store as it was.
 */
import { MOST_AT_ONCE, datesUntil, dueDayOf } from '@app/features/accounting/recurring/api/recurrence-dates';
import type { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, date, idOf, maybe, money, numbersOf, optional, text, yesNo } from '../../core/fields';
import { filesSent } from '../files/row-files';
import { isCurrent } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { postNext, postRecurring, upcomingDate } from '../leases/posting';
import { GENERAL, OF_PROPERTY, demandAccount, placeOf, subjectFields, told } from './new-invoices';
import { recurringFiles } from './recurring-invoices';
import { recurringRules, recurrings } from './recurrings';
import { plainRecurring } from './rows';
import { demandAllowed } from './transaction-rules';
import { section, transactions } from './transactions';

/** What is due already is posted at once. */
function create(call: Call, sections: readonly TransactionAccountSection[]) {
  const sent = call.body({
    ...subjectFields(sections),
    account_id: idOf('transaction_account'),
    amount: money,
    details: maybe(text(150, 0)),
    files: filesSent,
    is_public: optional(yesNo),
    start_date: date,
    end_date: date,
    period: choice(numbersOf(RecurrenceFrequency)),
  });
  const { account_id, amount, details = null, is_public = true, start_date, end_date, period, category } = sent;
  // A recurrence made by hand keeps its lease as item_id. Its lease_id stays null, since that
  // marks the ones a lease has made.
  const { lease_id: item_id, ...place } = placeOf(call, sent);
  const lease = call.store.find(leases, item_id);
  // General entries have no lease and pass.
  if (lease && !isCurrent(lease, call)) throw invalid({ item_id: 'This lease is not active.' });
  demandAccount(call, account_id, sent.section, 'account_id');
  if (end_date < start_date) throw invalid({ end_date: 'This is before the start.' });
  // Checked before anything is stored. Exactly MOST_AT_ONCE dates are still accepted.
  if (datesUntil(call.today, start_date, period).length > MOST_AT_ONCE) {
    throw invalid({ start_date: `This would post more than ${MOST_AT_ONCE} invoices at once. Choose a later start.` });
  }
  const { id } = call.store.add(recurrings, {
    ...plainRecurring,
    ...place,
    item_id,
    account_id,
    amount,
    details,
    is_public,
    start_date,
    end_date,
    period,
    category,
    day: dueDayOf(period, start_date),
    section: sent.section,
    client_ids: [sent.client.id],
    accountId: call.me.accountId,
    lease_id: null,
    is_system: false,
  });
  // Files must be kept before posting, because the invoices take over those that the recurrence
  // has at that moment.
  recurringFiles.keep(call, id, { files: sent.files });
  postRecurring(call, call.row(recurrings, id));
  // The row is read again, as posting may have moved it on.
  return call.record(recurrings, call.row(recurrings, id), ['meta', 'rules']);
}

function publish(call: Call) {
  const recurring = call.row(recurrings);
  demandAllowed(recurringRules.can_post_next_invoice(recurring, call));
  // The date can't be missing here: the rule just asked refuses a recurrence that has no next one.
  const posted = postNext(call, recurring, upcomingDate(recurring, call)!);
  // Tenants who pay individually see their own.
  return told(
    call,
    call.row(
      transactions,
      posted.find((id) => call.seen(transactions, id)),
    ),
  );
}

function end(call: Call): void {
  const recurring = call.row(recurrings);
  demandAllowed(recurringRules.can_end(recurring, call));
  // With ended_on set, the status is ended at once, even though today is also its last day.
  call.store.change(recurrings, recurring.id, { ended_on: call.today, end_date: call.today });
}

function remove(call: Call): void {
  const recurring = call.row(recurrings);
  demandAllowed(recurringRules.can_delete(recurring, call));
  // Invoices that it has already posted stay.
  call.removeWhole(recurrings, recurring.id);
}

const path = '/landlord/transactions/recurrings';

/**
 * Both ways to create differ in the sections they accept. Posting the next invoice lies outside
 * the landlord path, since the rule also lets tenants do it for their own lease.
 */
export const recurringRoutes = routes((api) => {
  api.resource('/transactions/recurrings', recurrings);
  api.post(path, { section }, (call) => create(call, OF_PROPERTY));
  api.post(`${path}/general`, { section }, (call) => create(call, GENERAL));
  api.post('/transactions/recurrings/:id/next_invoice', { section }, publish);
  api.post(`${path}/:id/end`, { section, action: 'edit' }, end);
  api.delete(`${path}/:id`, { section }, remove);
});
