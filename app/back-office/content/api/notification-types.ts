/*
 * Declares feed and dash notifications as data for the shared content screens. Each ContentType
 * gives its address, its endpoint, its fields keyed by record property, and the texts to show.
 * Both spread the same audience fields, and both set isSent, for which content.states.ts adds a
 * view state.
 */
import { InfoType } from '@app/ui/display/info-type.options';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { paths, select, text } from './content-fields';
import type { ContentType } from './content-type';

/**
 * The label map below is a Record over this enum, so a new member does not compile until it has a
 * label there.
 */
export enum GlobalNotificationReceiver {
  All = 1,
  Landlord = 2,
  Tenant = 3,
  Pro = 4,
  Owner = 5,
}

export const globalNotificationReceiverI18n: Record<GlobalNotificationReceiver, string> = {
  [GlobalNotificationReceiver.All]: $localize`All`,
  [GlobalNotificationReceiver.Landlord]: $localize`Landlords/Property Managers`,
  [GlobalNotificationReceiver.Tenant]: $localize`Tenants`,
  [GlobalNotificationReceiver.Pro]: $localize`Service Pros`,
  [GlobalNotificationReceiver.Owner]: $localize`Owners`,
};

/**
 * Staff read other words than these values: system is offered as "The organization".
 */
export enum FeedNotificationType {
  SystemFeed = 'system',
  SponsoredFeed = 'sponsored',
}

/**
 * Spread into both types, so a change here reaches feed and dash alike. The choice for all
 * countries is put before the shared country options, which stay as they are for other forms.
 */
const audience = {
  receiver_type: select($localize`For`, transMapper<GlobalNotificationReceiver>(globalNotificationReceiverI18n), { isListed: true }),
  country: select($localize`Country`, [{ key: '', value: $localize`All countries` }, ...CountryOptions], { isOptional: true }),
};

/**
 * The key becomes the state name content_admin_feed, under which content.lazy-states.ts registers
 * the same address; change the two together.
 */
export const feeds: ContentType = {
  ...paths('/feed'),
  key: 'admin_feed',
  endpoint: '/admin/feeds',
  nameKey: 'name',
  isSent: true,
  fields: {
    name: text($localize`Feed title (visible to user)`, { max: 100, isListed: true }),
    type: select(
      $localize`Type`,
      transMapper({
        [FeedNotificationType.SystemFeed]: $localize`The organization`,
        [FeedNotificationType.SponsoredFeed]: $localize`Sponsored`,
      }),
      { isListed: true },
    ),
    ...audience,
    'details.text': { label: $localize`Description`, kind: 'rich', max: 2000, heading: $localize`Description` },
    'details.url': { label: $localize`External url`, kind: 'url' },
  },
  texts: {
    list: $localize`Feed notifications`,
    add: $localize`New feed`,
    edit: $localize`Edit feed`,
    empty: $localize`No feeds`,
    description: $localize`There are no feeds on this page.`,
    saved: $localize`Changes have been saved`,
    removal: {
      title: $localize`You're about to delete this feed`,
      description: $localize`Are you sure you want to delete it?`,
      done: $localize`Feed has been deleted`,
    },
    sending: { type: InfoType.Info, description: $localize`Send feed?`, done: $localize`Feed has been sent` },
  },
};

/**
 * The choices are spans such as a week, or never, and not dates, though the field that takes them
 * is called expires_on.
 */
const expirations = { day: $localize`A day`, week: $localize`A week`, month: $localize`A month`, never: $localize`Never` };

export const expirationOptions = transMapper(expirations);

/**
 * The block names two of the fields, button_text and button_link, by their keys, so a field
 * renamed in one place must be renamed in the other. An expiration may be left out, and the
 * placeholder then reads the same as the option "never". As with feeds, the key is part of the
 * state name: content_global_notification.
 */
export const dash: ContentType = {
  ...paths('/dash'),
  key: 'global_notification',
  endpoint: '/admin/global_notifications',
  nameKey: 'name',
  isSent: true,
  fields: {
    name: text($localize`Internal name`, { max: 100, isListed: true }),
    ...audience,
    expires_on: select($localize`Expiration Time`, expirationOptions, { isOptional: true, placeholder: $localize`Never` }),
    message: { label: $localize`Description`, kind: 'rich', max: 2000, heading: $localize`Description` },
    button_text: text($localize`Button text`, { max: 50 }),
    button_link: { label: $localize`Button link`, kind: 'url' },
  },
  block: {
    heading: $localize`Details button`,
    add: $localize`Add button`,
    remove: $localize`Remove`,
    keys: ['button_text', 'button_link'],
  },
  texts: {
    list: $localize`Dash notifications`,
    add: $localize`New notification`,
    edit: $localize`Edit notification`,
    empty: $localize`No notifications`,
    description: $localize`There are no notifications on this page.`,
    saved: $localize`Changes have been saved`,
    removal: {
      title: $localize`You're about to delete this notification`,
      description: $localize`Are you sure you want to delete it?`,
      done: $localize`Notification has been deleted!`,
      label: $localize`Remove`,
    },
    sending: { type: InfoType.Warning, description: $localize`Send notification?`, done: $localize`Notification has been sent` },
  },
};
