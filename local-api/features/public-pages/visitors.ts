import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { text, whole } from '../../core/fields';
import { userTable } from '../../core/user';
import { demandHuman } from '../accounts/captcha';
import { email, phone } from '../contacts/contact-fields';
import { makeOrExtendLead } from '../leads/making';
import { siteSettings, websites } from '../websites/websites';

/** What people write who have no account. */
export const visitorRoutes = routes((api) => {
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
    makeOrExtendLead(call, {
      accountId: owner.id,
      source: LeadSource.ContactForm,
      person,
      action: TimelineAction.AskedQuestion,
      text: 'your website',
      message: { message },
    });
  });
});
