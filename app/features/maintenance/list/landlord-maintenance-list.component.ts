import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserClientRole } from '@app/core/user/user-role';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { onlyPlace } from '@app/features/properties/shared/place.controls';
import { propertiesWith } from '@app/features/properties/shared/properties-with';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { EMPTY, catchError, map } from 'rxjs';
import { LandlordMaintenanceActionService } from '../actions/landlord-maintenance-action.service';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceListQuery } from '../api/maintenance-query';
import { MaintenanceRoute } from '../api/maintenance-route';
import { MaintenanceApi } from '../api/maintenance.api';
import { MaintenanceAssigneeTypeFilterElementComponent } from './maintenance-assignee-type-filter-element.component';
import { MaintenanceCategoriesFilterElementComponent } from './maintenance-categories-filter-element.component';
import { MaintenanceHeaderPageNavComponent } from './maintenance-header-page-nav.component';
import { maintenanceListFilter } from './maintenance-list.filter';
import { RequestCardsComponent } from './request-cards.component';

const section = PermissionSection.Workorders;

@Component({
  selector: 'landlord-maintenance-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FilterLimitDirective,
    ListPageModule,
    MaintenanceAssigneeTypeFilterElementComponent,
    MaintenanceCategoriesFilterElementComponent,
    MaintenanceHeaderPageNavComponent,
    PropertyFilterElementComponent,
    RequestCardsComponent,
    UserClientSelectComponent,
  ],
  templateUrl: './landlord-maintenance-list.component.html',
})
export class LandlordMaintenanceListComponent {
  private readonly maintenanceActionService = inject(LandlordMaintenanceActionService);
  private readonly maintenanceApi = inject(MaintenanceApi);

  protected readonly addLink = MaintenanceRoute.Scenario;
  protected readonly addRight = { section, action: PermissionAction.Create };
  protected readonly heading = $localize`Requests`;
  protected readonly texts = {
    icon: 'ri-tools-line',
    empty: $localize`No requests`,
    description: $localize`There are no requests on this page.`,
    next: $localize`Write down what has to be repaired: whoever takes care of it sees photos, place and time.`,
    failed: $localize`The requests could not be loaded`,
  };
  protected readonly tenants = { roles: [UserClientRole.Tenant] };

  protected readonly list = new ListPage({
    filter: maintenanceListFilter,
    right: { section },
    load: (query) => this.maintenanceApi.getList(new MaintenanceListQuery(query)),
    lanes: {
      key: Swimlane.Maintenance,
      by: propertiesWith('workorders'),
      noun: { single: $localize`Request`, plural: $localize`Requests` },
    },
  });
  protected readonly place = computed(() => onlyPlace(this.list.value()));

  protected readonly categories = toSignal(
    this.maintenanceApi.getCategories({ levels: 2 }, inBackground()).pipe(
      map(({ list }) => list),
      // The filter has nothing to offer then.
      catchError(() => EMPTY),
    ),
  );
  protected readonly nameOf = (id: number | string): string =>
    this.categories()?.find((category) => category.id === Number(id))?.name ?? '';

  protected readonly tell = (request: MaintenanceRequest) => ({
    person: request.assignee?.item,
    actions: this.maintenanceActionService.actionsFor(request),
  });
}
