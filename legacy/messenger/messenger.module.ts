/*
 * Registers the messenger's services, its filter, its directives and its components under one
 * AngularJS module, so that a page or a test gets them together by naming SharedMessengerModule.
 * The module requires no others: what the pieces inject beyond the services listed here, such as
 * PermissionService and StoreService in MessengerService, has to be provided by the injector it is
 * loaded into. A service is created when something first asks for it, so the order of the calls
 * doesn't matter.
 */
import angular from 'angular';
import { ActiveConversationService } from './active-conversation.service';
import { DisplayContextOptionsService } from './display-context-options.service';
import { generatePropertyLinkFilter } from './generate-property-link.filter';
import { messageSender } from './message-sender.component';
import { messagesHeader } from './messages-header.component';
import { messagesList } from './messages-list.component';
import { messengerMainLayout } from './messenger-main-layout.component';
import { messengerMain } from './messenger-main.component';
import { MessengerRowsService } from './messenger-rows.service';
import { MessengerUsersRestService } from './messenger-users-rest.service';
import { MessengerService } from './messenger.service';
import {
  messageQuote,
  messagesListBidInfo,
  messagesListConnectedInfo,
  messagesListWorkorderInfo,
  messengerAvatar,
  messengerContentLoader,
  searchField,
  walkRows,
} from './small-pieces';

/**
 * The strings are what $inject lists and templates go by: 'messengerMain' is the element
 * messenger-main, 'walkRows' the attribute walk-rows. TypeScript doesn't check them against their
 * users, so a renamed one fails only at run time.
 */
export const sharedMessengerModule = angular
  .module('SharedMessengerModule', [])
  .service('ActiveConversationService', ActiveConversationService)
  .service('DisplayContextOptionsService', DisplayContextOptionsService)
  .service('MessengerRowsService', MessengerRowsService)
  .service('MessengerService', MessengerService)
  .service('MessengerUsersRestService', MessengerUsersRestService)
  .filter('generatePropertyLink', generatePropertyLinkFilter)
  .directive('messengerAvatar', messengerAvatar)
  .directive('walkRows', walkRows)
  .component('messageQuote', messageQuote)
  .component('messageSender', messageSender)
  .component('messagesHeader', messagesHeader)
  .component('messagesList', messagesList)
  .component('messagesListBidInfo', messagesListBidInfo)
  .component('messagesListConnectedInfo', messagesListConnectedInfo)
  .component('messagesListWorkorderInfo', messagesListWorkorderInfo)
  .component('messengerContentLoader', messengerContentLoader)
  .component('messengerMain', messengerMain)
  .component('messengerMainLayout', messengerMainLayout)
  .component('searchField', searchField);
