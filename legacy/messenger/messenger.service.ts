import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { PermissionService } from '@app/core/permissions/permission.service';
import { UserClientRole, UserLandlordMode, UserRole } from '@app/core/user/user-role';
import type { Message, Thread } from '@app/features/messenger/api/message';
import type { StoreService } from '../core/user/store.service';
import { type ChannelName, MessengerChannelName as Channel, MessengerThreadType as Type } from './messenger-names';

const channels: Partial<Record<string, ChannelName>> = {
  [Type.team]: Channel.admins,
  [Type.privateSubAdmin]: Channel.admins,
  [Type.leads]: Channel.leads,
  [Type.maintenanceRequests]: Channel.workorders,
  [Type.maintenanceRequestsBidding]: Channel.biddings,
  [UserClientRole.Tenant]: Channel.tenant,
  [UserClientRole.Professional]: Channel.professional,
  [UserClientRole.Owner]: Channel.owner,
  // Those whom tenants, owners and service pros write to.
  [UserClientRole.Client]: Channel.chat,
  [UserRole.Landlord]: Channel.chat,
};

/** Private ones stand where the role of the contact belongs. */
export function channelOf({ client, lead, meta, type }: Thread): ChannelName {
  if (meta.is_archived) return Channel.archive;
  // Leads themselves don't learn what the landlord calls them.
  if (lead?.id && !('name' in lead)) return Channel.chat;
  return channels[type] ?? channels[client?.role ?? ''] ?? Channel.tenant;
}

/** More than two may take part: it belongs to all of them. */
export const isGroup = ({ type }: Thread): boolean => type === Type.team || type === Type.maintenanceRequests;

/** What the user may do in a conversation. */
export class MessengerService {
  static readonly $inject = ['PermissionService', 'StoreService'];

  constructor(
    private readonly permissionService: PermissionService,
    private readonly storeService: StoreService,
  ) {}

  get isTeamMember(): boolean {
    return this.storeService.auth._isLandlordAdmin();
  }

  hasAccess(thread: Thread, action: PermissionAction): boolean {
    const isAmongColleagues = channelOf(thread) === Channel.admins;
    if (isAmongColleagues) return action !== PermissionAction.EditBoth;
    return this.permissionService.hasPermission(PermissionSection.Messages, action);
  }

  /** As whom the user may write there. The first is the usual one. */
  writersIn(thread: Thread): readonly number[] {
    const { auth } = this.storeService;
    const [own, account] = [Number(auth.id), Number(auth._masterOrSelf().id)];
    if (!this.isTeamMember || channelOf(thread) === Channel.admins) return [own];
    if (this.hasAccess(thread, PermissionAction.EditMain)) return [account];
    return this.hasAccess(thread, PermissionAction.EditBoth) ? [own, account] : [own];
  }

  isMyMessage(thread: Thread, { sender }: Message): boolean {
    return !!sender?.owner && this.writersIn(thread).includes(sender.owner.id);
  }

  /** In whose name messages are read: each for themself among colleagues. */
  readerIn(thread: Thread): number {
    const { auth } = this.storeService;
    return Number((channelOf(thread) === Channel.admins ? auth : auth._masterOrSelf()).id);
  }

  /** Why the user can only read there, as the key of a text; nothing when they may write. */
  refusal(thread: Thread): string {
    const owner = this.storeService.auth._masterOrSelf();
    const { client, lead, participants, type } = thread;
    const isIn = participants.some((person) => person.owner?.id === Number(owner.id));
    if (thread.meta.is_archived) return 'chat.attention.archived';
    if (!this.hasAccess(thread, PermissionAction.Create)) return 'chat.attention.no_right';
    if (type === Type.maintenanceRequests) {
      if (!isIn) return 'chat.attention.left';
      return participants.length > 1 ? '' : 'chat.attention.alone';
    }
    if (lead && !lead.id && participants.length === 1) return 'chat.attention.lead_deleted';
    if (type === Type.privateSubAdmin) return client ? '' : 'chat.attention.colleague_left';
    if (type !== Type.privateClient) return '';
    if (!client?.isConnected) return 'chat.attention.not_connected';
    const isOwners = client.role === UserClientRole.Owner || owner._isOwner();
    const isInLandlordMode = [owner.mode, client.real_user?.mode].includes(UserLandlordMode.Landlord);
    return isOwners && isInLandlordMode ? 'chat.attention.owner_mode' : '';
  }

  /** Under the name of whoever it is. */
  setReadableRole({ client, lead, type }: Thread): string {
    if (type === Type.team) return 'chat.all_colleagues';
    if (lead) return 'lead.external_lead';
    const role = client?.role;
    if (!role) return '';
    if (role === UserRole.Landlord && client.real_user?.mode === UserLandlordMode.PM) return 'general.roles_names.pm';
    return role === UserRole.LandlordAdmin ? 'chat.team_member' : `general.roles_names.${role}`;
  }
}
