import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import type { ScreeningReports } from '@app/features/screening/api/screening-report';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { job } from '../../core/feature';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY, toServerTime } from '../../core/time';
import type { Work } from '../../core/work';
import { mailNews } from '../feed/feed';
import { homeFor } from '../feed/hidden-names';
import { accountName } from '../feed/texts';
import { capturePayment } from '../payment-provider/provider-payments';
import { homeOf } from '../properties/properties';
import { bureauListener } from '../screening-bureaus/bureau-news.part';
import { isAsking, startSearch } from '../screening-bureaus/bureau-orders';
import { end } from './ending';
import { withReports } from './findings';
import { type ScreeningRow, screeningRequests } from './requests';

/** So many days a report can be read. */
const DAYS = 30;

/** The applicant has agreed, and it is paid: the bureau asks who it is, or looks at once. */
export function begin(work: Work, { id }: ScreeningRow): ScreeningRow {
  if (isAsking(work, id)) return work.store.change(screeningRequests, id, { is_awaiting_renter_identity_verification: true });
  startSearch(work, id);
  return work.store.change(screeningRequests, id, { status: ScreeningStatus.InProcess });
}

export const screeningNews = bureauListener((work, { reference, reports, isComplete, ended, isIdentified }) => {
  const request = work.store.find(screeningRequests, reference);
  if (!request) return;
  if (isIdentified) {
    work.store.change(screeningRequests, reference, { status: ScreeningStatus.InProcess, is_awaiting_renter_identity_verification: false });
  } else if (ended === ScreeningStatus.IdRequired) {
    // The call centre can still lift that.
    work.store.change(screeningRequests, reference, { status: ended, is_awaiting_renter_identity_verification: false });
  } else if (ended) end(work, request, ended);
  else if (reports) receive(work, request, reports, !!isComplete);
});

/** Both may read it. What was found stays out of the e-mail. */
function tellReaders(work: Work, { id, accountId, application_id, ordered, property_id, unit_id, ...request }: ScreeningRow): void {
  // Those of the seeds have been agreed to on no host.
  const link = request.link ?? `/applications/${application_id}/screening/${id}`;
  const { first_name, last_name, email } = ordered.applicant;
  const [name, home] = [`${first_name} ${last_name}`, homeOf({ property_id, unit_id }, work.store)];
  mailNews(work, { accountId, section: 'applications', property_id }, NotificationGroupKey.ScreeningReportReady, (reader) => ({
    subject: `The screening report about ${name} is ready`,
    text: `The screening report about ${name} for ${homeFor(reader, home)} can be read for ${DAYS} days.`,
    link,
  }));
  work.mail({
    to: email,
    about: NotificationGroupKey.Application,
    subject: `Your screening report for ${home} is ready`,
    text: `You and ${accountName(accountId, work.store)} can read it for ${DAYS} days.`,
    link,
  });
}

function receive(work: Work, request: ScreeningRow, sent: ScreeningReports, isComplete: boolean): void {
  const { id, reports: known, payment } = request;
  work.store.change(screeningRequests, id, {
    ...withReports(known, sent),
    status: isComplete ? ScreeningStatus.Ready : ScreeningStatus.PartiallyReady,
    ...(isComplete && { expires_at: toServerTime(work.time + DAYS * MILLISECONDS_PER_DAY) }),
  });
  if (!isComplete) return;
  if (payment) capturePayment(work, payment);
  work.later(expiry, DAYS * MINUTES_PER_DAY, id);
  tellReaders(work, request);
}

/** Status and dates stay. */
export const expiry = job('delete what a screening has found', (id: number, { store }) => {
  if (store.find(screeningRequests, id)) {
    store.change(screeningRequests, id, { reports: {}, credit_score: null, criminal_records: null });
  }
});
