/*
 * Shows owners the requests for their properties, with a property filter and a menu on each row.
 * The list page holds the filter and calls the loader with the current query; the rows it yields
 * go to the request cards, which ask this component for the person and the actions of each
 * request. The property options load on their own and do not hold up the list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { OnBoardingApi } from '@app/features/on-boarding/api/on-boarding.api';
import { SelectOptionsHelper } from '@app/ui/forms/options/select-options.helper';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { EMPTY, catchError, map } from 'rxjs';
import { OwnerMaintenanceActionService } from '../actions/owner-maintenance-action.service';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceShortListQuery } from '../api/maintenance-query';
import { MaintenanceApi } from '../api/maintenance.api';
import { MaintenanceApprovalEvent } from '../approval/api/maintenance-approval-event';
import { assignedTo } from '../shared/assigned-to';
import { ownerMaintenanceListFilter } from './maintenance-list.filter';
import { RequestCardsComponent } from './request-cards.component';

@Component({
  selector: 'owner-maintenance-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilterLimitDirective, ListPageModule, PicklineSelectComponent, RequestCardsComponent],
  template: `
    <list-page heading="Requests" i18n-heading [texts]="texts">
      <ng-template filterContent="property_id" let-control>
        <pickline-select
          allowClear
          data-test="select-property"
          filterLimit
          i18n-label
          label="Property"
          select="multiple"
          [formControl]="control"
          [options]="properties()"
        />
      </ng-template>
      <ng-template let-requests [listRows]="list"><request-cards [items]="requests" [tell]="tell" /></ng-template>
    </list-page>
  `,
})
export class OwnerMaintenanceListComponent {
  private readonly maintenanceActionService = inject(OwnerMaintenanceActionService);
  private readonly maintenanceApi = inject(MaintenanceApi);

  /**
   * The wording for an empty list and for a failed load, handed to the list page as a whole.
   */
  protected readonly texts = {
    icon: 'ri-tools-line',
    empty: $localize`No requests`,
    description: $localize`There are no requests on this page.`,
    next: $localize`Requests for your properties stand here once your property manager shares them.`,
    failed: $localize`The requests could not be loaded`,
  };

  /**
   * Besides filter and loader, the list page is given the approval event to follow, since owners
   * answer approvals from the rows of this very list.
   */
  protected readonly list = new ListPage({
    filter: ownerMaintenanceListFilter,
    follows: MaintenanceApprovalEvent.Changed,
    // Wraps the plain query in the short list query, the form used for owners; the other roles
    // have query classes of their own.
    load: (query) => this.maintenanceApi.getList(new MaintenanceShortListQuery(query)),
  });

  /**
   * Undefined until the properties arrive. An error is turned into a stream that ends without a
   * value, so the options stay undefined and the page goes on working; uncaught, the error would
   * be thrown again whenever the template reads the signal.
   */
  protected readonly properties = toSignal(
    inject(OnBoardingApi)
      .getProperties(inBackground())
      .pipe(
        map(SelectOptionsHelper.transform),
        catchError(() => EMPTY),
      ),
  );

  /**
   * An arrow function, because the cards call it detached from this component and it still needs
   * the action service. Being a field, it also keeps its identity, so the cards are not computed
   * again for a new function. The actions come after the spread and would win over a field of the
   * same name.
   */
  protected readonly tell = (request: MaintenanceRequest) => ({
    ...assignedTo(request),
    actions: this.maintenanceActionService.actionsFor(request),
  });
}
