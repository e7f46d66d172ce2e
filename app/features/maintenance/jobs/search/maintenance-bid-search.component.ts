/*
 * Offers jobs in a list and as points on a map, and opens the one that is selected. The selection
 * lives in the route: `select` only asks the router to change `id`, the `selected` signal follows,
 * and an effect then calls `show`, which opens a dialog on phones and moves the focus elsewhere.
 * Sort order and map section go into the list's form instead, from which the list loads. The
 * points are a request of their own, which the map section does not narrow.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  type TemplateRef,
  afterNextRender,
  computed,
  effect,
  inject,
  resource,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { withoutNotice } from '@app/core/http/request-context';
import { followEvents } from '@app/core/realtime/follow-events';
import { UserService } from '@app/core/user/user.service';
import { BusinessProfileRoute } from '@app/features/business-profile/api/business-profile-route';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { MobileHeaderComponent } from '@app/ui/display/page-pieces/mobile-header.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { JobSortOrder } from '@app/ui/forms/options/job-sort-order.options';
import { HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { HeaderPageSortComponent } from '@app/ui/lists/header/header-page-sort.component';
import { ItemMapComponent } from '@app/ui/map/item-map.component';
import type { MapBounds, MapItem } from '@app/ui/map/map-item';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { maintenanceList } from '../../api/maintenance-route';
import { type MaintenanceBid, MaintenanceBidEvent, type MaintenanceBidRecord } from '../api/maintenance-bid';
import { MaintenanceBidApi } from '../api/maintenance-bid.api';
import { MaintenanceBidDataState, MaintenanceBidHelper } from '../api/maintenance-bid.helper';
import { ProfessionalJobShortQuery } from '../api/professional-job-query';
import { MaintenanceBidViewComponent } from '../pro/maintenance-bid-view.component';
import { ProfessionalBidActionService } from '../pro/professional-bid-action.service';
import { MaintenanceBidBannerComponent } from './maintenance-bid-banner.component';
import { MaintenanceBidCardListComponent } from './maintenance-bid-card-list.component';
import { MaintenanceBidSortOptionsService, knownOrder } from './maintenance-bid-sort-options.service';
import { MaintenanceBidViewSwitcherComponent } from './maintenance-bid-view-switcher.component';
import { jobFilter } from './maintenance-job.filter';

/** Jobs that landlords offer where a service pro works, as a list and on the map. */
@Component({
  selector: 'maintenance-bid-search',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    HeaderPageSortComponent,
    HeaderPageTitleComponent,
    ItemMapComponent,
    LinkDirective,
    ListPageModule,
    MaintenanceBidBannerComponent,
    MaintenanceBidCardListComponent,
    MaintenanceBidViewComponent,
    MaintenanceBidViewSwitcherComponent,
    MobileHeaderComponent,
    RouterLinkDirective,
  ],
  templateUrl: './maintenance-bid-search.component.html',
  styleUrl: './maintenance-bid-search.component.css',
})
export class MaintenanceBidSearchComponent {
  private readonly bidApi = inject(MaintenanceBidApi);
  private readonly bidActionService = inject(ProfessionalBidActionService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly mediaService = inject(MediaService);
  private readonly stateService = inject(UIRouter).stateService;
  private readonly user = inject(UserService).user;

  protected readonly heading = $localize`Find a Job`;
  protected readonly requestsLink = maintenanceList.link;
  protected readonly areaLink = BusinessProfileRoute.JobPreferences;
  private readonly next = viewChild<TemplateRef<unknown>>('next');
  /**
   * Only users in the Ready state are told that jobs are being looked for, and only they get the
   * `next` template. All others read that something is left to do.
   */
  protected readonly texts = computed(() => ({
    icon: 'ri-briefcase-line',
    empty: $localize`No matching results`,
    description: this.isReady()
      ? $localize`We are constantly scanning all available jobs that suit your working area.`
      : $localize`Additional action is required to get access to all offers and find new jobs.`,
    next: this.isReady() ? this.next() : undefined,
    failed: $localize`The jobs could not be loaded`,
  }));
  protected readonly sortOptions = inject(MaintenanceBidSortOptionsService).getSortOptions();
  /**
   * Singular for exactly 1, so none gives "0 jobs". It also labels the single points on the map.
   */
  protected readonly countLabel = (count: number): string => (count === 1 ? $localize`1 job` : $localize`${count}:count: jobs`);

  protected readonly isMobile = this.mediaService.isMobile;
  /**
   * With `requireSync` the signal has a value from the start and its type has no undefined; a
   * stream that did not emit on subscribing would throw here.
   */
  protected readonly isWide = toSignal(this.mediaService.mediaMin('xl'), { requireSync: true });
  /** Where the map has no room beside the list: the list is in front of it. */
  protected readonly isOpen = signal(true);
  protected readonly isReady = computed(() => MaintenanceBidHelper.getDataState(this.user()) === MaintenanceBidDataState.Ready);
  protected readonly selected = routeParamSignal<MaintenanceBid['id'] | null>('id');

  protected readonly list = new ListPage<MaintenanceBid, MaintenanceBidRecord>({
    filter: jobFilter,
    take: 10,
    follows: MaintenanceBidEvent.Changed,
    // The sort order passes through `knownOrder`, so a value outside the enum is sent as
    // undefined. The spread leaves the key `bounds` out altogether when there is no map section,
    // instead of sending it without a value.
    load: ({ custom, filter, sort }) => {
      // `jobFilter` knows `bounds` only by name, so its type has to be stated here.
      const { bounds } = filter as { bounds?: string };
      const query = { sort: knownOrder(sort), custom: { ...custom, ...(bounds && { bounds }) } };
      return this.bidApi.getList(new ProfessionalJobShortQuery(query));
    },
  });
  /** On phones, the heading is that of the page. How many there are is known with the first answer. */
  protected readonly listTitle = computed(() => {
    // Before the first answer and after a failed one there is no number to trust, and the heading
    // stays. With 12 jobs a phone then shows "12 jobs", while wider screens keep "Find a Job".
    const isCounted = this.list.pagination() && !this.list.hasFailed();
    return this.isMobile() && isCounted ? this.countLabel(this.list.total()) : this.heading;
  });
  /** Of all pages. The list stands without them. */
  private readonly jobPoints = resource({ loader: () => firstValueFrom(this.bidApi.getPoints(withoutNotice())) });
  protected readonly points = computed((): MapItem[] => {
    // `hasValue` guards the read: while there is no answer, or when it failed, the map gets an
    // empty array and the page goes on working.
    const points = this.jobPoints.hasValue() ? this.jobPoints.value() : [];
    return points.map(({ coordinates, id }) => ({ id: String(id), coordinates, label: this.countLabel(1) }));
  });
  /** The part of the map to which the list is narrowed. */
  protected readonly bounds = computed(() => {
    // Reverses what `onMapChange` writes: a text that begins "40.713,-74.006" becomes an array
    // that begins 40.713, -74.006. The numbers are the rounded ones, not those the map first
    // reported.
    const asked = this.list.value()['bounds'] as string | null;
    return asked ? (asked.split(',').map(Number) as MapBounds) : null;
  });

  constructor() {
    // The points are not part of `list`, so its `follows` does not cover them and they need a
    // subscription of their own.
    followEvents(MaintenanceBidEvent.Changed, { isLoading: this.jobPoints.isLoading, reload: () => this.jobPoints.reload() });
    // The selection before the latest change. It starts with the current one, so a page opened
    // with a job already in its address finds both equal and leaves the focus alone, while a phone
    // still opens the dialog.
    let former = this.selected();
    effect(() => {
      const id = this.selected();
      // `show` reads `isMobile`. Untracked, that does not become a dependency, so a window that
      // crosses the breakpoint does not open the job again; only a new selection does.
      untracked(() => this.show(id, former));
      // Has to come after `show`, which needs the previous id to find the card to go back to.
      former = id;
    });
  }

  protected select(id: MaintenanceBid['id'] | number | null | undefined): void {
    // Stays in the current state and changes only its parameter; null and undefined both clear the
    // selection. The router rejects the promise when another transition overtakes this one, which
    // is nothing to report, so the rejection ends here.
    this.stateService.go('.', { id: id ?? null }).catch(() => undefined);
  }

  /** Phones have a dialog for it. Elsewhere the focus goes into the job, and back to its card. */
  private show(id: MaintenanceBid['id'] | null | undefined, former: MaintenanceBid['id'] | null | undefined): void {
    if (this.isMobile()) {
      // Clearing the selection when the dialog is done lets the same job be opened again: without
      // it the id would not change and the effect would not run.
      if (id) void this.bidActionService.view({ id }).then(() => this.select(null));
      return;
    }
    // With a job selected, the target is the heading of its view. With none, it is the card of the
    // job just closed: a former id of 7 gives `#job-7`.
    const place = id ? 'maintenance-bid-view h1' : `#job-${former}`;
    // The view or card may not be in the page until the next render, so the search waits for it.
    // The injector is passed because an effect's callback is no injection context. When nothing
    // matches, the focus stays where it is.
    if (id !== former) afterNextRender(() => this.host.querySelector<HTMLElement>(place)?.focus(), { injector: this.injector });
  }

  protected onSortChange(sort: JobSortOrder): void {
    // The default order is stored as null. The sort options read a missing `sort` as NewFirst too,
    // so both places must name the same default.
    this.list.form.patchValue({ sort: sort === JobSortOrder.NewFirst ? null : sort });
  }

  protected onMapChange(bounds: MapBounds | null): void {
    // Rounds to three decimals, so 40.71277 becomes "40.713" and tinier shifts of the map leave
    // the text as it was. `join` puts commas between the numbers, on which `bounds` splits them;
    // null lifts the restriction.
    this.list.form.patchValue({ bounds: bounds?.map((degrees) => degrees.toFixed(3)).join() ?? null });
  }

  /** Opening a job, and bidding on it, change its card. */
  protected follow(bid: MaintenanceBid): void {
    // A job need not be among the loaded items, and before the first answer there are none. Only a
    // different status reloads the list, so being handed an unchanged job costs no request.
    const listed = this.list.items()?.find(({ id }) => id === bid.id);
    if (listed && MaintenanceBidHelper.getStatus(listed) !== MaintenanceBidHelper.getStatus(bid)) this.list.reload();
  }
}
