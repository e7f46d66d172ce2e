/*
 * Collects what a professional's feed can show. Payment and affiliate entries come from common
 * maps, and welcome, connection, maintenance, job, review and profile entries are added here.
 * Entries are fixed data apart from small functions that give a target, a word or the open state.
 */
import { ContactRoute } from '@app/features/contacts/contact/api/contact-route';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { FeedType } from '../../api/feed-type';
import { type FeedDetails, type FeedKindConfigMap, linkTo } from '../../shared/feed-kind';
import { affiliateFeed } from '../common/affiliate-feed';
import { paymentFeed } from '../common/payment-feed';

/**
 * A fixed path wrapped in a function, since links and url expect one.
 */
const profile = () => '/settings/business/profile';
/**
 * Target of both review entries and of the deactivated profile, so changing this path moves all
 * three.
 */
const jobPreferences = () => '/settings/business/job_preferences';
/**
 * Opens one request by the maintenance_request_id in the details, which is a different key from
 * the maintenance_request_number printed in the message.
 */
const request = linkTo(MaintenanceRoute.View, 'maintenance_request_id');
/**
 * Base for both review entries: the marked words and the entry itself lead to the same settings
 * page.
 */
const review = { icon: 'ri-star-line', links: [jobPreferences], url: jobPreferences };

/**
 * The spreads come first, so an entry below replaces a common one of the same feed type, and
 * affiliateFeed wins over paymentFeed. An entry is replaced whole, not merged property by
 * property.
 */
export const kinds: FeedKindConfigMap = {
  ...paymentFeed,
  ...affiliateFeed,
  [FeedType.ProfessionalWelcome]: {
    icon: 'ri-home-smile-line',
    title: $localize`Welcome!`,
    message: $localize`Welcome to {brand}, your personal cloud office for all your work information. In this news feed you'll get a real-time notifications so you don't miss important messages.{br}{br}To start using {brand}:{br}-fill in your {link}business profile{/link}{br}-accept landlord/property manager {link}connection request{/link}{br}-receive {link}maintenance requests{/link}{br}If you have any questions, our {link}support team{/link} is ready to help.`,
    links: [profile, () => ContactRoute.List, () => MaintenanceRoute.List, () => '/support'],
  },
  [FeedType.ProfessionalConnectionRequest]: {
    icon: 'ri-user-add-line',
    color: 'progress',
    title: $localize`Connection request`,
    message: $localize`You received a new connection request from {b}{senderFullName}.{/b}`,
    // Fetched on the first call; later calls reuse the loaded module.
    buttons: () => import('./professional-invitation-connection.component').then((file) => file.ProfessionalInvitationConnectionComponent),
    // Open only until an answer or a deletion: with declined_at filled the result is false,
    // whatever the other two hold.
    isOpen: ({ accepted_at, declined_at, deleted_at }: FeedDetails) => !accepted_at && !declined_at && !deleted_at,
  },
  [FeedType.NewMaintenanceRequest]: {
    icon: 'ri-tools-line',
    color: 'warning',
    title: $localize`New maintenance request`,
    message: $localize`You received a new maintenance request #{maintenance_request_number} from {b}{creator_name}{/b} regarding {i}{maintenance_request_title}{/i} for {html property_info} . Check it out!`,
    url: request,
  },
  [FeedType.NewJob]: {
    icon: 'ri-briefcase-line',
    title: $localize`New job`,
    message: $localize`There is a new job found, that match your search criteria. Check it out! You can alter the Provided Services in your {link}Business Profile{/link} .`,
    links: [profile],
    // The entry leads to the search, while the {link} in its message leads to the business
    // profile, where the provided services can be altered.
    url: () => MaintenanceRoute.Search,
  },
  [FeedType.ReviewReceived]: {
    ...review,
    title: $localize`New review`,
    message: $localize`You have received a new rate & review regarding a maintenance request #{reviewable_id} {reviewable_title} from a {reviewer_role} {reviewer_name}. Please {link}visit your site{/link} to check it out.`,
  },
  [FeedType.ReviewReceivedInactiveSite]: {
    ...review,
    title: $localize`New review`,
    message: $localize`You have received a new rate & review regarding a maintenance request #{reviewable_id} {reviewable_title} from a {reviewer_role} {reviewer_name}. Please activate {link}your site{/link} to check it out.`,
  },
  [FeedType.ProfessionalProfileDeactivated]: {
    icon: 'ri-home-smile-line',
    color: 'info',
    title: $localize`Profile information looking suspicious`,
    message: $localize`{reason}{br} Please check the profile information and activate your business profile again.`,
    // A reason in the details is shown as it is. Only null or undefined brings the general
    // sentence, so an empty text would leave the place before the line break empty.
    words: ({ reason }) => ({ reason: String(reason ?? $localize`Your business profile has been rejected due to a reported issue.`) }),
    url: jobPreferences,
  },
};
