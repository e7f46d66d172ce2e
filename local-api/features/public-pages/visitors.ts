import { ProfileReportReason } from '@app/back-office/moderation/api/flagged-profile';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, numbersOf, text, whole } from '../../core/fields';
import { userTable } from '../../core/user';
import { demandHuman } from '../accounts/captcha';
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
    const { type: _kind, ...sent } = call.body({
      type: choice(['renter']),
      profile_id: whole(1, Infinity),
      report_type: choice(numbersOf(ProfileReportReason) as ProfileReportReason[]),
      name: text(255),
      email: email(255),
      message: text(1000),
    });
    if (!call.store.find(renterProfiles, sent.profile_id)) throw notFound();
    call.store.add(profileReports, { ...sent, created_at: call.now });
  });

  api.post('/listing_website/contact_us', { open: true }, (call) => {
    demandHuman(call, CaptchaAction.ContactUs);
    const { website_id, message, ...person } = call.body({
      website_id: whole(1, Infinity),
      name: text(255),
      email: email(255),
      phone,
      message: text(1000),
    });
    const site = call.store.find(websites, website_id);
    const owner = call.store.find(userTable, site?.accountId);
    if (!owner || !siteSettings(owner).is_inited) throw notFound('This website is closed.');
    const what = 'A message';
    const action = TimelineAction.AskedQuestion;
    receiveInquiry(call, { accountId: owner.id }, { what, source: LeadSource.ContactForm, person, action, message });
  });
});
