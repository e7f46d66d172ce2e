import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import { repeatedJob } from '../../core/feature';
import { todayOf } from '../../core/user';
import { agreements } from './owner-agreements';

/** After their last day. Every hour, since each account has midnight at its own time. */
export const agreementJob = repeatedJob('end owner agreements', 'hourly', (work) => {
  for (const { id, accountId, end_date, status } of work.store.all(agreements)) {
    const isOver = status === AgreementStatus.Active && end_date && end_date < todayOf(accountId, work);
    if (isOver) work.store.change(agreements, id, { status: AgreementStatus.Ended });
  }
});
