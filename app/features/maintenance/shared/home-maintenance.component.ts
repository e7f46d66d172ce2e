import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProfessionalMaintenanceActionService } from '../actions/professional-maintenance-action.service';
import { MaintenanceProListQuery } from '../api/maintenance-query';
import type { MaintenanceStatus } from '../api/maintenance-terms';
import { MaintenanceApi } from '../api/maintenance.api';
import { RequestCardsComponent } from '../list/request-cards.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';

/** The requests of a service pro that have this status, for their first page. */
@Component({
  selector: 'home-maintenance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, RequestCardsComponent],
  template: `
    <list-rows [texts]="texts">
      <ng-template let-requests [listRows]="list"><request-cards [items]="requests" [tell]="maintenanceActionService.tell" /></ng-template>
    </list-rows>
  `,
})
export class HomeMaintenanceComponent {
  readonly status = input.required<MaintenanceStatus>();

  private readonly maintenanceApi = inject(MaintenanceApi);
  protected readonly maintenanceActionService = inject(ProfessionalMaintenanceActionService);
  protected readonly texts = {
    icon: 'ri-tools-line',
    empty: $localize`No requests`,
    description: $localize`There are no requests on this page.`,
    failed: $localize`The requests could not be loaded`,
  };
  protected readonly list = new ListPage({
    take: 10,
    load: ({ custom }) => this.maintenanceApi.getList(new MaintenanceProListQuery({ custom, filter: { statuses: [this.status()] } })),
  });
}
