/*
 * Builds the menu of actions a landlord gets for a maintenance request and carries out those that
 * go beyond the shared ones. `actionsFor` gathers the entries in order, and `tell` joins them with
 * the assignee for a card. Whatever takes a request away from the service pros who want it passes
 * through `mayEndJob` first, both when somebody is to be assigned and when a status is left.
 * Dialog components are imported when an action runs, and the boolean that comes back says whether
 * something has happened.
 */
import { Injectable, inject } from '@angular/core';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ProfessionalRoute } from '@app/features/contacts/contact/api/contact-route';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { firstValueFrom } from 'rxjs';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceActionPermissionService } from '../api/maintenance-action-permission.service';
import { MaintenanceRecurringQuery, MaintenanceWorkReportQuery } from '../api/maintenance-query';
import { MaintenanceRecurringModalActionService } from '../api/maintenance-recurring-modal-action.service';
import { MaintenanceRecurringRoute } from '../api/maintenance-route';
import { MaintenanceApprovalActionService } from '../approval/maintenance-approval-action.service';
import { MaintenanceBidActionService } from '../jobs/landlord/maintenance-bid-action.service';
import type { RequestCard } from '../list/request-cards.component';
import { assignedTo } from '../shared/assigned-to';
import { right } from './request-actions';
import { WorkActions } from './work-actions';

/** Lists tell that it is offered, its page also how. */
type OfferedRequest = Pick<MaintenanceRequest, 'bid' | 'meta'>;

@Injectable({ providedIn: 'root' })
export class LandlordMaintenanceActionService extends WorkActions {
  private readonly bidActionService = inject(MaintenanceBidActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly maintenanceActionPermissionService = inject(MaintenanceActionPermissionService);
  private readonly maintenanceApprovalActionService = inject(MaintenanceApprovalActionService);
  private readonly maintenanceRecurringModalActionService = inject(MaintenanceRecurringModalActionService);

  private readonly router = inject(HybridRouter);

  /**
   * `resolve` in `WorkActions` loads the request with this query, so whatever `reportOf` reads has
   * to be covered by it.
   */
  protected readonly reportQuery = new MaintenanceWorkReportQuery();

  /** As a card shows it. */
  readonly tell = (request: MaintenanceRequest): RequestCard => ({ ...assignedTo(request), actions: this.actionsFor(request) });

  actionsFor(request: MaintenanceRequest): Action[] {
    // Serves the assign entry alone: `edit` and `status` work out their own conditions, while
    // review, approval, recurring and deletion ask the permission service.
    const canEdit = this.maintenanceStatusPermissionService.checkPermission('edit', request.status);
    return [
      this.edit(request),
      this.status(request),
      {
        type: 'assign',
        label: request.assignee ? $localize`Re-Assign` : $localize`Add assignee`,
        icon: 'ri-user-add-line',
        isShown: canEdit,
        right: right(PermissionAction.Edit),
        run: () => this.assign(request),
      },
      {
        type: 'review',
        label: $localize`Leave a review`,
        icon: 'ri-star-line',
        isShown: this.maintenanceActionPermissionService.canLeaveReview(request),
        right: right(PermissionAction.Edit),
        run: () => this.review(request),
      },
      this.approval(request),
      {
        type: 'make-recurring',
        label: $localize`Make recurring`,
        icon: 'ri-repeat-line',
        isShown: this.maintenanceActionPermissionService.canAddRecurring(request),
        right: right(PermissionAction.Create),
        run: () => this.makeRecurring(request),
      },
      {
        type: 'end-recurring',
        label: $localize`End recurring`,
        icon: 'ri-stop-circle-line',
        isShown: this.maintenanceActionPermissionService.canEndRecurring(request),
        right: right(PermissionAction.Edit),
        // `recurring!` leans on `isShown`: `run` must not be called for a request without a
        // series.
        run: async () => !!(await this.maintenanceRecurringModalActionService.end(request.recurring!.id)),
      },
      this.print(request),
      this.remove(request, this.maintenanceActionPermissionService.canDelete(request)),
    ];
  }

  /** Asks an owner to choose between quotes, or takes that back. Only connected owners can answer. */
  approval(request: MaintenanceRequest): Action {
    const { approval, id, owners, property } = request;
    // Reduced once for two uses: `canAddApproval` needs at least one connected owner, and the same
    // list becomes the options of the dialog. Of three owners with one accepted, the length is 1,
    // so approval may be requested and that one owner is listed.
    const connected = owners.filter(({ status }) => status === ContactStatus.Accepted);
    // Both checks share the same base and split on whether an approval is pending, so at most one
    // of the two entries is shown. A user who may not ask owners at all fails here too and gets
    // the second entry, with `isShown` false.
    if (this.maintenanceActionPermissionService.canCancelApproval(request)) {
      return {
        type: 'cancel_approval',
        label: $localize`Cancel approval`,
        icon: 'ri-auction-line',
        right: right(PermissionAction.Edit),
        run: () => this.maintenanceApprovalActionService.cancel(approval!.id),
      };
    }
    return {
      type: 'add_approval',
      label: $localize`Request approval`,
      icon: 'ri-auction-line',
      isShown: this.maintenanceActionPermissionService.canAddApproval(request, connected),
      right: right(PermissionAction.Edit),
      run: () => {
        const options = connected.map((owner) => ({ key: Number(owner.id), value: owner.name }));
        return this.maintenanceApprovalActionService.create({ id, owners: options, currency: property?.currency });
      },
    };
  }

  /** To a colleague or a service pro, or to nobody any more. True once it has happened. */
  async assign(request: MaintenanceRequest): Promise<boolean> {
    const description = $localize`Once somebody is assigned, this maintenance request is no longer offered, and all Service Pros who have requested the job are permanently removed from the list.`;
    // Asked before the dialog is even loaded: a refusal ends here with false, and nobody has been
    // assigned.
    if (!(await this.mayEndJob(request, description))) return false;
    const dialog = import('../working/maintenance-assign-modal.component').then((file) => file.MaintenanceAssignModalComponent);
    return this.dialogAction.run(dialog, request, $localize`Maintenance request has been updated`);
  }

  /** After a new request. True once somebody was named for it. */
  async openWellDone(request: MaintenanceRequest): Promise<boolean> {
    const dialog = import('../wizard/maintenance-well-done-modal.component').then((file) => file.MaintenanceWellDoneModalComponent);
    const isToAssign = await this.modalService.ask(dialog, { id: request.id, isUnassigned: !request.assignee_id });
    // A falsy answer stops here with false. Otherwise the result is that of `assign`, so a yes in
    // the first dialog is not yet enough for true.
    return !!isToAssign && this.assign(request);
  }

  review(request: MaintenanceRequest): Promise<boolean> {
    const dialog = import('../working/maintenance-review-modal.component').then((file) => file.MaintenanceReviewModalComponent);
    return this.dialogAction.run(dialog, request, $localize`Your review has been added`);
  }

  /** A series of the same work, which opens then. Cards know too little of it. */
  async makeRecurring({ id }: MaintenanceRequest): Promise<boolean> {
    // Loaded anew by id, which is why nothing else is taken from the request passed in.
    const request = await this.loadingService.withLoader(firstValueFrom(this.maintenanceApi.getItem(id, new MaintenanceRecurringQuery())));
    const { category_id: categoryId, property, text: description, title, unit } = request;
    // Ids go out as numbers. `property!` is a precondition, as a request without one throws here,
    // while a missing unit is passed on as it is: request "41" in property "7" with a null unit
    // gives 41, 7 and null.
    const meta = { maintenance_request_id: Number(id), property_id: Number(property!.id), unit_id: unit && Number(unit.id) };
    const series = await this.maintenanceRecurringModalActionService.create({ categoryId, title, description, meta });
    if (series) await this.router.navigateByUrl(MaintenanceRecurringRoute.View(series.id));
    return !!series;
  }

  /**
   * `save` calls this before it sends a status or leaves it to the report, so a refusal keeps the
   * request as it was.
   */
  protected override mayLeaveStatus(request: OfferedRequest): Promise<boolean> | boolean {
    return this.mayEndJob(
      request,
      $localize`Find Service Pro option is available for maintenance requests in New status only. If you would like to proceed and change the status, then all Service Pros, who already requested a job will be permanently removed from the list and this maintenance request won’t be shown to any Service Pro anymore.`,
    );
  }

  /** The host ends it with the change. */
  private mayEndJob({ bid, meta }: OfferedRequest, description: string): Promise<boolean> | boolean {
    // `bid` counts where it is present; null or undefined falls back on `meta.has_bid`. With no
    // `bid` and `has_bid` false the answer is true without a question, with `has_bid` true the
    // user has to confirm `description`.
    return !(bid ?? meta.has_bid) || this.bidActionService.confirmCancel(description);
  }

  protected reportOf({ assignee }: MaintenanceRequest) {
    // Without an assignee `person` is undefined and the condition below fails, so `link` is null
    // just as for a colleague.
    const person = assignee?.item;
    // Colleagues have no page.
    return { person, link: person && assignee.type === AssigneeType.Professional ? ProfessionalRoute.View(person.id) : null };
  }
}
