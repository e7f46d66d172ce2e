/*
 * Declares the router states of the messages area for tenants, landlords, professionals and
 * owners. Tenants and professionals get an abstract parent, a redirecting entry at /messages and
 * one child state for each channel; landlords get the board alone behind a permission guard, and
 * owners a single screen. On the way in, findNamedThread turns what a link names into a thread_id,
 * and the redirect carries it to the page that shows the conversation.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { MessengerChannelName as Channel } from './api/messenger-channel';
import { findNamedThread, linkParams } from './chat/named-thread';
import { publicationAddress, publicationFilter, tenantPublicationFilter } from './publications/publication.filter';

const name = 'messenger';
/**
 * A change of a dynamic parameter keeps the state and its component in place, so a new q or
 * thread_id does not build the screen again.
 */
const dynamic = { dynamic: true };
/** What the screen of a channel keeps in its address. */
const conversation = { url: '?q&thread_id', params: { q: dynamic, thread_id: dynamic } };
const pageSettings = new PageSettings({
  isBreadCrumbs: false,
  isFooter: false,
  isMobileNavigation: true,
  isIgnoreContainerOnMobile: false,
});
const data = { title: $localize`Messaging`, pageSettings };

/** Links name a channel; the chat is the one for all others. */
const pages: Partial<Record<string, string>> = {
  [Channel.Workorders]: `${name}.maintenance`,
  [Channel.Biddings]: `${name}.bidding`,
};

/** The channels of a role, each a page of its own; "/messages" leads to one of them. */
const withChannels = (chatChannel: Channel, channels: NgHybridStateDeclaration[]): NgHybridStateDeclaration[] => [
  { name, parent: 'app.root', url: '/messages', abstract: true, data },
  {
    name: `${name}.main`,
    url: linkParams,
    redirectTo: async (transition) => {
      const { channel } = transition.params();
      const page = pages[channel];
      // A known channel counts only if its page is registered. With tenantStates alone, a link to
      // Channel.Biddings maps to messenger.bidding, which the registry lacks, so the thread is
      // looked up in the chat channel and the redirect goes to messenger.chat.
      const isThere = !!page && !!transition.router.stateRegistry.get(page);
      const thread_id = await findNamedThread(transition, isThere ? channel : chatChannel);
      return { state: isThere ? page : `${name}.chat`, params: { thread_id } };
    },
  },
  // The board has no conversations.
  ...channels.map((channel) =>
    channel.params ? channel : { ...channel, url: `${channel.url}${conversation.url}`, params: conversation.params },
  ),
];

const board = (filter: typeof publicationFilter) => {
  // The params have to be passed on: withChannels takes a state without them for a conversation
  // and would append ?q&thread_id to its address.
  const { url, params } = publicationAddress(filter);
  const loadComponent = () => import('./publications/publication-board.component').then((file) => file.PublicationBoardComponent);
  return { name: `${name}.publications`, url: `/publications${url}`, params, loadComponent };
};

/**
 * Shared by tenants and professionals. withChannels spreads it into a new object, so neither role
 * changes the state of the other.
 */
const maintenance: NgHybridStateDeclaration = {
  name: `${name}.maintenance`,
  url: '/maintenance_requests',
  loadComponent: () => import('./maintenance/maintenance-messenger.component').then((file) => file.MaintenanceMessengerComponent),
};

export const tenantStates = withChannels(Channel.TenantChat, [
  {
    name: `${name}.chat`,
    url: '/chat',
    loadComponent: () => import('./chat/tenant-messenger-chat.component').then((file) => file.TenantMessengerChatComponent),
  },
  maintenance,
  board(tenantPublicationFilter),
]);

/**
 * The child sets its own data for the permission, and still inherits the title and page settings
 * from the abstract parent.
 */
export const landlordBoardStates: NgHybridStateDeclaration[] = [
  { name, parent: 'app.root', url: '/messages', abstract: true, data },
  {
    ...board(publicationFilter),
    data: { permission: new RoutePermission(PermissionSection.Messages) },
    onEnter: guardHook([PermissionGuard]),
  },
];

export const professionalStates = withChannels(Channel.Chat, [
  {
    name: `${name}.chat`,
    url: '/chat',
    loadComponent: () => import('./chat/professional-messenger-chat.component').then((file) => file.ProfessionalMessengerChatComponent),
  },
  maintenance,
  {
    name: `${name}.bidding`,
    url: '/bidding',
    loadComponent: () => import('./bidding/messenger-bidding.component').then((file) => file.MessengerBiddingComponent),
  },
]);

export const ownerStates: NgHybridStateDeclaration[] = [
  {
    name,
    parent: 'app.root',
    data,
    params: conversation.params,
    url: `/messages${linkParams}&q&thread_id`,
    redirectTo: async (transition) => {
      const { threadId, clientId, channel, q } = transition.params();
      // The redirect leads to this same state, so this check ends it: the target carries only q
      // and thread_id, the second pass finds no link parameters and lets the transition go on.
      if (!threadId && !clientId && !channel) return undefined;
      return { state: name, params: { q, thread_id: await findNamedThread(transition, Channel.Chat) } };
    },
    loadComponent: () => import('./chat/messenger.component').then((file) => file.MessengerComponent),
  },
];
