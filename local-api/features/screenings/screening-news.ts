/*
 * Turns changes of screening requests into feed news for the applicant and the landlord. For each
 * changed row `screeningSteps` works out what is new and `tell` addresses one side or both, with
 * texts from `aboutScreening` worded for the reader. A request that waits for the applicant also
 * gets a reminder job a day later. `screeningSubject` supplies the current state of the request
 * with a feed entry.
 */
import { UserLandlordMode, UserRoleHelper } from '@app/core/user/user-role';
import { FeedType } from '@app/features/feed/api/feed-type';
import { screeningPackageI18n } from '@app/features/screening/api/screening-package-labels';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { job } from '../../core/feature';
import type { Rows } from '../../core/store';
import { MINUTES_PER_DAY } from '../../core/time';
import { userTable, userWith } from '../../core/user';
import type { Work } from '../../core/work';
import { changesOf } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';
import { feedSubject } from '../feed/feed-subject.part';
import { accountName, asMarkup } from '../feed/texts';
import { homeOf } from '../properties/properties';
import { type ScreeningRow, screeningRequests } from './requests';

/** What both sides hear of a status. */
const ofStatus: Partial<Record<ScreeningStatus, FeedType>> = {
  [ScreeningStatus.RequestedTenant]: FeedType.ScreeningLandlordRequested,
  [ScreeningStatus.InProcess]: FeedType.ScreeningInProgress,
  [ScreeningStatus.Ready]: FeedType.ScreeningCompleted,
  [ScreeningStatus.Suspended]: FeedType.ScreeningSuspended,
  [ScreeningStatus.IdRequired]: FeedType.ScreeningIdRequired,
  [ScreeningStatus.NotFound]: FeedType.ScreeningNotFound,
};

/**
 * A request without a `user_id` is matched by the address it was sent to. An account there counts
 * only with a tenant role; otherwise the result is undefined and `tell` leaves the applicant out.
 */
function applicantOf({ ordered, user_id }: ScreeningRow, work: Work): number | undefined {
  if (user_id) return user_id;
  const user = userWith(work, ordered.applicant.email);
  return user && UserRoleHelper.isTenantRole(user.role) ? user.id : undefined;
}

/** As either side reads it. */
export function aboutScreening(request: ScreeningRow, { store }: { readonly store: Rows }, isForApplicant = false) {
  const { accountId, application_id, id, ordered, package_type, price } = request;
  const landlord = accountName(accountId, store);
  const applicant = `${ordered.applicant.first_name} ${ordered.applicant.last_name}`;
  const home = homeOf(request, store);
  // `canceler_name` is the opposite side from the reader: a cancellation is told to the applicant
  // and names the landlord, a refusal is told to the landlord and names the applicant.
  return {
    application_id,
    screening_id: id,
    package_name: screeningPackageI18n[package_type],
    does_expire: true,
    amount: price,
    applicant_name: applicant,
    canceler_name: isForApplicant ? landlord : applicant,
    landlord_mode: store.find(userTable, accountId)?.mode === UserLandlordMode.PM ? 'Property manager' : 'Landlord',
    landlord_name: landlord,
    landlord_full_name: landlord,
    property_info: isForApplicant ? asMarkup(home) : home,
  };
}

/**
 * Without `side` both hear of it. The landlord's side is addressed by account, section and
 * property, not by a single user id.
 */
function tell(work: Work, request: ScreeningRow, type: FeedType, side?: 'applicant' | 'landlord'): void {
  const applicantId = applicantOf(request, work);
  if (side !== 'landlord' && applicantId) work.notify(applicantId, type, aboutScreening(request, work, true));
  const { accountId, property_id } = request;
  if (side !== 'applicant') work.notify({ accountId, section: 'applications', property_id }, type, aboutScreening(request, work));
}

export const screeningSteps = feedNews((work) => {
  for (const { now, before } of changesOf(work, screeningRequests)) {
    if (!now.is_placed) continue;
    const { id, is_awaiting_renter_identity_verification: isAsked, status } = now;
    // Stands before the status check because this flag can turn on while the status stays the
    // same.
    if (isAsked && !before?.is_awaiting_renter_identity_verification) tell(work, now, FeedType.ScreeningRequestInfo);
    // Compares only with a row that was already placed. One that was stored unpaid as
    // RequestedTenant and is then placed has the same status before and after, yet this is the
    // first that anybody hears of it.
    if (before?.is_placed && before.status === status) continue;
    const type = ofStatus[status];
    if (type) tell(work, now, type);
    if (status === ScreeningStatus.RequestedTenant) work.later(screeningReminder, MINUTES_PER_DAY, id);
    // Whoever has taken it back knows.
    if (status === ScreeningStatus.Canceled) tell(work, now, FeedType.ScreeningRequestCanceled, 'applicant');
    if (status === ScreeningStatus.Declined) tell(work, now, FeedType.ScreeningRequestCanceled, 'landlord');
    if (status === ScreeningStatus.AutoCanceled) tell(work, now, FeedType.ScreeningRequestAutoCanceled, 'landlord');
  }
});

/** Two days are left then. */
export const screeningReminder = job('remind of a screening', (id: number, work) => {
  // The job carries only the id and reads the row when it runs, so a request that was answered or
  // canceled during that day brings no reminder.
  const request = work.store.find(screeningRequests, id);
  if (request?.status === ScreeningStatus.RequestedTenant) tell(work, request, FeedType.ScreeningRemindRequest, 'applicant');
});

/** Buttons and links go by what has become of it. */
export const screeningSubject = feedSubject('screening_id', (id, call) => {
  const request = call.seen(screeningRequests, id);
  return (
    request && {
      screening_status: request.status,
      screening_package_type: request.package_type,
      screening_payment_responsible: request.payment_responsible,
      screening_is_awaiting_renter_identity_verification: request.is_awaiting_renter_identity_verification,
      is_ready: request.status === ScreeningStatus.Ready,
    }
  );
});
