/*
 * Offers services and components of this messenger to the AngularJS side, as one table of names.
 * Services stand in it as plain classes, while components are wrapped by `downgradeComponent`,
 * which makes an AngularJS directive of them. The style sheets are imported for their effect
 * alone, so they are loaded with this table even when no Angular component that brings them is on
 * the page.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import { EditorDraftService } from '@app/ui/forms/rich-text/editor-draft.service';
import { MediaViewService } from '@app/ui/media/media-view.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { MessengerSocketService } from '../api/messenger-socket.service';
import { MessengerApi, MessengerThreadApi } from '../api/messenger.api';
import { MessengerActionService } from './actions/messenger-action.service';
import { LandlordMessengerChannelListComponent } from './channels/landlord-messenger-channel-list.component';
import { MessageAttachmentsComponent } from './sender/message-attachments.component';
import { ConversationFilterComponent } from './threads/conversation-filter.component';
// Both generations look the same.
import '@app/shell/frame/whole-window.css';
import './layout/messenger-layout.component.css';
import './list/messenger-list-item-base.component.css';
import './threads/thread-row.css';

/**
 * The keys are looked up as strings, so the compiler does not notice when a renamed key leaves a
 * user behind. AngularJS turns the names of directives into tags: `messengerChannels` is written
 * `<messenger-channels>`, whatever the selector of the component is.
 */
export const bridge: LegacyBridge = {
  module: 'GEN2MessengerModule',
  services: {
    GEN2DateFormatService: DateFormatService,
    GEN2EditorDraftService: EditorDraftService,
    GEN2MediaViewService: MediaViewService,
    GEN2MessengerActionService: MessengerActionService,
    GEN2MessengerApi: MessengerApi,
    GEN2MessengerSocketService: MessengerSocketService,
    GEN2MessengerThreadApi: MessengerThreadApi,
  },
  directives: {
    conversationFilter: downgradeComponent({ component: ConversationFilterComponent }),
    messageAttachments: downgradeComponent({ component: MessageAttachmentsComponent }),
    messengerChannels: downgradeComponent({ component: LandlordMessengerChannelListComponent }),
  },
};
