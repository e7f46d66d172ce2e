/*
 * Describes the messenger's channels for landlords: wording, icon, counter and link of each. The
 * full list is built once when the module loads, and `landlordChannels` keeps those that the given
 * record marks as existing. Filtering preserves the order, so moving an entry in the list moves it
 * for everybody.
 */
import { CounterType } from '@app/core/counters/counter-type';
import { MessengerChannelName as Channel, type MessengerChannels } from './messenger-channel';
import { MessengerRoute } from './messenger-route';

export interface LandlordChannel {
  name: Channel;
  /** One short word does. */
  label: string;
  title: string;
  icon: string;
  counter: CounterType;
  link: string;
}

/**
 * Derives the link from the name: the publications have a route of their own, all others share the
 * main one and differ by the `channel` parameter.
 */
const channel = (name: Channel, label: string, title: string, icon: string, counter: CounterType): LandlordChannel => ({
  name,
  label,
  title,
  icon,
  counter,
  link: name === Channel.Publications ? MessengerRoute.Publications : `${MessengerRoute.Main}?channel=${name}`,
});

/**
 * These texts are evaluated on import, so translations loaded at runtime have to be in place
 * before that.
 */
const channels: readonly LandlordChannel[] = [
  channel(Channel.Admins, $localize`Team`, $localize`Your team`, 'ri-team-line', CounterType.MessagesAdmin),
  channel(Channel.Tenant, $localize`Tenant`, $localize`Tenants`, 'ri-user-3-line', CounterType.MessagesTenant),
  channel(Channel.Professional, $localize`Pros`, $localize`Service pros`, 'ri-hammer-line', CounterType.MessagesProfessional),
  channel(Channel.Owner, $localize`Owners`, $localize`Owners`, 'ri-key-2-line', CounterType.MessagesOwner),
  channel(Channel.Publications, $localize`Board`, $localize`Property boards`, 'ri-megaphone-line', CounterType.BoardPosts),
  channel(
    Channel.Workorders,
    $localize`Repairs`,
    $localize`Maintenance requests`,
    'ri-tools-line',
    CounterType.MaintenanceRequestsMessages,
  ),
  channel(Channel.Biddings, $localize`Jobs`, $localize`Bids on jobs`, 'ri-briefcase-line', CounterType.MaintenanceRequestsBiddingsMessages),
  channel(Channel.Leads, $localize`Leads`, $localize`Leads`, 'ri-user-search-line', CounterType.LeadsMessages),
];

/** Of landlords and their teams, in the order in which they stand there. */
export const landlordChannels = (existing: Partial<MessengerChannels>): LandlordChannel[] => channels.filter(({ name }) => existing[name]);
