import {
  ARCHIVE_CHANNEL,
  MessengerChannelName as Channel,
  MessengerThreadType as Type,
} from '@app/features/messenger/api/messenger-channel';

/** As legacy screens call the channels of the messenger. */
export const MessengerChannelName = {
  admins: Channel.Admins,
  tenant: Channel.Tenant,
  professional: Channel.Professional,
  owner: Channel.Owner,
  workorders: Channel.Workorders,
  biddings: Channel.Biddings,
  leads: Channel.Leads,
  /** All that people of other roles have. */
  chat: Channel.Chat,
  archive: ARCHIVE_CHANNEL,
} as const;

export type ChannelName = (typeof MessengerChannelName)[keyof typeof MessengerChannelName];

export const MessengerThreadType = {
  privateClient: Type.PrivateClient,
  team: Type.Team,
  leads: Type.Leads,
  privateSubAdmin: Type.PrivateSubAdmin,
  maintenanceRequests: Type.MaintenanceRequests,
  maintenanceRequestsBidding: Type.MaintenanceRequestsBidding,
} as const;

/** Where the chosen channel is kept until the page is left. */
const ACTIVE_CHANNEL = 'activeChannel';

export const activeChannel = {
  read: (): ChannelName | undefined => Object.values(MessengerChannelName).find((name) => name === sessionStorage.getItem(ACTIVE_CHANNEL)),
  keep: (name: ChannelName): void => sessionStorage.setItem(ACTIVE_CHANNEL, name),
  forget: (): void => sessionStorage.removeItem(ACTIVE_CHANNEL),
};
