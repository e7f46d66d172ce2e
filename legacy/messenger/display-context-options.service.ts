/*
 * Decides which entries the menu of one message shows, from the kind of the message, the state and
 * channel of its thread and the permissions of the user. Edit and delete share mayChange, which
 * also asks whose message it is and whether its creation time still allows a change.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import type { Message, Thread } from '@app/features/messenger/api/message';
import { isMessageChangeable } from '@app/features/messenger/api/messenger-const';
import type { StoreService } from '../core/user/store.service';
import { channelOf, type MessengerService } from './messenger.service';
import { MessengerChannelName as Channel, MessengerThreadType as Type } from './messenger-names';

/** What the menu of a message offers. */
export class DisplayContextOptionsService {
  static readonly $inject = ['MessengerService', 'StoreService'];

  constructor(
    private readonly messengerService: MessengerService,
    private readonly storeService: StoreService,
  ) {}

  displayEditOption(thread: Thread, message: Message): boolean {
    return !message.system_type && this.mayChange(thread, message, PermissionAction.Create);
  }

  displayReplyOption(thread: Thread, { system_type }: Message): boolean {
    return !system_type && this.isOpen(thread) && this.messengerService.hasAccess(thread, PermissionAction.Delete);
  }

  /**
   * A message of files alone has no text to copy. The thread plays no part in the answer.
   */
  displayCopyOption(_thread: Thread, { body, system_type }: Message): boolean {
    return !system_type && !!body;
  }

  /** Not out of what several say to each other. */
  displayForwardOption(thread: Thread, { system_type }: Message): boolean {
    const isGroup = [Type.team, Type.maintenanceRequests].includes(thread.type as never);
    return !system_type && !isGroup && !thread.meta.is_archived && this.messengerService.hasAccess(thread, PermissionAction.Create);
  }

  displayDeleteOption(thread: Thread, message: Message): boolean {
    return this.mayChange(thread, message, PermissionAction.Delete);
  }

  displayMarkAsUnreadOption(thread: Thread, { sender, system_type }: Message): boolean {
    const isOther = sender?.owner?.id !== Number(this.storeService.auth.id);
    // In the admins channel a message from anybody but the signed-in user counts, even one without
    // a sender; in other channels the sender must have a contact.
    const isHeard = channelOf(thread) === Channel.admins ? isOther : !!sender?.contact;
    return !system_type && isHeard && !thread.meta.is_archived && this.messengerService.hasAccess(thread, PermissionAction.Create);
  }

  private isOpen(thread: Thread): boolean {
    // The refusal is the reason that the message field shows; a thread without one is open.
    return !this.messengerService.refusal(thread);
  }

  private mayChange(thread: Thread, message: Message, action: PermissionAction): boolean {
    const isOwn = this.messengerService.isMyMessage(thread, message) && isMessageChangeable(message.created_at);
    // In the leads channel not even one's own recent message can be changed, whatever the
    // permissions say.
    const isElsewhere = channelOf(thread) === Channel.leads;
    return isOwn && !isElsewhere && this.isOpen(thread) && this.messengerService.hasAccess(thread, action);
  }
}
