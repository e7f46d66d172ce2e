/*
 * Describes the landlord's notices about leases, insurance, repairs, invoices, faster payments and
 * the website domain. Each entry is plain data plus small functions that receive the item's
 * details and return an address or extra words. Shared pieces are spread first, so that an entry's
 * own properties win. Values from words fill placeholders that the details lack or give in another
 * form, such as singular and plural. Where a message has {link} pairs, links lists their targets
 * in the same order, so moving a link in a text means moving its target too.
 */
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { RecurringRoute } from '@app/features/accounting/recurring/api/recurring-route';
import { OwnerRoute, TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { FeedType } from '../../api/feed-type';
import { type FeedDetails, type FeedKindConfigMap, type FeedLink, linkTo } from '../../shared/feed-kind';

/**
 * Builds the address of a lease from either spelling of the ids. The default applies only when
 * tenant_id or lease_id is undefined, and it works because the camel-case name is read before it.
 * With tenant_id '12', lease_id '34' and the tab agreement, the result ends in
 * /12/leases/34?tab=agreement; without a tab the empty string adds no query. If either id is
 * missing or 0 there is no address, and null is returned.
 */
const leasePage =
  (tab = ''): FeedLink =>
  ({ tenantId, tenant_id = tenantId, leaseId, lease_id = leaseId }) =>
    tenant_id && lease_id ? `${TenantRoute.Main}/${Number(tenant_id)}/leases/${Number(lease_id)}${tab && `?tab=${tab}`}` : null;

/**
 * Makes a words function for the count under the given key. The count may be text: '1' becomes the
 * number 1 and gives the singular, while 0, 5 or a missing count give the plural. The word is
 * returned as days, so the message has to keep the count under another name, as {num_days} {days}
 * does.
 */
const dayWord = (key: string) => (details: FeedDetails) => ({ days: Number(details[key]) === 1 ? $localize`day` : $localize`days` });
/**
 * Noun and verb change together: number 1 reads as 1 tenant invoice is due, number 3 as 3 tenant
 * invoices are due. A missing number turns into NaN and takes the plural.
 */
const invoiceWords = ({ number }: FeedDetails) =>
  Number(number) === 1 ? { invoices: $localize`invoice`, are: $localize`is` } : { invoices: $localize`invoices`, are: $localize`are` };

/**
 * Only the icon is shared, because the lease notices differ in colour and target; the owner
 * agreement and property insurance notices borrow it too.
 */
const lease = { icon: 'ri-file-list-3-line' };
/**
 * Both insurance notices open the lease on its insurance tab. The function is made once here and
 * reads the ids anew from the details of each item.
 */
const insured = { icon: 'ri-shield-check-line', title: $localize`Renters Insurance`, url: leasePage('insurance') };
const money = { icon: 'ri-money-dollar-circle-line' };
/**
 * The three reminders speak of a number of invoices and not of one, so they lead to the list. The
 * const assertion on the colour keeps its literal type through the spread.
 */
const reminder = { ...money, color: 'info' as const, words: invoiceWords, url: () => TransactionRoute.List };
/**
 * Used in two ways: as the address of a notice and as the target of a link within its text. Both
 * need maintenance_request_id in the details.
 */
const request = linkTo(MaintenanceRoute.View, 'maintenance_request_id');
/**
 * Every entry that spreads this opens the request it is about, so a new repair kind must come with
 * maintenance_request_id or replace the url.
 */
const repair = { icon: 'ri-tools-line', url: request };
/**
 * Ignores the details, which lets one function serve the welcome text, the faster payments notices
 * and the domain error.
 */
const support = () => '/support/add/scenario';
/**
 * The only target of the welcome text that depends on the item: the details have to bring faq_url,
 * whereas the other five targets are fixed.
 */
const faq: FeedLink = ({ faq_url }) => String(faq_url);
/**
 * The notice itself leads to the payment settings, while a {link} in its text leads to support.
 * The eligible and approved texts contain no such link and send the user to the settings section
 * in words.
 */
const faster = { icon: 'ri-speed-up-line', url: () => '/settings/payments', links: [support] };
/**
 * Carries no address; the domain notices offer their targets only through the link in the text.
 */
const domain = { icon: 'ri-global-line' };

/** Leases, repairs, invoices and what else happens around the homes. */
export const landlordHomesFeed: FeedKindConfigMap = {
  [FeedType.Welcome]: {
    icon: 'ri-home-smile-line',
    title: $localize`Welcome!`,
    message: $localize`We're so glad you're here.{br}{br}Welcome to {brand}, your personal property management tool. This is your news feed, where you'll see all your notifications in real-time. Feel free to check it regularly so you don't miss anything important.{br}{br}Here are some tips to get you started with {brand}:{br}• Add a {link}rental property{/link}{br}• {link}Invite{/link} and connect with tenants{br}• Verify your {link}identity{/link}{br}• Set up {link}online payments{/link}{br}{br}Have fun! If you have any questions, feel free to browse our {link}FAQ{/link} or reach out to our {link}support team{/link} .`,
    links: [() => PropertyRoute.Add, () => TenantRoute.List, () => '/settings/verification', () => '/settings/payments', faq, support],
  },
  [FeedType.LeaseExpireToday]: {
    ...lease,
    color: 'danger',
    title: $localize`Lease has expired!`,
    message: $localize`The Lease #{lease_number} for {tenant_name} has expired today.`,
    url: leasePage(),
  },
  [FeedType.LeaseExpire]: {
    ...lease,
    color: 'warning',
    title: $localize`Lease expiration reminder!`,
    message: $localize`The Lease #{lease_number} for {tenant_name} expires in {num_days} {days} on {lease_end_date}.`,
    words: dayWord('num_days'),
    url: leasePage(),
  },
  [FeedType.LeaseSign]: {
    ...lease,
    title: $localize`Lease Agreement signed!`,
    message: $localize`{tenantName} has signed a Lease Agreement #{leaseName} for {property_info}`,
    url: leasePage('agreement'),
  },
  [FeedType.LeaseIncreaseRentReminder]: {
    ...lease,
    color: 'warning',
    title: $localize`Rent Increase reminder`,
    message: $localize`Rent Increase reminder for the {tenant_name} at {property_info} starts on {start_on}.`,
  },
  [FeedType.LeaseIncreaseRentSuccess]: {
    ...lease,
    color: 'progress',
    title: $localize`Rent has been increased`,
    message: $localize`Rent has been increased for the {tenant_name} at {property_info}. New Rent amount is {new_amount}.`,
  },
  [FeedType.LeaseDecreaseRentReminder]: {
    ...lease,
    color: 'warning',
    title: $localize`Rent Decrease reminder`,
    message: $localize`Rent Decrease reminder for the {tenant_name} at {property_info} starts on {start_on}.`,
  },
  [FeedType.LeaseDecreaseRentSuccess]: {
    ...lease,
    color: 'warning',
    title: $localize`Rent has been decreased`,
    message: $localize`Rent has been decreased for the {tenant_name} at {property_info}. New Rent amount is {new_amount}.`,
  },
  [FeedType.LeasePurchasedInsurance]: {
    ...insured,
    message: $localize`Tenant {tenantName} has purchased the Renters Insurance for {property_info}. All belongings are protected if the rental unit is damaged in the event of fire, smoke, water or explosion.`,
  },
  [FeedType.LeaseAddInsurance]: {
    ...insured,
    message: $localize`You have requested Renters Insurance based on the Lease {link} #{leaseName}. {/link} Tenant {tenantName} has provided own Insurance information.`,
    links: [leasePage('insurance')],
  },
  [FeedType.NoticeSignByLandlord]: {
    icon: 'ri-file-text-line',
    color: 'info',
    title: $localize`Notice signed`,
    message: $localize`Important!!! {client_name} signed the notice {notice_title} for property {property_name} at {property_address}`,
    // Opens the conversation that the notice belongs to. Without a threadId there is nothing to
    // open and the result is null, whatever the channel is. Both values are unknown by type, so
    // they are made strings first, and then encoded so that a character such as & cannot break the
    // query: a threadId of a&b becomes a%26b.
    url: ({ threadId, channel }) =>
      threadId
        ? `${MessengerRoute.List}?threadId=${encodeURIComponent(String(threadId))}&channel=${encodeURIComponent(String(channel))}`
        : null,
  },
  [FeedType.OwnerAgreementSendToSign]: {
    ...lease,
    title: $localize`The Property Management Agreement sent to sign`,
    message: $localize`{manager_name} has sent {owners_name} an invitation to sign the property management agreement #{agreement_number}`,
    url: linkTo(OwnerRoute.View, 'owner_client_id'),
  },
  [FeedType.OwnerAgreementSignByOwner]: {
    ...lease,
    title: $localize`The Property Management Agreement signed`,
    message: $localize`The owner {owner_name} has signed the property management agreement #{agreement_number}.`,
    url: linkTo(OwnerRoute.View, 'owner_client_id'),
  },
  [FeedType.PropertyInsuranceExpiration]: {
    ...lease,
    color: 'danger',
    title: $localize`Property insurance expiration!`,
    message: $localize`Property {property_name} insurance will expire in {days} {days_word}`,
    // Here the count itself is called days, the very name under which dayWord returns its word.
    // The word is therefore moved to days_word, so that both fit into the message: days 1 gives 1
    // day, days 5 gives 5 days.
    words: (details) => ({ days_word: dayWord('days')(details).days }),
    url: linkTo((id) => `${PropertyRoute.Main}/${id}/view/financials`, 'property_id'),
  },
  [FeedType.EquipmentWarranty]: {
    icon: 'ri-fridge-line',
    color: 'warning',
    title: $localize`Warranty ends soon`,
    message: $localize`The warranty of equipment #{equipment_id} {if has_property}added for the {property_name} {/if}{if property_address}at {property_address} {/if}{if has_unit}at unit #{unit_name} {/if} expires in {count_days} days.`,
    url: linkTo((id) => `/equipment/${id}/view`, 'equipment_id'),
  },
  [FeedType.PaidServiceRentrange]: {
    icon: 'ri-file-chart-line',
    title: $localize`Rental Report!`,
    message: $localize`Rental Report for the {property_info} is ready! {link}Check it out{/link}`,
    links: [({ reportLink }) => String(reportLink ?? '') || null],
  },
  [FeedType.NewMaintenanceRequest]: {
    ...repair,
    color: 'warning',
    title: '{title}',
    message: $localize`{if not is_given}You received a new maintenance request #{maintenance_request_number} from {b}{creator_name}{/b}{/if}{if is_given}{b}{creator_name}{/b} has assigned you the maintenance request #{maintenance_request_number}{/if} regarding {i}{maintenance_request_title}{/i} for {html property_info} . {if is_yours}It is assigned to you. {/if}Check it out!`,
    // Picks the title and settles which sentences of the message appear. An assigned request
    // already says so in its first sentence, so is_yours is turned off for it: with both flags set
    // the result is false, and the text does not say the same thing twice. With only is_yours set,
    // the extra sentence stays. The result reuses the name of the raw flag, so the effect relies
    // on words taking precedence over the details.
    words: ({ is_given, is_yours }) => ({
      title: is_given ? $localize`Request assigned to you` : $localize`New maintenance request`,
      is_yours: !!is_yours && !is_given,
    }),
    // Imported inside a function, so the code of these buttons is fetched only when a notice needs
    // them and does not burden the rest of the feed.
    buttons: () => import('./maintenance-feed-request-actions.component').then((file) => file.MaintenanceFeedRequestActionsComponent),
    // A missing, null or zero flag counts as false; the double negation makes a real boolean of
    // the unknown value.
    isOpen: ({ show_add_service_pro_buttons }) => !!show_add_service_pro_buttons,
  },
  [FeedType.MaintenanceResolved]: {
    ...repair,
    title: '{title}',
    message: $localize`{resolver_name} has resolved the maintenance request #{maintenance_request_number} {if has_property} for the {html property_info}{/if} . Check it out!`,
    // The same event has two titles: a resolution that still awaits review is announced as work to
    // review, and without the flag it counts as resolved. The message is the same for both.
    words: ({ is_for_review }) => ({ title: is_for_review ? $localize`Work to review` : $localize`Request resolved` }),
  },
  [FeedType.MaintenanceJobMessage]: {
    ...repair,
    title: $localize`New message about a job`,
    message: $localize`You have a new message from {b}{sender_name}{/b} regarding a posted job invitation for the maintenance request {link} #{maintenance_request_number} {/link} .`,
    links: [request],
  },
  [FeedType.MaintenanceApprovalDecided]: {
    ...repair,
    title: $localize`Owner's decision`,
    message: $localize`{owner_name} has {decision} the maintenance request {link}#{maintenance_request_number}{/link}{if amount} for {amount}{/if}.`,
    // The decision is a word inside the sentence, so it is translated apart from it. Anything but
    // a truthy is_approved reads as declined, a missing flag included.
    words: ({ is_approved }) => ({ decision: is_approved ? $localize`approved` : $localize`declined` }),
    links: [request],
  },
  [FeedType.MaintenanceJobExpired]: {
    ...repair,
    color: 'danger',
    title: $localize`Job expired`,
    message: $localize`The posted job for the maintenance request {link}#{maintenance_request_number}{/link} has ended, and nobody was hired.`,
    links: [request],
  },
  [FeedType.TransactionCreatedByProfessional]: {
    ...money,
    title: $localize`New invoice`,
    message: $localize`You received {html amount} {category_name} invoice from {client_name} for {link} {order_id} {/link} at {html property} .`,
    links: [request],
    url: request,
  },
  [FeedType.TransactionPaymentTransferred]: {
    ...money,
    color: 'warning',
    title: $localize`TRANSFER`,
    message: $localize`You have transferred {link}{html description}{/link} from {b}{source}{/b} to {b}{destination}{/b} .`,
    links: [() => TransactionRoute.List],
  },
  [FeedType.TransactionRecurringLastInvoicePosted]: {
    ...money,
    color: 'info',
    title: $localize`The last automatic invoice has been published`,
    message: $localize`The last automatic invoice of {amount} {category} has been published for a tenant {payer_name}.`,
    url: linkTo((id) => `${RecurringRoute.List}?search=${encodeURIComponent(id)}`, 'recurring_id'),
  },
  [FeedType.InvoiceRemindLandlordForDue]: {
    ...reminder,
    title: $localize`Tenant invoice due today`,
    message: $localize`This is the courtesy notice to remind you that {number} tenant {invoices} {are} due today.`,
  },
  [FeedType.InvoiceRemindLandlordForOverdue]: {
    ...reminder,
    title: $localize`Tenant's invoice is overdue`,
    message: $localize`This is the courtesy notice to remind you that {number} tenant {invoices} {are} overdue as today.`,
  },
  [FeedType.InvoiceRemindLandlordInvoicesPosted]: {
    ...reminder,
    title: $localize`Tenant invoices posted today`,
    message: $localize`This is a notice to remind you that {number} tenant {invoices} {are} posted today.`,
  },
  [FeedType.FasterPaymentsEligible]: {
    ...faster,
    title: $localize`Faster payments`,
    message: $localize`Great news! Your account is now eligible for Faster Payments, allowing you to receive rent payments in just 2-3 business days. To apply, press the {b}"Request" button{/b} on {b}"Faster payments"{/b} section.`,
  },
  [FeedType.FasterPaymentsApproved]: {
    ...faster,
    title: $localize`Faster payments approved`,
    message: $localize`We are excited to inform you that Faster Payments have been successfully approved for your account. To complete the process, press the {b}"Enroll"{/b} button on {b}"Faster payments"{/b} section and agree to the terms of use.`,
  },
  [FeedType.FasterPaymentsEnabled]: {
    ...faster,
    title: $localize`Faster payments enabled`,
    message: $localize`Good news! You have enabled the faster ACH payments for your account. If you have any questions, please contact our {link}Tech Support Team{/link} .`,
  },
  [FeedType.FasterPaymentsDeclined]: {
    ...faster,
    color: 'danger',
    title: $localize`Faster payments declined`,
    message: $localize`We regret to inform you that your Faster Payments request cannot be approved. Please contact our {link}Tech Support Team{/link} for further details.`,
  },
  [FeedType.FasterPaymentsDeactivated]: {
    ...faster,
    color: 'danger',
    title: $localize`Faster payments ended`,
    message: $localize`Faster Payments has been deactivated. Please contact our {link}Tech Support Team{/link} for further details.`,
  },
  [FeedType.DomainNameservers]: {
    ...domain,
    color: 'warning',
    title: $localize`Your website's domain`,
    message: $localize`Please login to your domain host account and change the existing nameservers into those which are provided to you in {link}Domain Settings{/link} .`,
    links: [() => '/settings/website/domain'],
  },
  [FeedType.DomainDnsError]: {
    ...domain,
    color: 'danger',
    title: $localize`Your website's domain`,
    message: $localize`Unfortunately, we could not map your domain as your DNS records seem to be set incorrectly. If these records are correct, please submit a {link}ticket{/link} .`,
    links: [support],
  },
};
