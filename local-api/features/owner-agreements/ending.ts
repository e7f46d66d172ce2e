import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import { type Job, job, seeds } from '../../core/feature';
import { jobTable } from '../../core/tables';
import { millisecondsOf } from '../../core/time';
import { todayOf } from '../leases/lease-status';
import { agreements } from './owner-agreements';

/** After their last day. Every hour, since each account has midnight at its own time. */
export const agreementJob: Job<null> = job('end owner agreements', (_payload, work) => {
  work.nextHour(agreementJob);
  for (const { id, accountId, end_date, status } of work.store.all(agreements)) {
    const isOver = status === AgreementStatus.Active && end_date && end_date < todayOf(accountId, work);
    if (isOver) work.store.change(agreements, id, { status: AgreementStatus.Ended });
  }
});

export const agreementJobSeeds = seeds(jobTable, [7600, 7600], (seeded) => [
  { id: 7600, name: agreementJob.name, payload: null, due: millisecondsOf(seeded.time()) },
]);
