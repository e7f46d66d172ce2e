/*
 * Runs once per page and starts each behaviour in turn. The configuration from the body's data
 * attribute goes into the store first, because code started below reads it from there. Forms and
 * widgets follow, then the scroll state, and at the very end the modal that the address names.
 */
import { CharacterCounter } from './kit/character-counter';
import { CookieNotice } from './kit/cookie-notice';
import { DisableUntilFilled } from './kit/disable-until-filled';
import { generateLinks } from './kit/generate-links';
import { LoadMore } from './kit/load-more';
import { MediaQuery } from './kit/media-query';
import { MobileMenu } from './kit/mobile-menu';
import { initPhoneMask } from './kit/phone-mask';
import { ScrollSpy } from './kit/scroll-spy';
import { ShowMore } from './kit/show-more';
import { UrlAnchor } from './kit/url-anchor';
import { WebsiteApiConfig } from './kit/website-api-config';
import { WebsiteForm } from './kit/website-form';
import { WebsiteModal } from './kit/website-modal';
import { websiteStore } from './kit/website-store';
import { ApplyNow } from './listing/apply-now';
import { BidRequestActions } from './listing/bid-request-actions';
import { CopyLink } from './listing/copy-link';
import { Galleries } from './listing/galleries';
import { initListingForms, initPartnerForm } from './listing/listing-forms';
import { ListingMap } from './listing/listing-map';
import { LoginPrompt } from './listing/login-prompt';
import { PhotoViewer } from './listing/photo-viewer';
import { initRentalSearch } from './listing/rental-search';
import { RentalSearchFiltersButton } from './listing/rental-search-filters-button';
import { TourDayOptions } from './listing/tour-day-options';

/** Gives the page its behaviour. Whatever isn't on it does nothing. */
websiteStore.set('appConfig', JSON.parse(document.body.dataset['config']!));

new CookieNotice();
new LoadMore('rentals', () => Galleries.initCards());
new WebsiteForm({
  name: 'contactForm',
  path: WebsiteApiConfig.CONTACT,
  successMessage: 'Thank you! Your message has been sent!',
  fields: ['website_id', 'name', 'email', 'phone', 'message'],
  action: 'contact_us',
});
CharacterCounter.init();
DisableUntilFilled.init();
generateLinks();
initPhoneMask('input[type=tel]');
MobileMenu.init();
ShowMore.init();
WebsiteModal.init();

/**
 * Pages without a listing fall back to the empty object, so both values are undefined and neither
 * form is set up. The two are independent: a listing may have one and not the other.
 */
const { rental, uuid } = document.querySelector<HTMLElement>('.listing')?.dataset ?? {};
if (uuid) initListingForms(uuid);
if (rental) initPartnerForm(rental);
new WebsiteForm({
  name: 'profileReportForm',
  path: WebsiteApiConfig.REPORT,
  successMessage: 'Thank you! Our team looks at it.',
  fields: ['type', 'profile_id', 'report_type', 'name', 'email', 'message'],
  action: 'report_renter_profile',
});
BidRequestActions.initHireRequest();
BidRequestActions.initIgnoreRequest();
BidRequestActions.initMessage();
RentalSearchFiltersButton.init();
// Not awaited: the widget loads in its own time while the rest of the page is set up.
void initRentalSearch();
ApplyNow.initApplyNow();
ApplyNow.initRequestApply();
CopyLink.init('copy-link');
Galleries.init();
ListingMap.init();
PhotoViewer.init(document.querySelectorAll<HTMLElement>('.photo'));
TourDayOptions.init();
// Takes only modals that have a login step. The id is what gets passed on, since LoginPrompt looks
// the modal up by it and also sends it along to the login page.
for (const { id } of document.querySelectorAll('.l-modal:has(.modal-login)')) {
  LoginPrompt.initLoginWithSocial(id);
  LoginPrompt.initLoginWithEmail(id);
  LoginPrompt.initLoginSkip(id);
}

ScrollSpy.resolveScrollTo();
const resolve = () => {
  MediaQuery.resolveMedia();
  ScrollSpy.resolveScroll();
};
/**
 * Shows the button after more than one window height: in a window 800px high it appears at 801 and
 * is still hidden at 800.
 */
const showGoUp = () => document.querySelector('.go-up')?.classList.toggle('show', scrollY > innerHeight);
// Passive listeners promise not to cancel the event, so the browser can scroll without waiting for
// them.
addEventListener('resize', resolve, { passive: true });
addEventListener('scroll', () => (ScrollSpy.resolveScroll(), showGoUp()), { passive: true });
// Run once by hand, since neither event has to fire after loading.
resolve();

// Whoever has signed in on the way goes on where they were.
const anchor = UrlAnchor.getAnchor();
// Comes last, so that the modal opens with its forms and its login step already wired.
if (anchor) WebsiteModal.open(anchor);
