/*
 * Tells the feed how to show landlord events that concern people: icon, colour, texts, targets and
 * buttons. Entries are plain data built on shared bases such as connection, waiting and screening,
 * which are spread first so that an entry's own properties replace them. The functions in an entry
 * take the details of one feed item and work out links, words and open states from them. Texts
 * outside functions are evaluated together with the module, so translations loaded at run time
 * must be in place before that.
 */
import { OwnerRoute, ProfessionalRoute, TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { LeadRoute } from '@app/features/leads/api/lead-route';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { ScreeningPayer } from '@app/features/screening/api/screening-request';
import { ScreeningRoute } from '@app/features/screening/api/screening-route';
import { FeedType } from '../../api/feed-type';
import { type FeedDetails, type FeedKindConfigMap, type FeedLink, linkTo } from '../../shared/feed-kind';

/**
 * Contact types with routes of their own, keyed by the value of connection_user_type. A type that
 * is not listed here is handled as a tenant by routeOf.
 */
const routes: Record<string, typeof OwnerRoute | typeof ProfessionalRoute> = { owner: OwnerRoute, professional: ProfessionalRoute };
/**
 * String() turns a missing type into 'undefined', which finds nothing in the table and ends in
 * TenantRoute. With 'owner' the result is OwnerRoute.
 */
const routeOf = ({ connection_user_type }: FeedDetails) => routes[String(connection_user_type)] ?? TenantRoute;
/**
 * Leads to the list and not to one contact, so it works without an invite_id.
 */
const contacts: FeedLink = (details) => routeOf(details).List;
/**
 * Opens the contact whose id is in invite_id. With connection_user_type 'owner' and invite_id '42'
 * the result is OwnerRoute.View(42); a missing, null or 0 id gives null, so no route is built from
 * an unusable number.
 */
const contact: FeedLink = (details) => (details['invite_id'] ? routeOf(details).View(Number(details['invite_id'])) : null);

/**
 * Shared by the connection and lease connection entries. It sets no colour, so entries that need
 * one add it after the spread.
 */
const connection = { icon: 'ri-user-add-line' };
/**
 * Base for the entries in which somebody waits for the landlord. Each adds its own message, and
 * the owner entry narrows isOpen as well. The as const keeps 'progress' a literal type, which
 * would widen to string in a separate object like this.
 */
const waiting = {
  ...connection,
  color: 'progress' as const,
  title: $localize`Connection request`,
  // The dynamic import loads the button component only when this function is called, not along
  // with the map.
  buttons: () => import('./landlord-invitation-connection.component').then((file) => file.LandlordInvitationConnectionComponent),
  // Open means that none of the three values is set: a filled requested_at closes the entry even
  // if ignored_at and deleted_at are null.
  isOpen: ({ ignored_at, requested_at, deleted_at }: FeedDetails) => !ignored_at && !requested_at && !deleted_at,
};
/**
 * Fills {role} in the accepted and declined messages. It reads user_type, while the contact link
 * goes by connection_user_type, so the two must match for word and target to agree. 'professional'
 * gives Service Pro; an unknown or missing type gives Tenant.
 */
const roleWord = ({ user_type }: FeedDetails) => ({
  role: { owner: $localize`Owner`, professional: $localize`Service Pro` }[String(user_type)] ?? $localize`Tenant`,
});

/**
 * Ties the route to the details key that holds its id, so the same function can serve as url and
 * as an item of links.
 */
const lead = linkTo(LeadRoute.View, 'lead_id');
/**
 * Stands before lead in the links of listing questions and tour requests, because the first {link}
 * in those messages surrounds the listing name. Swapping the two would send the reader to the
 * wrong page.
 */
const listing = linkTo(ListingRoute.View, 'listing_id');
/**
 * Gives lead entries a target as well as an icon. It covers url only: an entry with {link} marks
 * in its message must still name their targets in links.
 */
const leadIcon = { icon: 'ri-user-search-line', url: lead };
/**
 * The marked words and the entry as a whole go to the same page, and no id is taken from the
 * details.
 */
const premium = { icon: 'ri-vip-crown-line', links: [() => '/premium_leads'], url: () => '/premium_leads' };

/** The report is the tenant's as long as the tenant pays for it and it isn't finished. */
const report: FeedLink = ({ application_id, screening_id, screening_payment_responsible, is_ready }) =>
  application_id && screening_id && (screening_payment_responsible !== ScreeningPayer.Tenant || is_ready)
    ? ScreeningRoute.View(Number(screening_id), Number(application_id))
    : null;
/**
 * Screening entries inherit report as their url and have no target while it gives null. With
 * screening 7, application 3 and the tenant as payer, the result is null until is_ready is set;
 * with another payer it is ScreeningRoute.View(7, 3) at once. An entry that must not open the
 * report has to override url after the spread, as ScreeningNotFound does with undefined.
 */
const screening = { icon: 'ri-bar-chart-box-line', url: report };

/** Connections, leads, applications and screenings. */
export const landlordPeopleFeed: FeedKindConfigMap = {
  [FeedType.InvitationNewConnection]: {
    ...connection,
    title: $localize`New connection request`,
    message: $localize`You received a new connection request from {b}{senderFullName}{/b}`,
    url: contacts,
  },
  [FeedType.InvitationAcceptConnection]: {
    ...connection,
    title: $localize`Connection accepted!`,
    message: $localize`{role} {user_name} has accepted the connection request. Now you are set up and can collaborate within {brand}.`,
    words: roleWord,
    url: contact,
  },
  [FeedType.InvitationDeclineConnection]: {
    ...connection,
    color: 'danger',
    title: $localize`Connection declined!`,
    message: $localize`The {role} {user_name} has declined the connection request. If you have sent this request to a wrong person, check the email address and re-send the connection request!`,
    words: roleWord,
    url: contact,
  },
  [FeedType.InvitationLandlordFromProfessional]: {
    ...waiting,
    message: $localize`{b}{name}{/b} is waiting for your connection request. Connect the Service Pro to share maintenance requests and pay them online.`,
  },
  [FeedType.InvitationLandlordFromTenant]: {
    ...waiting,
    message: $localize`{b}{name}{/b} is waiting for your connection request. Connect the tenant to share the lease agreement, accept online payments, receive maintenance requests, and much more.`,
  },
  [FeedType.InvitationLandlordFromOwner]: {
    ...waiting,
    message: $localize`{b}{name}{/b} is waiting for your connection request. Connect the owner to share an owner agreement, transact online, and much more.`,
    // Adds a condition to the shared one: without is_manager in the details the request does not
    // count as open. Calling waiting.isOpen instead of copying it means that a change there holds
    // here too.
    isOpen: (details) => waiting.isOpen(details) && !!details['is_manager'],
  },
  [FeedType.ContactRemoved]: {
    ...connection,
    color: 'neutral',
    title: $localize`Connection has been disabled`,
    message: $localize`{b}{senderFullName}{/b} has deleted {b}{brand}{/b} account. The connection has been disabled.`,
    url: contact,
  },
  [FeedType.InvitationNewShare]: {
    ...connection,
    title: $localize`New lease connection request`,
    message: $localize`You received a new lease connection request from {b}{senderFullName}{/b} for {b}{property_info}{/b}`,
    url: contact,
  },
  [FeedType.InvitationAcceptShare]: {
    ...connection,
    title: $localize`Lease connection request accepted`,
    message: $localize`Your lease connection request was accepted by {b}{receiverFullName}{/b}`,
    url: contact,
  },
  [FeedType.InvitationDeclineShare]: {
    ...connection,
    color: 'danger',
    title: $localize`Lease connection request declined`,
    message: $localize`You have disabled the connection with {b}{client_name}{/b}.`,
    url: contact,
  },
  [FeedType.ConnectionRemoved]: {
    ...connection,
    color: 'neutral',
    title: $localize`Connection has been disabled`,
    message: $localize`You have disabled the connection with {b}{client_name}{/b}.`,
  },
  [FeedType.NewLead]: {
    ...leadIcon,
    title: $localize`New lead`,
    message: $localize`You received a new lead from a prospective tenant. Please, check your {link}lead{/link} to learn more.`,
    links: [lead],
  },
  [FeedType.ListingLead]: {
    ...leadIcon,
    title: $localize`New lead`,
    message: $localize`You have a {link}new potential tenant{/link} interested in {b}{listing_name}!{/b} See more details and invite them to apply on the Leads page.`,
    links: [lead],
  },
  [FeedType.ListingQuestion]: {
    ...leadIcon,
    title: $localize`New question`,
    message: $localize`You received a new question for listing {link}{b}{listing_name}{/b}{/link} , {i}{listing_address}{/i} . Please, check your {if has_leads_option}{link}lead{/link}{/if}{if not has_leads_option} email {/if} to learn more.`,
    links: [listing, lead],
  },
  [FeedType.TourRequest]: {
    ...leadIcon,
    title: $localize`New tour request`,
    message: $localize`You received a new tour request for listing {link}{b}{listing_name}{/b}{/link}{if listing_address}, {i}{listing_address}{/i}{/if} . Please, check your {if has_leads_option}{link}lead{/link}{/if}{if not has_leads_option} email {/if} to learn more.`,
    links: [listing, lead],
  },
  [FeedType.ContactForm]: {
    ...leadIcon,
    title: $localize`New message`,
    message: $localize`{b}{sender}{/b} sent you a message via a contact form on {link}your listing website.{/link} Please, check your {if has_leads_option}{link}lead{/link}{/if}{if not has_leads_option} email {/if} to learn more.`,
    // The || gives an empty lead_name the substitute as well, not just a missing one. The site
    // link below works alike: an empty or missing site_url gives null but keeps its place in the
    // array, so lead stays second.
    words: ({ lead_name }) => ({ sender: lead_name || $localize`Prospective tenant` }),
    links: [({ site_url }) => String(site_url ?? '') || null, lead],
  },
  [FeedType.MatchingLeads]: {
    ...leadIcon,
    title: $localize`Matching leads`,
    message: $localize`Good news! {text}! See more details and invite them to apply on the {link}Leads{/link} page.`,
    // The whole sentence is built here because its wording depends on the number; the message only
    // places it at {text}. A count of 3, also as the string '3', gives the plural, and 1 gives the
    // singular.
    words: ({ count }) => ({
      text:
        Number(count) > 1
          ? $localize`There are ${String(count)}:count: new potential tenants that match your listings`
          : $localize`There is ${String(count)}:count: new potential tenant that matches your listings`,
    }),
    links: [() => LeadRoute.List],
    // Replaces the url from leadIcon, since this entry speaks of matches in general and not of a
    // single lead to open.
    url: () => LeadRoute.List,
  },
  [FeedType.PremiumLeadFound]: {
    ...premium,
    title: $localize`Premium lead`,
    message: $localize`Hey {user_name}, {br} Good news! We found a potential tenant that seems to match your rental at {listing_name}! {link}Check it out{/link}`,
  },
  [FeedType.PremiumLeadsMatches]: {
    ...premium,
    title: $localize`Premium leads`,
    message: $localize`Good news! {link}Premium Leads{/link} has found new tenants that seem to match your listings!`,
  },
  [FeedType.NewApplication]: {
    icon: 'ri-file-user-line',
    title: $localize`New application`,
    message: $localize`You received a new application from {tenant_name} for {html property_info} .`,
    url: linkTo(ApplicationRoute.View, 'application_id'),
    // Loaded on demand like the connection buttons. The component reads application_id from the
    // item's details, the same key that the url above uses.
    buttons: () => import('./request-screening.component').then((file) => file.RequestScreeningComponent),
    // The flag in the details alone decides whether the screening offer is open; !! turns a
    // missing flag into false.
    isOpen: ({ display_screening_request_section }) => !!display_screening_request_section,
  },
  [FeedType.ListingExpired]: {
    icon: 'ri-home-heart-line',
    color: 'danger',
    title: $localize`Listing expired`,
    message: $localize`Your listing {link}{b}{listing_title}{/b}{/link} has expired 30 days after the activation.`,
    links: [() => ListingRoute.List],
    // Goes to the list, as does the {link} in the message, so the details need no listing_id for
    // this entry.
    url: () => ListingRoute.List,
  },
  [FeedType.ScreeningRequestInfo]: {
    ...screening,
    color: 'info',
    title: $localize`Screening authorization request sent`,
    message: $localize`The screening report is in progress for the applicant {applicant_name} for {property_info}.`,
  },
  [FeedType.ScreeningInProgress]: {
    ...screening,
    color: 'progress',
    title: $localize`Screening report in progress`,
    message: $localize`The screening report is in progress for the applicant {applicant_name} for {property_info}.`,
  },
  [FeedType.ScreeningSuspended]: {
    ...screening,
    color: 'danger',
    title: $localize`Suspended background check`,
    message: $localize`Suspended background check for the {applicant_name} for {property_info} !!!{br}The applicant did not respond within seven days and the report was suspended. Refer applicant to the{br}{link}Applicant Portal{/link} to submit their information if they missed Checkr automated emails.{br}Once all exceptions are resolved, the report resumes.`,
    links: [({ portal_url }) => String(portal_url ?? '') || null],
  },
  [FeedType.ScreeningCompleted]: {
    ...screening,
    title: $localize`Screening report is ready`,
    message: $localize`The {package_name} screening report for {applicant_name} is ready. {if does_expire} The report expires in 30 days. {/if}`,
    // A finished report opens for the landlord whoever pays, so is_ready is set after the spread
    // and wins over a false or missing value in the details. The ids are still needed: without
    // screening_id or application_id the result is null.
    url: (details) => report({ ...details, is_ready: true }),
  },
  [FeedType.ScreeningIdRequired]: {
    ...screening,
    color: 'warning',
    title: $localize`Screening report error`,
    message: $localize`Date of birth mismatch detected in the background check for the {applicant_name} for {property_info}. {br}The applicant was emailed with a link to upload a copy of their photo ID.`,
  },
  [FeedType.ScreeningLandlordRequested]: {
    ...screening,
    color: 'info',
    title: $localize`Screening request sent`,
    message: $localize`The request has been sent to an applicant {applicant_name} for {property_info}. {payer}`,
    // Picks the sentence for {payer} by the same payer value that report checks. For an amount of
    // 40 the tenant's version says that $40 is required to run the report; any other payer value,
    // a missing one included, takes the landlord's version. The first $ is the currency sign, the
    // second opens the placeholder.
    words: ({ screening_payment_responsible, amount }) => ({
      payer:
        screening_payment_responsible === ScreeningPayer.Tenant
          ? $localize`An applicant will need to pay $${String(amount)}:amount: required to run the report.`
          : $localize`You’ll be charged $${String(amount)}:amount: only if an applicant successfully run the screening report.`,
    }),
  },
  [FeedType.ScreeningNotFound]: {
    ...screening,
    color: 'neutral',
    title: $localize`Nova report`,
    message: $localize`{b}IMPORTANT!{/b} The applicant could not be found in the database overseas. The {link}report{/link} was unsuccessful and the credit card will not be charged.`,
    links: [linkTo(ApplicationRoute.View, 'application_id')],
    url: undefined,
  },
  [FeedType.ScreeningRequestCanceled]: {
    ...screening,
    color: 'info',
    title: $localize`Screening request is declined`,
    message: $localize`The applicant {canceler_name} has canceled a {package_name} screening report request in regards to the submitted application for the {property_info}.`,
  },
  [FeedType.ScreeningRequestAutoCanceled]: {
    ...screening,
    color: 'info',
    title: $localize`Screening report canceled`,
    message: $localize`No actions have been taken from the {applicant_name} side. The {package_name} screening report request canceled automatically.`,
  },
};
