/*
 * Shows the chat channel for the selected conversation and chooses at most one banner to go with
 * it. Both conditions are computed from the store's selected thread, so opening another
 * conversation settles them anew. Landlord mode is asked first: it closes the screen and brings
 * the denied-access banner, and only without it can the disconnected banner appear.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserLandlordMode } from '@app/core/user/user-role';
import { MessengerChannelName } from '../api/messenger-channel';
import { MessengerDeniedAccessBannerComponent, MessengerDisconnectedBannerComponent } from '../shared/banners/messenger-banners';
import { MessengerChannelScreenComponent } from '../shared/layout/messenger-channel-screen.component';
import { MessengerAccessStateService } from '../shared/messenger-access-state.service';
import { ConversationStore } from '../shared/store/conversation.store';

/** Owners talk with those who manage their homes, and have no other channel. */
@Component({
  selector: 'messenger',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MessengerChannelScreenComponent, MessengerDeniedAccessBannerComponent, MessengerDisconnectedBannerComponent],
  host: { class: 'messenger-page' },
  template: `
    <messenger-channel-screen [channel]="Channel.Chat" [isClosed]="isLandlordMode()">
      @if (isLandlordMode()) {
        <messenger-denied-access-banner messengerBanner />
      } @else if (!isConnected()) {
        <messenger-disconnected-banner messengerBanner />
      }
    </messenger-channel-screen>
  `,
})
export class MessengerComponent {
  private readonly access = inject(MessengerAccessStateService);
  private readonly thread = inject(ConversationStore).selectedThread;

  protected readonly Channel = MessengerChannelName;
  protected readonly isConnected = computed(() => this.access.isConnected(this.thread()));
  /**
   * Without a thread, a client or a real user the chain ends in undefined, which is not the
   * landlord mode, so the screen is not closed on that account.
   */
  protected readonly isLandlordMode = computed(() => this.thread()?.client?.real_user?.mode === UserLandlordMode.Landlord);
}
