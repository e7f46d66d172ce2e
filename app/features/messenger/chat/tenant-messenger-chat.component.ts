/*
 * Shows the tenant chat channel beside the tenants' list of channels. The component provides its
 * own access state and component configuration, so what is created inside it gets these two
 * through the general tokens, without knowing about tenants. The access state adds one exception
 * to the shared rule and passes the rest on to it.
 */
import { ChangeDetectionStrategy, Component, Injectable } from '@angular/core';
import type { Thread } from '../api/message';
import { MessengerChannelName } from '../api/messenger-channel';
import { NoticeComponentConfig } from '../notice/messenger-system-notice.component';
import { TenantMessengerChannelListComponent } from '../shared/channels/tenant-messenger-channel-list.component';
import { MessengerChannelScreenComponent } from '../shared/layout/messenger-channel-screen.component';
import { MessengerAccessStateService, SharedMessengerAccessStateService } from '../shared/messenger-access-state.service';
import { MessengerComponentConfig } from '../shared/messenger-component-config';

/** Whoever asks for a home can write before being anybody's contact. */
@Injectable()
export class TenantChatMessengerAccessStateService extends SharedMessengerAccessStateService {
  override isConnected(thread: Thread | undefined): boolean {
    // The lead decides first: a thread with one counts as connected whatever the shared rule says.
    // An undefined thread has no lead, so it goes on to the shared rule as well.
    return !!thread?.lead || super.isConnected(thread);
  }
}

/** Tenants talk with their landlords. */
@Component({
  selector: 'messenger-chat',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MessengerChannelScreenComponent, TenantMessengerChannelListComponent],
  providers: [
    { provide: MessengerAccessStateService, useClass: TenantChatMessengerAccessStateService },
    { provide: MessengerComponentConfig, useClass: NoticeComponentConfig },
  ],
  host: { class: 'messenger-page' },
  template: `
    <messenger-channel-screen [channel]="Channel.TenantChat">
      <tenant-messenger-channel-list messengerChannels />
    </messenger-channel-screen>
  `,
})
export class TenantMessengerChatComponent {
  protected readonly Channel = MessengerChannelName;
}
