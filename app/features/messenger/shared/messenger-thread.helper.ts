import { type Message, type MessengerContact, type MessengerPerson, type Thread } from '../api/message';
import { MessengerChannelName, MessengerThreadType } from '../api/messenger-channel';
import { mentionName } from '../api/message-text';

/** An account that can be mentioned. */
export type MentionUser = NonNullable<MessengerPerson['owner']>;

const channels: Partial<Record<MessengerThreadType, MessengerChannelName>> = {
  [MessengerThreadType.MaintenanceRequests]: MessengerChannelName.Workorders,
  [MessengerThreadType.MaintenanceRequestsBidding]: MessengerChannelName.Biddings,
};

/** Private threads have a channel for each role: whoever opens one knows no other. */
export const isInChannel = ({ type }: Thread, channel: MessengerChannelName): boolean =>
  channels[type] ? channels[type] === channel : !Object.values(channels).includes(channel);

export const senderName = ({ sender, sender_name }: Message): string => sender?.contact?.name ?? sender_name;

export class MessengerThreadHelper {
  /** The other one, as the user knows them. */
  static getParticipant(user: { id?: number | string }, thread: Thread | undefined): MessengerContact | undefined {
    const others = thread?.participants.filter(({ owner }) => owner?.id !== Number(user.id));
    return thread?.client ?? others?.find(({ contact }) => contact)?.contact ?? undefined;
  }

  static getMentionsNames(users: readonly MentionUser[]): string[] {
    return users.map(({ name }) => mentionName(name));
  }
}
