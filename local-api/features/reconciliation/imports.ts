/*
 * Copies the lines of a bank's statement into its report, in a job that queues itself again until
 * none is missing. After each run it tells the listening users of the account whether more is to
 * come, and the last run notes on the report how the reading went. Imports begin through
 * `startImport`, on request or from the nightly job, and it queues nothing while one for the same
 * report is waiting.
 */
import { ReconciliationFeedType } from '@app/features/reconciliation/api/reconciliation';
import { ReconciliationEvent, type StatementRecordsImported } from '@app/features/reconciliation/api/reconciliation-event';
import { fromCents } from '@app/core/model/money';
import { job, repeatedJob } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import type { Rows } from '../../core/store';
import { jobTable } from '../../core/tables';
import { mayDo, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { isReadable, readStatement } from '../payment-provider/provider-statements';
import { sourceOf } from './banks';
import { type ReportRow, bankTable, lineTable, reportTable } from './rows';

/** Others have their turn after so many lines. */
const AT_ONCE = 100;
/**
 * Delays are counted in minutes, so a second is a sixtieth.
 */
const SECOND = 1 / 60;

export const importJob = job('read the statement of a bank', importLines);

/** A line is known by the bank's own id: whatever is asked for again arrives once. */
function importLines(id: number, work: Work): void {
  const { store } = work;
  const report = store.find(reportTable, id);
  const source = report && sourceOf(store.find(bankTable, report.bank_id)!, store);
  // Without its report there is nothing to mark as failed and nobody to tell, so the job just
  // ends.
  if (!report) return;
  if (!source || !isReadable(source.method, store)) return finish(work, report, false);
  const known = new Set(store.by(lineTable, 'reconciliation_id', id).map(({ token }) => token));
  // With 250 new lines, three runs add 100, 100 and 50 and tell `has_more` as true, true and
  // false. Each run reads the statement anew and leaves out the tokens stored so far, which is
  // what moves it forward.
  const missing = readStatement(work, source.method, report.date_start).filter(({ token }) => !known.has(token));
  for (const { token, date, description, amount, currency } of missing.slice(0, AT_ONCE)) {
    const line = { token, date, description, amount: fromCents(amount), currency, comment: null, is_skipped: false, payments: [] };
    store.add(lineTable, { ...line, accountId: report.accountId, reconciliation_id: id });
  }
  // Exactly 100 missing lines fit into this run, so they need no further one.
  if (missing.length <= AT_ONCE) return finish(work, report, true);
  work.later(importJob, SECOND, id);
  tell(work, report, true);
}

function finish(work: Work, report: ReportRow, isRead: boolean): void {
  work.store.change(reportTable, report.id, {
    last_refresh: { last_attempted_at: work.now, status: isRead ? 'succeeded' : 'failed' },
  });
  tell(work, report, false);
}

function tell(work: Work, { id: reconciliation_id, accountId }: ReportRow, has_more: boolean): void {
  const payload: StatementRecordsImported = { reconciliation_id, has_more };
  for (const id of listeners(work.data)) {
    const user = work.store.find(userTable, id);
    // Listeners of other accounts, and colleagues who may not view the books, hear nothing.
    if (user?.accountId === accountId && mayDo(user, 'accounting', 'view')) {
      work.emit(userChannel(id), ReconciliationEvent.StatementRecordsImported, payload);
    }
  }
}

/**
 * A job of another kind can carry the same number as its payload, so the name has to agree too.
 */
export const isImporting = (id: number, store: Rows): boolean =>
  store.by(jobTable, 'payload', id).some(({ name }) => name === importJob.name);

export function startImport(work: Work, id: number): void {
  if (!isImporting(id, work.store)) work.later(importJob, 0, id);
}

export const nightlyJob = repeatedJob('read the statements of banks every night', 'nightly', (work) => {
  for (const { id, feed_type } of work.store.all(reportTable)) if (feed_type === ReconciliationFeedType.Automatic) startImport(work, id);
});
