/*
 * Puts the service pros' own list of channels into the shared channel screen and opens that screen
 * on the chat channel, with no banner or header passed in.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MessengerChannelName } from '../api/messenger-channel';
import { ProMessengerChannelListComponent } from '../shared/channels/pro-messenger-channel-list.component';
import { MessengerChannelScreenComponent } from '../shared/layout/messenger-channel-screen.component';

/** Service pros talk with the landlords for whom they work. */
@Component({
  selector: 'messenger-chat',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MessengerChannelScreenComponent, ProMessengerChannelListComponent],
  host: { class: 'messenger-page' },
  template: `
    <messenger-channel-screen [channel]="Channel.Chat"><pro-messenger-channel-list messengerChannels /></messenger-channel-screen>
  `,
})
export class ProfessionalMessengerChatComponent {
  /**
   * A template reaches only members of its class, so the imported names need a field here.
   */
  protected readonly Channel = MessengerChannelName;
}
