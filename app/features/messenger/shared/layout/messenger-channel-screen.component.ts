/*
 * Puts together the screen of one channel and works out what its template may offer. On start it
 * hands the channel name to `ChannelAddress`, and from then on it reads the selected thread and
 * the state of the thread list from `ConversationStore`. The connection is derived from that
 * thread, and the lock on editing from the connection, so both follow when another thread is
 * selected. `ChannelAddress` is provided by the component itself: it is created with the screen
 * and goes with it.
 */
import { ChangeDetectionStrategy, Component, type OnInit, computed, inject, input } from '@angular/core';
import type { MessengerChannelName } from '../../api/messenger-channel';
import { MessengerDisconnectedBannerComponent } from '../banners/messenger-banners';
import { MessengerEmptyPlaceholderComponent } from '../banners/messenger-empty-placeholder.component';
import { MessengerChannelListDirective } from '../channels/channel-list';
import { MessengerHeaderComponent } from '../header/messenger-header.component';
import { MessengerListComponent } from '../list/messenger-list.component';
import { MessengerAccessStateService } from '../messenger-access-state.service';
import { MessengerFileDropzoneDirective } from '../sender/messenger-file-dropzone.directive';
import { MessengerSenderComponent } from '../sender/messenger-sender.component';
import { ConversationStore } from '../store/conversation.store';
import { MessengerSearchFieldComponent } from '../threads/messenger-search-field.component';
import { MessengerThreadListComponent } from '../threads/messenger-thread-list.component';
import { ChannelAddress } from './channel-address';
import {
  MessengerLayoutComponent,
  MessengerLayoutMessageDetailsDirective,
  MessengerLayoutMessageListDirective,
  MessengerLayoutSearchDirective,
} from './messenger-layout.component';

/**
 * The whole screen of a channel. What differs is its content, each with the attribute of its place: `messengerChannels`,
 * `messengerHeader`, `messengerBanner`, `messengerPlaceholder`. The screen around it provides the rules of the channel
 * (`MessengerAccessStateService`) and the pieces that draw its rows (`MessengerComponentConfig`).
 *
 *     <messenger-channel-screen [channel]="Channel.Workorders" [isClosed]="hasLeft()">
 *       <tenant-messenger-channel-list messengerChannels />
 *     </messenger-channel-screen>
 */
@Component({
  selector: 'messenger-channel-screen',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MessengerChannelListDirective,
    MessengerDisconnectedBannerComponent,
    MessengerEmptyPlaceholderComponent,
    MessengerFileDropzoneDirective,
    MessengerHeaderComponent,
    MessengerLayoutComponent,
    MessengerLayoutMessageDetailsDirective,
    MessengerLayoutMessageListDirective,
    MessengerLayoutSearchDirective,
    MessengerListComponent,
    MessengerSearchFieldComponent,
    MessengerSenderComponent,
    MessengerThreadListComponent,
  ],
  providers: [ChannelAddress],
  host: { class: 'messenger-page' },
  templateUrl: './messenger-channel-screen.component.html',
  styles: `
    .banner {
      padding: var(--space-3) var(--space-5) 0;

      &:empty {
        display: none;
      }

      @media (max-width: 767.98px) {
        padding: 0 var(--space-4) var(--space-2);
      }
    }
  `,
})
export class MessengerChannelScreenComponent implements OnInit {
  readonly channel = input.required<MessengerChannelName>();
  /** For a reason of the channel's own, beside a lost connection. */
  readonly isClosed = input(false);

  /**
   * `access` and `conversation` come from above this component, so whoever places the screen must
   * have them provided. Without a provider, creating the screen throws.
   */
  private readonly access = inject(MessengerAccessStateService);
  private readonly conversation = inject(ConversationStore);
  protected readonly address = inject(ChannelAddress);

  protected readonly thread = this.conversation.selectedThread;
  protected readonly threadsFailed = this.conversation.threadsFailed;
  protected readonly threadsLoading = this.conversation.threadsLoading;
  protected readonly isConnected = computed(() => this.access.isConnected(this.thread()));
  /**
   * One reason is enough. With `isClosed` false and a connected thread this is false; a lost
   * connection or `isClosed` alone turns it true. While `isClosed` is true the connection is not
   * even asked, and it is read again once the channel reopens.
   */
  protected readonly disableEditActions = computed(() => this.isClosed() || !this.isConnected());

  /**
   * A required input has no value yet in the constructor, and reading it there throws, so this
   * waits for `ngOnInit`. That hook runs once: a later change of `channel` does not call `open`
   * again.
   */
  ngOnInit(): void {
    this.address.open(this.channel());
  }
}
