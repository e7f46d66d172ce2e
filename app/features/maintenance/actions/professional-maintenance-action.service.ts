/*
 * Gives a service pro the menu for a maintenance request, its card and the data for the report on
 * finished work. `landlord_id` divides a landlord's jobs from the pro's own, and decides both who
 * is named on the card and whether deletion depends on the status. Status changes and the report
 * dialog are inherited from `WorkActions`, which calls back into `reportOf`.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { ContactRoute } from '@app/features/contacts/contact/api/contact-route';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceProWorkReportQuery } from '../api/maintenance-query';
import type { RequestCard } from '../list/request-cards.component';
import { WorkActions } from './work-actions';

@Injectable({ providedIn: 'root' })
export class ProfessionalMaintenanceActionService extends WorkActions {
  private readonly dialogAction = inject(DialogActionService);
  /**
   * Kept as a function and called in `tell`, so a card gets the user of that moment.
   */
  private readonly user = inject(UserService).user;

  protected readonly reportQuery = new MaintenanceProWorkReportQuery();

  /** As a card shows it. A job of their own has no landlord. */
  readonly tell = (request: MaintenanceRequest): RequestCard => ({
    person: request.landlord_id ? request.client : this.user(),
    actions: this.actionsFor(request),
  });

  actionsFor(request: MaintenanceRequest): Action[] {
    // Their own jobs are nobody else's.
    const canDelete = !request.landlord_id || this.maintenanceStatusPermissionService.checkPermission('delete', request.status);
    // `canDelete` is true for a job without a landlord whatever its status, since `||` then skips
    // the check.
    return [this.edit(request), this.print(request), this.remove(request, canDelete)];
  }

  /** For whom it is done. True once something is chosen, be it nobody. */
  addClient(request: MaintenanceRequest): Promise<boolean> {
    return this.dialogAction.run(
      import('../view/professional/maintenance-view-add-client-modal.component').then(
        (file) => file.MaintenanceViewAddClientModalComponent,
      ),
      request,
      (change) => (change === 'added' ? $localize`Client has been added successfully` : $localize`Client has been removed`),
    );
  }

  protected reportOf({ client, conf }: MaintenanceRequest) {
    // Without a client both `person` and `link` come out empty, as `&&` passes the missing client
    // on.
    return { person: client, link: client && ContactRoute.View(client.id), isForReview: conf.should_be_reviewed };
  }
}
