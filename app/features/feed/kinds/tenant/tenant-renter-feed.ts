/*
 * Describes the entries of a tenant who searches, applies and is screened. Helpers build the
 * addresses and give null when an entry lacks what they need, and presets share icons and, for
 * screening, the target. Where a message has several {link} parts, links lists their addresses in
 * the same order, so a page named twice stands there twice. Two of the screening entries also
 * carry buttons, and both leave it to isWaiting whether the request still needs the applicant.
 */
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { RenterProfileRoute } from '@app/features/applications/api/renter-profile-route';
import { ScreeningRoute } from '@app/features/screening/api/screening-route';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { FeedType } from '../../api/feed-type';
import { type FeedDetails, type FeedKindConfigMap, type FeedLink, linkTo } from '../../shared/feed-kind';

/**
 * Serves the Invitations phrases too: invitations and applications share one list page.
 */
const applications = () => ApplicationRoute.List;
const application = linkTo(ApplicationRoute.View, 'application_id');
/**
 * Stands behind both Search Preferences and Public Renter Profile in the messages, so the two
 * phrases open the same page.
 */
const preferences = () => RenterProfileRoute.SearchPreferences;
/**
 * Written out here and not taken from a route constant, so it must be changed by hand if the
 * search page moves.
 */
const search = () => '/applications/listings/search';
/**
 * The entry brings its own address. A missing url turns into an empty string and then into null,
 * so an empty address never counts as a link.
 */
const listing: FeedLink = ({ url }) => String(url ?? '') || null;

/**
 * The route needs the pair: screening_id 12 with application_id 34 gives ScreeningRoute.View(12,
 * 34). If either is missing or zero there is no page to open, and the result is null.
 */
const screeningPage: FeedLink = ({ screening_id, application_id }) =>
  screening_id && application_id ? ScreeningRoute.View(Number(screening_id), Number(application_id)) : null;

/**
 * Holds the icon alone, as home does; entries that spread either one state their links and url
 * themselves.
 */
const applied = { icon: 'ri-file-user-line' };
const home = { icon: 'ri-home-heart-line' };
/**
 * Entries that spread this open the screening page. To drop that target an entry must set url to
 * undefined after the spread, as ScreeningNotFound does; leaving url out would keep it.
 */
const screening = { icon: 'ri-bar-chart-box-line', url: screeningPage };

/** The landlord has asked for the report, and the applicant hasn't done their part. */
const isWaiting = ({ screening_status, screening_is_awaiting_renter_identity_verification }: FeedDetails): boolean =>
  screening_status === ScreeningStatus.RequestedTenant ||
  (screening_status === ScreeningStatus.WaitingSubmit && !!screening_is_awaiting_renter_identity_verification);

/** Of somebody who looks for a home, applies and is screened. */
export const tenantRenterFeed: FeedKindConfigMap = {
  [FeedType.ApplyInvitation]: {
    ...applied,
    title: $localize`Invitation to apply`,
    message: $localize`Good news! You've received an invitation to apply online from {landlord_name} on {brand}. Check it out now, this may be the perfect home for which you've been searching. You can apply for the property online or remove it from your {link}Invitations{/link} .`,
    links: [applications],
    url: applications,
  },
  [FeedType.ApplicationInfoRequest]: {
    ...applied,
    color: 'warning',
    title: $localize`Information requested`,
    message: $localize`You have been requested to provide additional information in the {sections} {section_word} of the rental application for {html property_info} . {br} Please {link}review your application{/link} to find what should be provided and update it accordingly.`,
    // Takes a single section or an array: wrapping the value and flattening one level makes both a
    // list. 'Income' gives 'Income' and 'section'; ['Income', 'Pets'] gives 'Income, Pets' and
    // 'sections'. The default covers undefined only, and an empty list takes the plural.
    words: ({ request_sections = [] }) => {
      const sections = [request_sections].flat();
      return { sections: sections.join(', '), section_word: sections.length === 1 ? $localize`section` : $localize`sections` };
    },
    links: [application],
    url: application,
  },
  [FeedType.ApplicationFeeRequest]: {
    ...applied,
    color: 'warning',
    title: $localize`Application fee`,
    message: $localize`{landlord_name} has requested you to {link}provide the rentals application fee{/link} based on the application submitted for the {html property_info} .`,
    links: [application],
    url: application,
  },
  [FeedType.SearchPreferencesSaved]: {
    ...home,
    title: $localize`Search preferences saved`,
    message: $localize`Your {link}Search Preferences{/link} have been saved in your {link}Public Renter Profile{/link} . Now, if your status is 'Looking for a place' you'll receive updates on new listings.`,
    links: [preferences, preferences],
    url: preferences,
  },
  [FeedType.RenterProfileUpdated]: {
    ...home,
    title: $localize`Renter profile updated`,
    message: $localize`Your {link}Public Renter Profile{/link} has been updated with information from your most recent application.`,
    links: [preferences],
    url: preferences,
  },
  [FeedType.TenantProfileDeactivated]: {
    icon: 'ri-home-smile-line',
    color: 'info',
    title: $localize`Profile information looking suspicious`,
    message: $localize`{reason}{br} Please check the profile information and enable looking for a new place again.`,
    // The stock sentence stands in only for a null or undefined reason; an empty string is kept,
    // and the message then starts with nothing.
    words: ({ reason }) => ({ reason: String(reason ?? $localize`Your public profile has been rejected due to a reported issue.`) }),
  },
  [FeedType.ListingMatches]: {
    ...home,
    title: $localize`New homes for you`,
    message: $localize`{count_new_matched} new {rentals} match your search. {link} Check {them} out! {/link}{br} You can alter the {link}Search Preferences{/link} in your {link}Public Renter Profile.{/link}`,
    // One test picks both words, so they can't disagree. Number lets '1' count as 1, which gives
    // 'rental' and 'it'; 0, 3 or a missing count gives 'rentals' and 'them'.
    words: ({ count_new_matched }) =>
      Number(count_new_matched) === 1
        ? { rentals: $localize`rental`, them: $localize`it` }
        : { rentals: $localize`rentals`, them: $localize`them` },
    links: [search, preferences, preferences],
    url: search,
  },
  [FeedType.FavoriteListingUpdated]: {
    ...home,
    title: $localize`Favorite updated`,
    message: $localize`The listing {link} {listing_address} {/link} in your Favorites list has been updated. See what has changed! {br} Search for more properties using {link}Find a Place.{/link}`,
    links: [listing, search],
  },
  [FeedType.InvitedListingUpdated]: {
    ...home,
    title: $localize`Invitation updated`,
    message: $localize`The listing {link} {listing_address} {/link} in your {link}Invitations{/link} list has been updated. {link}See what has changed!{/link}{br} Search for more properties using {link}Find a Place.{/link}`,
    links: [listing, applications, listing, search],
  },
  [FeedType.ScreeningRequestInfo]: {
    ...screening,
    color: 'info',
    title: $localize`Screening in process`,
    message: $localize`{landlord_mode} {landlord_name} run the screening report due to the rental application submitted for {html property_info}`,
  },
  [FeedType.ScreeningInProgress]: {
    ...screening,
    color: 'progress',
    title: $localize`{landlord_name} requested a screening`,
    message: $localize`{landlord_name} requested a screening report in regards to the submitted application for {html property_info}`,
  },
  [FeedType.ScreeningSuspended]: {
    ...screening,
    color: 'danger',
    title: $localize`Suspended background check`,
    message: $localize`Suspended background check regarding the application submitted for the {html property_info} !!! You did not respond within seven days and your report was suspended. Please visit {link}Applicant Portal{/link} to submit the necessary information and resume the report`,
    links: [({ portal_url }) => String(portal_url ?? '') || null],
  },
  [FeedType.ScreeningCompleted]: {
    ...screening,
    title: $localize`Screening report is ready`,
    message: $localize`The {package_name} screening report is ready. {if does_expire}The report expires in 30 days.{/if}`,
  },
  [FeedType.ScreeningIdRequired]: {
    ...screening,
    color: 'warning',
    title: $localize`Screening report error`,
    message: $localize`Date of birth mismatch detected in the background check regarding the application submitted for the {html property_info}. {br}You were emailed with a link to upload a copy of your photo ID to complete the background check.`,
  },
  [FeedType.ScreeningLandlordRequested]: {
    ...screening,
    color: 'info',
    title: $localize`Screening report requested`,
    message: $localize`Thanks for the interest in {html property_info} . The property owner {landlord_full_name} has requested a {package_name} screening report.`,
    // Goes together with isOpen below. A status of RequestedTenant is enough for isWaiting, but
    // WaitingSubmit counts only while identity verification is awaited: with that flag false or
    // absent the request is no longer open. The check reads only the details, so it changes when
    // the entry's data does.
    buttons: () => import('./screening-feed-request.component').then((file) => file.ScreeningFeedRequestComponent),
    isOpen: isWaiting,
  },
  [FeedType.ScreeningNotFound]: {
    ...screening,
    color: 'neutral',
    title: $localize`Nova report`,
    message: $localize`{b}IMPORTANT!{/b} The applicant could not be found in the database overseas. The {link}report{/link} was unsuccessful and the credit card will not be charged.`,
    links: [application],
    url: undefined,
  },
  [FeedType.ScreeningRequestCanceled]: {
    ...screening,
    color: 'info',
    title: $localize`Screening request is canceled`,
    message: $localize`The property owner {canceler_name} has canceled a {package_name} screening report request in regards to the submitted application for the {html property_info}.`,
  },
  [FeedType.ScreeningRemindRequest]: {
    ...screening,
    color: 'warning',
    title: $localize`Hurry up! The screening request will expire in 2 days!`,
    message: $localize`The screening request from {landlord_name} will expire in 2 days! Make sure the request is accepted.`,
    // Shares isWaiting with the first request, so a reminder closes under the same conditions. Its
    // button only links to the application, while the first request can also be cancelled from the
    // feed.
    buttons: () => import('./accept-screening.component').then((file) => file.AcceptScreeningComponent),
    isOpen: isWaiting,
  },
};
