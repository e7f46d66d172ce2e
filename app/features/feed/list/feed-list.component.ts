/*
 * Lists the user's notifications page by page and finds for each type the description to show it
 * with. The descriptions are gathered once, at construction, from the common map and the one for
 * the user's portal. The list doesn't wait for them, so an entry may be looked up before they are
 * there.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { portalOf } from '@app/core/portals/portal';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { InfiniteScrollComponent } from '@app/ui/lists/scroll/infinite-scroll.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { FeedEvent } from '../api/feed-event';
import { FeedApi } from '../api/feed.api';
import { commonFeed } from '../kinds/common/common-feed';
import { roleFeeds } from '../kinds/role-feeds';
import { FeedItemComponent } from '../shared/feed-item.component';
import type { FeedKindConfigMap } from '../shared/feed-kind';

/** Everything that concerns the user, the newest first. */
@Component({
  selector: 'feed-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    FeedItemComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTitleComponent,
    InfiniteScrollComponent,
    ListPageModule,
  ],
  templateUrl: './feed-list.component.html',
  styleUrl: './feed-list.component.css',
})
export class FeedListComponent {
  private readonly counterService = inject(CounterService);
  private readonly feedApi = inject(FeedApi);
  /**
   * Read once at creation, so a later change of role doesn't bring in other kinds while this
   * component lives.
   */
  private readonly portal = portalOf(inject(UserService).user().role);

  /**
   * Undefined means still loading, as opposed to a loaded map that lacks a type.
   */
  private readonly kinds = signal<FeedKindConfigMap | undefined>(undefined);
  protected readonly list = new ListPage({
    appends: true,
    take: 12,
    // Also what its reader may see now.
    follows: [FeedEvent.Created, SocketEvent.UpdateSingleAuthData],
    // Asks for page 1 with 12 entries when custom names neither. The default should stay equal to
    // take above, or the pages would differ in size.
    load: ({ custom: { page = 1, take = 12 } }) => this.feedApi.getList({ page, take }),
  });
  /**
   * A counter that isn't in the store counts as 0, so there is no news until a positive number
   * arrives.
   */
  protected readonly hasNews = computed(() => (this.counterService.counterStore()[CounterType.Feeds] ?? 0) > 0);
  protected readonly texts = {
    icon: 'ri-notification-2-line',
    empty: $localize`No notifications yet`,
    description: $localize`What concerns you will stand here: invoices, messages, requests and much more.`,
    failed: $localize`The notifications could not be loaded`,
  };

  constructor() {
    inject(BreadcrumbService).addCrumb($localize`Notifications`);
    // A constructor can't await; the signal tells the view when the kinds have arrived.
    void this.loadKinds();
  }

  protected kindOf(type: keyof FeedKindConfigMap): FeedKindConfigMap[keyof FeedKindConfigMap] {
    const kinds = this.kinds();
    // Complains only once the map is there. During loading a lookup gives undefined quietly, since
    // the type may still turn up.
    if (kinds && !kinds[type]) console.error(`The feed can't show "${type}".`);
    return kinds?.[type];
  }

  protected async viewAll(): Promise<void> {
    // Has to finish first: the counter and the list are fetched anew below and could otherwise
    // bring back the old state. If it rejects, neither is refreshed.
    await this.feedApi.setAllFeedsAsViewed();
    void this.counterService.updateCounters({ selected: [CounterType.Feeds] });
    this.list.reload();
  }

  private async loadKinds(): Promise<void> {
    // Without a portal, or with one that has no loader in roleFeeds, own is empty and the spread
    // below adds nothing, which leaves the common kinds.
    const own = this.portal && (await roleFeeds[this.portal]?.())?.kinds;
    // The role's map comes last and wins. That is how a tenant's
    // PaymentAccountTransferFailedSender gets its link to the transaction in place of the common
    // entry.
    this.kinds.set({ ...commonFeed, ...own });
  }
}
