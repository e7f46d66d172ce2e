/*
 * Shows service pros their maintenance requests as cards. The list page loads rows through the
 * query for pros, and the action service tells the cards what to show for each request. Header
 * links and the buttons for adding or finding work are set into the slots of the list page.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ProfessionalMaintenanceActionService } from '../actions/professional-maintenance-action.service';
import { MaintenanceProListQuery } from '../api/maintenance-query';
import { MaintenanceApi } from '../api/maintenance.api';
import { MaintenanceHeaderPageNavComponent } from './maintenance-header-page-nav.component';
import { professionalMaintenanceListFilter } from './maintenance-list.filter';
import { ProfessionalMaintenanceActionsComponent } from './professional-maintenance-actions.component';
import { RequestCardsComponent } from './request-cards.component';

@Component({
  selector: 'professional-maintenance-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, MaintenanceHeaderPageNavComponent, ProfessionalMaintenanceActionsComponent, RequestCardsComponent],
  template: `
    <list-page [heading]="heading" [texts]="texts">
      <maintenance-header-page-nav listHeading [title]="heading" />
      <ng-template listActions><professional-maintenance-actions /></ng-template>
      <ng-template let-requests [listRows]="list"><request-cards [items]="requests" [tell]="maintenanceActionService.tell" /></ng-template>
    </list-page>
  `,
})
export class ProfessionalMaintenanceListComponent {
  private readonly maintenanceApi = inject(MaintenanceApi);

  /**
   * Protected, as the template hands its tell function straight to the cards. They call it without
   * the service in front, so tell must not depend on how it is called to find its own service.
   */
  protected readonly maintenanceActionService = inject(ProfessionalMaintenanceActionService);
  /**
   * Used twice in the template, for the list page and for the header with the links, so both show
   * the same text.
   */
  protected readonly heading = $localize`Requests`;
  protected readonly texts = {
    icon: 'ri-tools-line',
    empty: $localize`No requests`,
    description: $localize`There are no requests on this page.`,
    next: $localize`Landlords share their requests with you. Jobs for other clients you can add yourself.`,
    failed: $localize`The requests could not be loaded`,
  };

  /**
   * No event to follow is given here, unlike in the owners' list.
   */
  protected readonly list = new ListPage({
    filter: professionalMaintenanceListFilter,
    // The arrow function keeps hold of this component, so the API is still found when the list
    // page calls the loader later.
    load: (query) => this.maintenanceApi.getList(new MaintenanceProListQuery(query)),
  });
}
