/*
 * Hands a fixed list of three channels to ChannelLinksComponent, which draws them and drops those
 * whose route isn't open. No request for the user's channels is made here.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { MessengerRoute } from '../../api/messenger-route';
import { ChannelLinksComponent } from './channel-links.component';

@Component({
  selector: 'tenant-messenger-channel-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChannelLinksComponent],
  template: '<messenger-channel-links [channels]="channels" />',
})
export class TenantMessengerChannelListComponent {
  /**
   * The order here is the order of the tiles. The title and the label are translated, but the test
   * strings aren't: they reach data-test unchanged, and tests may rely on them.
   */
  protected readonly channels = [
    {
      label: $localize`Chat`,
      title: $localize`Conversations`,
      icon: 'ri-chat-3-line',
      test: 'chat.channels_names.tenant_chat',
      route: MessengerRoute.Chat,
      counter: CounterType.MessagesClient,
    },
    {
      label: $localize`Board`,
      title: $localize`Property boards`,
      icon: 'ri-megaphone-line',
      test: 'Property Boards',
      route: MessengerRoute.Publications,
      counter: CounterType.BoardPosts,
    },
    {
      label: $localize`Repairs`,
      title: $localize`Maintenance requests`,
      icon: 'ri-tools-line',
      test: 'Maintenance request',
      route: MessengerRoute.Maintenance,
      counter: CounterType.MaintenanceRequestsMessages,
    },
  ];
}
