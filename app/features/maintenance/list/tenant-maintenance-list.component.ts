/*
 * Shows tenants their own requests and lets them report a new one. The list page loads the rows
 * and the cards ask this component for the person and actions of each. Apart from that, the
 * rentals are fetched to decide whether the button for adding is open, so list and button do not
 * wait for each other.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActionRule } from '@app/features/payments/api/action-rule';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ActionRuleDirective } from '@app/ui/permissions/action-rule.directive';
import { EMPTY, catchError } from 'rxjs';
import { TenantMaintenanceActionService } from '../actions/tenant-maintenance-action.service';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceCompactListQuery } from '../api/maintenance-query';
import { MaintenanceRoute } from '../api/maintenance-route';
import { MaintenanceApi } from '../api/maintenance.api';
import { RentalApi } from '@app/features/leases/api/rental.api';
import { assignedTo } from '../shared/assigned-to';
import { tenantMaintenanceListFilter } from './maintenance-list.filter';
import { RequestCardsComponent } from './request-cards.component';

@Component({
  selector: 'tenant-maintenance-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionRuleDirective, ListPageModule, RequestCardsComponent],
  template: `
    <list-page heading="Requests" i18n-heading [texts]="texts">
      <ng-template listActions>
        <a *actionRule="rule(); i18n: reasons" btn data-test="add" i18n icon="ri-add-line" [routerLink]="addLink">Add request</a>
      </ng-template>
      <ng-template let-requests [listRows]="list"><request-cards [items]="requests" [tell]="tell" /></ng-template>
    </list-page>
  `,
})
export class TenantMaintenanceListComponent {
  private readonly maintenanceActionService = inject(TenantMaintenanceActionService);
  private readonly maintenanceApi = inject(MaintenanceApi);

  protected readonly addLink = MaintenanceRoute.Wizard;
  protected readonly texts = {
    icon: 'ri-tools-line',
    empty: $localize`No requests`,
    description: $localize`There are no requests on this page.`,
    next: $localize`Is something broken at home? Tell your landlord, and follow here what happens.`,
    failed: $localize`The requests could not be loaded`,
  };

  /**
   * The filter for tenants declares no fields of its own.
   */
  protected readonly list = new ListPage({
    filter: tenantMaintenanceListFilter,
    // Tenants get the compact form of the list query.
    load: (query) => this.maintenanceApi.getList(new MaintenanceCompactListQuery(query)),
  });

  /** A request goes to the landlord of a home. */
  private readonly rentals = toSignal(
    inject(RentalApi)
      .getRentals()
      .pipe(catchError(() => EMPTY)),
  );
  /**
   * The key has to match the reason named in the rule below, as the directive in the template
   * receives both and finds the text by it.
   */
  protected readonly reasons = { homeless: $localize`You can report something once your landlord shares an active lease with you.` };
  /**
   * Only a loaded and empty list refuses. While the rentals load, or after they failed, the length
   * is undefined, which differs from 0, so the button stays open; one rental gives 1 and allows it
   * as well. A slow or failing answer thus does not keep tenants from reporting.
   */
  protected readonly rule = computed(() => ActionRule.check(this.rentals()?.length !== 0, 'homeless'));

  /**
   * Keeps access to the action service although the cards call it on its own, and stays the same
   * function for the life of the component, so it never causes the cards to be computed again.
   */
  protected readonly tell = (request: MaintenanceRequest) => ({
    ...assignedTo(request),
    actions: this.maintenanceActionService.actionsFor(request),
  });
}
