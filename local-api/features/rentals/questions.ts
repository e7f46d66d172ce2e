import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { ListingReportReason } from '@app/features/listings/search/api/rental';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes, table } from '../../core/feature';
import { choice, numbersOf, text } from '../../core/fields';
import type { Row } from '../../core/store';
import { demandHuman } from '../accounts/captcha';
import { email } from '../contacts/contact-fields';
import { makeOrExtendLead, personOf } from '../leads/making';
import { type ListingRow, homeOf, listings } from '../listings/listings';
import { uuidOf } from './own-rentals';

/** For the staff. */
const reports = table<
  Row & { listing_id: number; created_at: string; report_type: ListingReportReason; name: string; email: string; message: string }
>('listing_report');

/** Whatever isn't on the market isn't there for visitors. */
function listingIn({ asked, store }: Call): ListingRow {
  const found = store.all(listings).find((listing) => uuidOf(listing) === asked.params['uuid']);
  if (found?.status !== ListingStatus.Listed) throw notFound('This home isn’t on the market any more.');
  return found;
}

export const questionRoutes = routes((api) => {
  /** Its landlord has a lead from then on. */
  api.post('/v1/listings/:uuid/questions', (call) => {
    const listing = listingIn(call);
    demandHuman(call, CaptchaAction.SendQuestion);
    const { message } = call.body({ message: text(5000) });
    makeOrExtendLead(call, {
      accountId: listing.accountId,
      source: LeadSource.SentQuestion,
      person: personOf(call.me),
      listing_id: listing.id,
      action: TimelineAction.AskedQuestion,
      text: homeOf(listing, call.store),
      message: { message },
    });
  });
  api.post('/v1/listings/:uuid/reports', { open: true }, (call) => {
    const listing = listingIn(call);
    demandHuman(call, CaptchaAction.ReportListing);
    const sent = call.body({
      report_type: choice(numbersOf(ListingReportReason) as ListingReportReason[]),
      name: text(255),
      email: email(255),
      message: text(1000),
    });
    call.store.add(reports, { listing_id: listing.id, created_at: call.now, ...sent });
  });
});
