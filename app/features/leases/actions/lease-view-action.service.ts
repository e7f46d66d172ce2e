/*
 * Builds the menu of actions for a lease and carries out those that need more than a link. The
 * menu combines the status of the lease, the rules that come with it, the user's rights and the
 * pages open to them. Renewing, deleting and sharing ask first; sending an invitation again
 * doesn't. Renewing then leads to a form, while the others send their request from here.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { InspectionActionService } from '@app/features/inspections/api/inspection-action.service';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { InfoType } from '@app/ui/display/info-type.options';
import { confirmDefaults } from '@app/ui/modal/confirm/confirm-data.options';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { type Lease, type LeaseRoommate, LeaseStatus } from '../api/lease';
import { LeaseRoute } from '../api/lease-route';
import { LeaseRules } from '../api/lease-rules';
import { LeaseApi } from '../api/lease.api';

type Id = number | string;

/**
 * Bound to the leases section once, so each action below names just the kind of right it needs.
 */
const right = rightsIn(PermissionSection.Leases);
const btnCancelTitle = confirmDefaults.btnCancelTitle;

/** What can be done with a lease. Each tells whether it has happened. */
@Injectable({ providedIn: 'root' })
export class LeaseViewActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly inspectionActionService = inject(InspectionActionService);
  private readonly leaseApi = inject(LeaseApi);
  private readonly navigationService = inject(NavigationService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly router = inject(HybridRouter);

  /** On the page that one of its tenants leads to. */
  actionsFor(lease: Lease, tenantId: Id): Action[] {
    // Some actions depend on the status and others on the rules delivered with the lease, so both
    // have to be up to date for the menu to be right.
    const { id, lease_status, rules } = lease;
    const link = TenantRoute.LeaseAdd(tenantId);
    // Completing a move in and editing open the same form. The link names the tenant, and the
    // query parameter tells the form which lease to take.
    const form = { link, queryParams: { lease_id: id }, right: right(PermissionAction.Edit) };
    // Both actions that lead to this form are hidden when navigation doesn't have it open,
    // whatever the status allows.
    const hasForm = this.navigationService.isOpen({ route: link });
    return [
      {
        label: $localize`Complete move in`,
        icon: 'ri-key-2-line',
        type: 'complete-move-in',
        isNext: true,
        ...form,
        isShown: hasForm && LeaseRules.canCompleteMoveIn(lease_status),
      },
      editAction({ ...form, isShown: hasForm && LeaseRules.canEdit(lease_status) }),
      {
        label: $localize`Renew`,
        icon: 'ri-refresh-line',
        type: 'renew',
        isNext: lease_status === LeaseStatus.ExpiresIn || lease_status === LeaseStatus.Expired,
        // Runs a method instead of following a link, because the user has to confirm before the
        // form opens.
        run: () => this.renew(lease),
        right: right(PermissionAction.Create),
        isShown: LeaseRules.canRenew(rules),
      },
      {
        label: $localize`Change rent`,
        icon: 'ri-line-chart-line',
        type: 'change-rent',
        link: LeaseRoute.RentEdit(lease.property_id, lease.unit_id, id),
        right: right(PermissionAction.Edit),
        isShown: LeaseRules.canIncreaseDecreaseRent(lease_status),
      },
      this.inspectionActionService.requestAction(lease),
      {
        label: $localize`End`,
        icon: 'ri-door-closed-line',
        type: 'end',
        link: TenantRoute.LeaseEnd(tenantId, id),
        right: right(PermissionAction.Edit),
        isShown: LeaseRules.canEnd(lease_status),
        refusal: rules.end.message,
      },
      deleteAction({ run: () => this.delete(lease), right: right(PermissionAction.Delete), refusal: rules.delete.message }),
    ];
  }

  /** Asks, and leads to the form of the next lease. */
  async renew({ id, property_id, unit_id }: Pick<Lease, 'id' | 'property_id' | 'unit_id'>): Promise<void> {
    // The modal service is used directly, not the confirm action, since there is no request to
    // send after the answer.
    const isConfirmed = await this.modalService.confirm({
      type: InfoType.Warning,
      description: $localize`Are you sure you want to renew this lease? This means that the system will automatically end the current lease on the end date and will create a new lease for the future.`,
      btnConfirmTitle: $localize`Yes, I'm sure`,
    });
    // Nothing is created or ended here; this just opens the form. The route takes the property,
    // then the unit, then the lease, and ids in the wrong order would go unnoticed by the compiler
    // if their types match.
    if (isConfirmed) await this.router.navigateByUrl(LeaseRoute.Renew(property_id, unit_id, id));
  }

  async delete({ id, name }: Pick<Lease, 'id' | 'name'>): Promise<boolean> {
    // Wording, request and success message go together to the confirm action, which is given the
    // request as a function and so decides when to send it.
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this lease`,
      description: $localize`Are you sure you want to delete lease #${name}:name:? This action will also delete:\n• its invoices, with all payments\n• its recurring invoices\n• its inspections\n• its files\nThis action can not be undone.`,
      btnCancelTitle,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`The lease and all the related information have been deleted successfully`,
      send: () => this.leaseApi.delete(id),
    });
    // Tells the caller whether the lease is gone, for instance to leave its page. A falsy result
    // counts as not deleted.
    return !!done;
  }

  /** The tenant sees it in their own account. */
  async share({ contact }: Pick<LeaseRoommate, 'contact'>, { id, name }: Pick<Lease, 'id' | 'name'>): Promise<boolean> {
    // Names the tenant in the question and again in the success message, as a lease may have
    // several and is shared with one at a time.
    const done = await this.confirmAction.run({
      description: $localize`Are you sure you want to share this lease with ${contact.name}:name:? This lease will become visible to tenants on their Tenant Portal. This action can not be undone.`,
      btnCancelTitle,
      success: $localize`Lease #${name}:lease: has been shared with ${contact.name}:name:!`,
      // The id is that of the contact, not of the roommate entry which holds it.
      send: () => this.leaseApi.share(id, { tenant_id: contact.id }),
    });
    return !!done;
  }

  /** The tenant hasn't answered the invitation yet. */
  async resend({ contact }: Pick<LeaseRoommate, 'contact'>, { id }: Pick<Lease, 'id'>): Promise<boolean> {
    // Sends the same request as sharing does, but without a question, as the lease has been shared
    // with this tenant before. A failure rejects here, so neither the success message nor the
    // result below is reached.
    await this.leaseApi.share(id, { tenant_id: contact.id });
    this.notifyService.success($localize`The invitation has been sent`);
    // False is never returned: the method resolves with true or rejects, so callers have to handle
    // a rejection rather than test for false.
    return true;
  }
}
