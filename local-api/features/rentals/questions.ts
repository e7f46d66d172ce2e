/*
 * Lets anybody, signed in or not, ask about a listed home, request a tour of it or report it. Each
 * route first finds the home by its uuid, then demands the captcha, and only then reads what was
 * sent, so a home off the market answers "not found" before anything else is checked. Questions
 * and tours both end in an inquiry for the landlord, differing in source, action and message,
 * while a report is stored for moderation and makes no inquiry.
 */
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { ListingReportReason } from '@app/features/listings/search/api/rental';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, numbersOf, text } from '../../core/fields';
import { MILLISECONDS_PER_DAY } from '../../core/time';
import { demandHuman } from '../accounts/captcha';
import { email, judged, phone } from '../contacts/contact-fields';
import { isResting } from '../../core/user';
import { receiveInquiry } from '../leads/inquiries';
import { type Person, personOf } from '../leads/making';
import { type ListingRow, listings } from '../listings/listings';
import { uuidOf } from '../listings/listing-uuid';
import { listingReports } from '../moderation/reports';

/** Whatever isn't on the market isn't there for visitors. */
function listingIn({ asked, store }: Call): ListingRow {
  // The uuid is worked out from each listing and compared, so this walks through the listings
  // until one fits.
  const found = store.all(listings).find((listing) => uuidOf(listing) === asked.params['uuid']);
  // An unknown uuid leaves the status undefined, which also differs from Listed. Unknown, unlisted
  // and resting thus get the same answer, and below this line the listing is certain to exist.
  if (found?.status !== ListingStatus.Listed || isResting(found.accountId, store))
    throw notFound('This home isn’t on the market any more.');
  return found;
}

/** Visitors say who they are; of everybody else the account says it. The landlord has a lead from then on. */
const asker = (call: Call): Person => (call.user ? personOf(call.user) : call.body({ name: text(255), email: email(255), phone }));

/** "2027-01-07T13:00", as the day and its part were chosen. */
const tourTime = judged(16, 'Choose a day that is still to come.', (value) => {
  // Only full hours pass the pattern; anything else becomes NaN, and since NaN is greater than
  // nothing, it is refused below.
  const time = /^\d{4}-\d\d-\d\dT\d\d:00$/.test(value) ? Date.parse(`${value}Z`) : NaN;
  // The chosen time carries no zone and is read as UTC. The day of grace keeps a time that is past
  // in UTC, but not yet where the visitor is, from being refused.
  return time > Date.now() - MILLISECONDS_PER_DAY;
});

const tourText = (date: string): string => {
  // Read and written in UTC alike, so that the day can’t shift with the zone of the server.
  const day = new Intl.DateTimeFormat('en-US', { weekday: 'long', month: 'long', day: 'numeric', timeZone: 'UTC' }).format(
    new Date(`${date}Z`),
  );
  // "2027-01-07T13:00" gives 13, and so "Thursday, January 7, in the afternoon". Noon is already
  // afternoon, and 17 is evening.
  const hour = Number(date.slice(11, 13));
  return `${day}, in the ${hour < 12 ? 'morning' : hour < 17 ? 'afternoon' : 'evening'}`;
};

export const questionRoutes = routes((api) => {
  api.post('/v1/listings/:uuid/questions', { open: true }, (call) => {
    const listing = listingIn(call);
    demandHuman(call, CaptchaAction.SendQuestion);
    const { message } = call.body({ message: text(5000) });
    const what = 'A question';
    receiveInquiry(call, listing, {
      what,
      source: LeadSource.SentQuestion,
      person: asker(call),
      action: TimelineAction.AskedQuestion,
      message,
    });
  });
  api.post('/v1/listings/:uuid/tours', { open: true }, (call) => {
    const listing = listingIn(call);
    demandHuman(call, CaptchaAction.ScheduleTour);
    const { date } = call.body({ date: tourTime });
    receiveInquiry(call, listing, {
      what: 'A tour request',
      source: LeadSource.RequestedTour,
      person: asker(call),
      action: TimelineAction.AskedForTour,
      message: `Would like to come on ${tourText(date)}.`,
    });
  });
  api.post('/v1/listings/:uuid/reports', { open: true }, (call) => {
    const listing = listingIn(call);
    demandHuman(call, CaptchaAction.ReportListing);
    // Unlike the other two routes, this one wants name and email from people with an account as
    // well.
    const sent = call.body({
      report_type: choice(numbersOf(ListingReportReason) as ListingReportReason[]),
      name: text(255),
      email: email(255),
      message: text(1000),
    });
    call.store.add(listingReports, { listing_id: listing.id, created_at: call.now, ...sent });
  });
});
