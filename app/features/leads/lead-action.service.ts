/*
 * Lists the actions for a lead and carries out those that change it. The entries made by
 * actionsFor call back into changeStatus and delete, which can also be called directly. Both send
 * their requests through LeadItemApi and resolve to whether the change was made. The service keeps
 * no lead of its own, so it works on what each call is given.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { Lead } from './api/lead';
import { LeadItemApi } from './api/lead-item.api';
import { leadStatusI18n } from './api/lead-labels';
import { LeadRoute } from './api/lead-route';
import { LeadStatus, LeadType } from './api/lead-terms';

/**
 * Binds the section once, so that each action names only its permission.
 */
const right = rightsIn(PermissionSection.Leads);

/**
 * The Record type demands an icon for each status, so a new status does not compile until it has
 * one here.
 */
const icons: Record<LeadStatus, string> = {
  [LeadStatus.New]: 'ri-star-line',
  [LeadStatus.Working]: 'ri-progress-3-line',
  [LeadStatus.Closed]: 'ri-checkbox-circle-line',
};

/**
 * Asks for no more than the actions need, so that rows of the list fit as they are.
 */
type ListedLead = Pick<Lead, 'name' | 'status'> & { id: number | string };

/** What can be done with a lead, in its row and on its page. */
@Injectable({ providedIn: 'root' })
export class LeadActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly leadApi = inject(LeadItemApi);
  private readonly notifyService = inject(NotifyService);

  actionsFor(lead: ListedLead): Action[] {
    return [
      editAction({ link: LeadRoute.Edit(lead.id), right: right(PermissionAction.Edit) }),
      ...Object.values(LeadStatus).map((status) => ({
        type: status,
        label: leadStatusI18n[status],
        icon: icons[status],
        right: right(PermissionAction.Edit),
        refusal: status === lead.status ? $localize`This is its status now.` : null,
        // Holds on to the lead that the list was built for. After a change of status the actions
        // have to be built again, or the refusal stays with the old status.
        run: () => this.changeStatus(lead, status),
      })),
      deleteAction({ run: () => this.delete(lead), right: right(PermissionAction.Delete) }),
    ];
  }

  async delete({ id, name }: Pick<ListedLead, 'id' | 'name'>): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this lead`,
      subject: name ?? undefined,
      description: $localize`Are you sure you want to delete it? All related information will be deleted!`,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`Lead has been deleted`,
      // Handed over as a function, so that building these options sends nothing yet.
      send: () => this.leadApi.delete(id),
    });
    // Reduces the outcome to a plain yes or no; whatever is falsy counts as not deleted.
    return !!done;
  }

  /** Nobody expects much of a lead that is closed. */
  async changeStatus({ id }: Pick<ListedLead, 'id'>, status: LeadStatus): Promise<boolean> {
    // Comes first, and outside the try: if it fails, the method rejects, the type stays as it was
    // and no success is announced.
    await this.leadApi.changeStatus(id, status);
    if (status === LeadStatus.Closed) {
      try {
        // Closing takes two requests, the status and then the type. If this one fails, the method
        // still resolves to true but skips the success notice below.
        await this.leadApi.changeType(id, LeadType.Cold);
      } catch {
        // The status has changed all the same, and the notice about the failure is there already.
        return true;
      }
    }
    // Stands after both requests, so that closing a lead brings one notice and not two.
    this.notifyService.success($localize`Status has been changed`);
    return true;
  }
}
