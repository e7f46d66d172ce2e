/*
 * Offers two fixed channels and adds the jobs once the API says that the user has biddings.
 * ChannelLinksComponent then draws them, leaving out those whose route isn't open.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { MessengerRoute } from '../../api/messenger-route';
import { ChannelLinksComponent } from './channel-links.component';
import { MessengerChannelListService } from './channel-list';

@Component({
  selector: 'pro-messenger-channel-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChannelLinksComponent],
  template: '<messenger-channel-links [channels]="shown()" />',
})
export class ProMessengerChannelListComponent {
  /**
   * Starts the request at creation. If it fails, the service keeps its former flags, which at
   * first are all false.
   */
  private readonly channelList = inject(MessengerChannelListService).ask();

  private readonly channels = [
    {
      label: $localize`Chat`,
      title: $localize`Conversations`,
      icon: 'ri-chat-3-line',
      test: 'Client',
      route: MessengerRoute.Chat,
      counter: CounterType.MessagesClient,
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
  private readonly jobs = {
    label: $localize`Jobs`,
    title: $localize`Jobs to bid on`,
    icon: 'ri-briefcase-line',
    test: 'Jobs',
    route: MessengerRoute.Bids,
    counter: CounterType.MaintenanceRequestsBiddingsMessages,
  };
  /**
   * Jobs come last, so the other two tiles stay in place when the answer arrives: two tiles
   * before, three after. Without biddings the same array is returned each time.
   */
  protected readonly shown = computed(() => (this.channelList().biddings ? [...this.channels, this.jobs] : this.channels));
}
