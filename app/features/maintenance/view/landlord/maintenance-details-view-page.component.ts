/*
 * Shows a list of maintenance requests next to the one that is open. The `request` route parameter
 * decides which one that is, with the first of the list as the fallback, so a choice is made by
 * changing the address and not by setting a field. `follow` takes note of the request that has
 * been loaded and refreshes a list entry that has become stale. Actions reported through the
 * page's own `ActionEventService` reload the list, and a deletion first moves the choice to a
 * neighbour.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagService } from '@app/core/flags/feature-flag.service';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { BtnIconDefaultDirective } from '@app/ui/buttons/btn-icon-default.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { PlaceholderNoFeatureComponent } from '@app/ui/display/placeholders/placeholder-no-feature.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTotalComponent,
} from '@app/ui/lists/header/header-page';
import { InfiniteScrollComponent } from '@app/ui/lists/scroll/infinite-scroll.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { UIRouter } from '@uirouter/core';
import type { MaintenanceRecord, MaintenanceRequest } from '../../api/maintenance';
import { maintenanceEStatus } from '../../api/maintenance-labels';
import { MaintenanceListQuery } from '../../api/maintenance-query';
import { MaintenanceRoute, MaintenanceSettingsRoute, maintenanceList } from '../../api/maintenance-route';
import { MaintenanceApi } from '../../api/maintenance.api';
import { MaintenanceHeaderPageNavComponent } from '../../list/maintenance-header-page-nav.component';
import { LandlordMaintenanceViewComponent } from './landlord-maintenance-view.component';

/**
 * Shared by the list and the right to add, so both ask for permissions in the same section.
 */
const section = PermissionSection.Workorders;

/** Requests beside each other: the list at the left, the chosen one at the right. */
@Component({
  selector: 'maintenance-details-view-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnIconDefaultDirective,
    EStatusComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTotalComponent,
    InfiniteScrollComponent,
    LandlordMaintenanceViewComponent,
    ListPageModule,
    MaintenanceHeaderPageNavComponent,
    PermissionTooltipDirective,
    PlaceholderNoFeatureComponent,
    PropertyNamePipe,
  ],
  templateUrl: './maintenance-details-view-page.component.html',
  styleUrl: './maintenance-details-view-page.component.css',
  providers: [ActionEventService],
})
export class MaintenanceDetailsViewPageComponent {
  private readonly maintenanceApi = inject(MaintenanceApi);
  private readonly stateService = inject(UIRouter).stateService;
  private readonly featureFlags = inject(FeatureFlagService).featureFlags;

  protected readonly addLink = MaintenanceRoute.Scenario;
  protected readonly addRight = { section, action: PermissionAction.Create };
  protected readonly settingsLink = MaintenanceSettingsRoute.Request;
  protected readonly settingsRight = { section: PermissionSection.Requests, action: PermissionAction.View };
  protected readonly listLink = MaintenanceRoute.List;
  protected readonly statuses = maintenanceEStatus;
  protected readonly texts = {
    icon: 'ri-tools-line',
    empty: $localize`No requests`,
    failed: $localize`The requests could not be loaded`,
  };
  protected readonly isOn = computed(() => !!this.featureFlags()[FeatureFlagKey.RequestDetailView]);

  /**
   * `load` wraps the plain query of the list in a `MaintenanceListQuery` before it asks the API.
   */
  protected readonly list = new ListPage<MaintenanceRequest, MaintenanceRecord>({
    appends: true,
    take: 20,
    right: { section },
    load: (query) => this.maintenanceApi.getList(new MaintenanceListQuery(query)),
  });
  private readonly chosen = routeParamSignal<string>('request');
  /**
   * The parameter wins even if its request is not among the loaded items. Without it the first
   * item is shown, and while there are no items the id is undefined.
   */
  protected readonly shownId = computed(() => this.chosen() ?? this.list.items()?.[0]?.id);

  /**
   * Id of the request last handed to `follow`. As long as it is undefined, `isThere` is false even
   * if `shownId` is undefined too, because both become NaN and NaN does not equal itself. `Number`
   * also lets a textual id from the address match a numeric one.
   */
  private readonly loadedId = signal<string | undefined>(undefined);
  /** Until then, the former one is in sight: nobody shall take it for this one. */
  protected readonly isThere = computed(() => Number(this.loadedId()) === Number(this.shownId()));

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb(maintenanceList.name, maintenanceList.link);
    breadcrumbService.addCrumb($localize`Details view`);
    // The service is provided by this component, so the page and the components inside it share
    // one instance. `takeUntilDestroyed()` without an argument needs the injection context of the
    // constructor.
    inject(ActionEventService)
      .action$.pipe(takeUntilDestroyed())
      .subscribe(({ type }) => {
        // Has to come before the reload: `goOn` looks up the deleted request in the list as it
        // was, and in a fresh one its place would be lost.
        if (type === 'delete') this.goOn();
        this.list.reload();
      });
  }

  protected choose(request: string | null): void {
    // Stays in the current state and changes only the parameter, which is declared dynamic, so the
    // page is not built again. The history entry is replaced, so the back button leaves the page
    // instead of stepping through former choices. A rejected transition, for instance one
    // superseded by a quick second click, is ignored.
    this.stateService.go('.', { request }, { location: 'replace' }).catch(() => undefined);
  }

  /** Others may have changed it since the list was read. */
  protected follow(request: MaintenanceRequest | undefined): void {
    this.loadedId.set(request?.id);
    // Nothing is found for an undefined request or for one outside the loaded items, and then no
    // reload follows. The `request!` below relies on this: a listed match means there is a
    // request.
    const listed = this.list.items()?.find(({ id }) => id === request?.id);
    if (listed && (listed.status !== request!.status || listed.title !== request!.title)) this.list.reload();
  }

  /** The next one takes the place of a deleted one. */
  private goOn(): void {
    const items = this.list.items() ?? [];
    // With A, B and C listed, deleting B (place 1) leads to C, and deleting C (place 2) finds no
    // place 3 and falls back to B. A request that is not listed has place -1, which leads to the
    // first item. If there is no neighbour, null clears the parameter.
    const place = items.findIndex(({ id }) => id === this.shownId());
    this.choose((items[place + 1] ?? items[place - 1])?.id ?? null);
  }
}
