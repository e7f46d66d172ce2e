/*
 * Draws a list of channels as tiles with an icon, a label and a counter, after dropping those that
 * NavigationService doesn't report as open. The role components supply the list, and the active
 * tile is marked by the router directive rather than by an input.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { CounterType } from '@app/core/counters/counter-type';
import { RouterLinkActiveDirective } from '@app/core/links/router-link-active.directive';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { CounterBadgeComponent } from '@app/ui/display/status/counter-badge.component';
import { MessengerChannelItemDirective, MessengerChannelListHostComponent } from './channel-list';

/**
 * The route does three jobs: it is the link, the key by which tiles are tracked and what
 * navigation is asked about. Two channels in one list therefore mustn't share it.
 */
export interface ChannelLink {
  /** Two letters do. */
  label: string;
  title: string;
  /**
   * Bound as the whole class of the icon element.
   */
  icon: string;
  route: string;
  counter: CounterType;
  /**
   * Ends up in data-test as it stands, so tests that look for a tile depend on the exact wording.
   */
  test: string;
}

/** The channels of a role, as tiles. One whose page isn't there is left out. */
@Component({
  selector: 'messenger-channel-links',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CounterBadgeComponent,
    MessengerChannelItemDirective,
    MessengerChannelListHostComponent,
    RouterLinkActiveDirective,
    RouterLinkDirective,
  ],
  template: `
    <messenger-channel-list-host>
      @for (channel of open(); track channel.route) {
        <a
          messengerChannelItem
          routerLinkActive="active"
          [attr.data-test]="channel.test"
          [routerLink]="channel.route"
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
export class ChannelLinksComponent {
  readonly channels = input.required<readonly ChannelLink[]>();

  private readonly navigation = inject(NavigationService);
  protected readonly open = computed(() => this.channels().filter(({ route }) => this.navigation.isOpen({ route })));
}
