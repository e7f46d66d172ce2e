/*
 * Takes two kinds of forms from visitors: reports about a public profile, and messages to a
 * landlord through the website. Both routes first demand proof of a human, then check the fields,
 * then make sure that what the form points to exists. Only after that is a report stored or an
 * inquiry handed on.
 */
import { UserRole } from '@app/core/user/user-role';
import { FlaggedProfileType, ProfileReportReason } from '@app/back-office/moderation/api/flagged-profile';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, numbersOf, text, whole } from '../../core/fields';
import { isResting, userTable } from '../../core/user';
import { demandHuman } from '../accounts/captcha';
import { users } from '../accounts/users';
import { email, phone } from '../contacts/contact-fields';
import { receiveInquiry } from '../leads/inquiries';
import { profileReports } from '../moderation/reports';
import { renterProfiles } from '../renter-profiles/renter-profiles';
import { siteSettings } from '../websites/site-address';
import { websites } from '../websites/websites';

/** What people write who have no account. */
export const visitorRoutes = routes((api) => {
  api.post('/profiles/reports', { open: true }, (call) => {
    demandHuman(call, CaptchaAction.ReportTenantProfile);
    // The type is split off because the stored report holds a kind instead; the other fields go
    // into the row under the names they have here.
    const { type, ...sent } = call.body({
      type: choice(['renter', 'professional']),
      profile_id: whole(1, Infinity),
      report_type: choice(numbersOf(ProfileReportReason) as ProfileReportReason[]),
      name: text(255),
      email: email(255),
      message: text(1000),
    });
    const isPro = type === 'professional';
    // The two types number their profiles in different tables. For a professional the role counts
    // too, so the id of a landlord is answered with not found.
    const isKnown = isPro
      ? call.store.find(users, sent.profile_id)?.role === UserRole.Professional
      : call.store.find(renterProfiles, sent.profile_id);
    if (!isKnown) throw notFound();
    const kind = isPro ? FlaggedProfileType.BusinessProfile : FlaggedProfileType.RentalProfile;
    call.store.add(profileReports, { ...sent, kind, created_at: call.now });
  });

  api.post('/listing_website/contact_us', { open: true }, (call) => {
    demandHuman(call, CaptchaAction.ContactUs);
    // What remains in person is name, email and phone, the sender as the inquiry needs them.
    const { website_id, message, ...person } = call.body({
      website_id: whole(1, Infinity),
      name: text(255),
      email: email(255),
      phone,
      message: text(1000),
    });
    const site = call.store.find(websites, website_id);
    const owner = call.store.find(userTable, site?.accountId);
    // The same conditions as for opening the site, checked again because the id comes from the
    // form and the site may have closed since the page was loaded. The layout plays no part.
    if (!owner || !siteSettings(owner).is_inited || isResting(owner.id, call.store)) throw notFound('This website is closed.');
    const what = 'A message';
    const action = TimelineAction.AskedQuestion;
    receiveInquiry(call, { accountId: owner.id }, { what, source: LeadSource.ContactForm, person, action, message });
  });
});
