/*
 * Draws the landlord channels as tiles. The flags from MessengerChannelListService go through
 * landlordChannels, and the resulting links are then checked against the navigation. Unlike
 * ChannelLinksComponent, it marks the current tile by the name its parent passes in, not by the
 * address.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { CounterBadgeComponent } from '@app/ui/display/status/counter-badge.component';
import { landlordChannels } from '../../api/landlord-channels';
import type { MessengerChannelName } from '../../api/messenger-channel';
import { MessengerChannelItemDirective, MessengerChannelListHostComponent, MessengerChannelListService } from './channel-list';

/** The channels of landlords and their teams. Legacy screens have it as `<messenger-channels>`. */
@Component({
  selector: 'landlord-messenger-channel-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CounterBadgeComponent, MessengerChannelItemDirective, MessengerChannelListHostComponent, RouterLinkDirective],
  template: `
    <messenger-channel-list-host>
      @for (channel of open(); track channel.name) {
        <a
          messengerChannelItem
          [attr.aria-current]="channel.name === active() ? 'page' : null"
          [attr.data-test]="channel.name"
          [class.active]="channel.name === active()"
          [routerLink]="channel.link"
          [title]="channel.title"
        >
          <i aria-hidden="true" [class]="channel.icon"></i>
          {{ channel.label }}
          <span class="channel-count"><counter-badge [counterType]="channel.counter" /></span>
        </a>
      }
    </messenger-channel-list-host>
  `,
})
export class LandlordMessengerChannelListComponent {
  /**
   * Compared with the channel names exactly; a string that matches none leaves all tiles unmarked.
   */
  readonly active = input.required<MessengerChannelName | string>();

  /**
   * Each new instance asks the API again, but the signal belongs to the service and is shared, so
   * the last known channels show until the answer is in.
   */
  private readonly channelList = inject(MessengerChannelListService).ask();
  private readonly navigation = inject(NavigationService);
  /**
   * Links may carry a query, while navigation is asked for the bare route: 'a?b=1' is checked as
   * 'a'. The link itself keeps its query.
   */
  protected readonly open = computed(() =>
    landlordChannels(this.channelList()).filter(({ link }) => this.navigation.isOpen({ route: link.split('?')[0]! })),
  );
}
