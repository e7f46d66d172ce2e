/*
 * Puts together the landlord's list of requests and leaves its frame to `landlord-requests`. The
 * `ListPage` made here holds filter, right, loader and lanes, and goes to the frame as an input.
 * The frame gives the requests back through the template, along with whether they stand in a lane,
 * and `request-cards` draws them.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { propertiesWith } from '@app/features/properties/shared/properties-with';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { LandlordMaintenanceActionService } from '../actions/landlord-maintenance-action.service';
import { MaintenanceListQuery } from '../api/maintenance-query';
import { MaintenanceApi } from '../api/maintenance.api';
import { LandlordRequestsComponent } from './landlord-requests.component';
import { maintenanceListFilter } from './maintenance-list.filter';
import { RequestCardsComponent } from './request-cards.component';

@Component({
  selector: 'landlord-maintenance-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LandlordRequestsComponent, RequestCardsComponent],
  template: `
    <landlord-requests [heading]="heading" [list]="list" [texts]="texts">
      <ng-template let-isInLane="isInLane" let-requests>
        <request-cards [isInLane]="isInLane" [items]="requests" [tell]="maintenanceActionService.tell" />
      </ng-template>
    </landlord-requests>
  `,
})
export class LandlordMaintenanceListComponent {
  private readonly maintenanceApi = inject(MaintenanceApi);

  /**
   * Not private, because the template hands its `tell` to the cards.
   */
  protected readonly maintenanceActionService = inject(LandlordMaintenanceActionService);
  protected readonly heading = $localize`Requests`;
  protected readonly texts = {
    icon: 'ri-tools-line',
    empty: $localize`No requests`,
    description: $localize`There are no requests on this page.`,
    next: $localize`Write down what has to be repaired: whoever takes care of it sees photos, place and time.`,
    failed: $localize`The requests could not be loaded`,
  };

  /**
   * One object for the whole life of the component: the frame reads its state from here and keeps
   * none of its own rows.
   */
  protected readonly list = new ListPage({
    filter: maintenanceListFilter,
    right: { section: PermissionSection.Workorders },
    // The list decides when to load and what to ask for; the query object is built anew from that
    // for each call.
    load: (query) => this.maintenanceApi.getList(new MaintenanceListQuery(query)),
    lanes: {
      key: Swimlane.Maintenance,
      by: propertiesWith('workorders'),
      // Requests are sorted into lanes by the id of their property. One without a property gives
      // undefined instead of an error.
      laneOf: ({ property }) => property?.id,
      noun: { single: $localize`Request`, plural: $localize`Requests` },
    },
  });
}
