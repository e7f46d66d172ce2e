/*
 * Decides which actions a domain request offers and carries them out. The status of the request
 * picks the actions, and the company and the role of the user decide whether there are any at all.
 * All three decisions end in the same API call with a different verb; activating and rejecting ask
 * for confirmation first, verifying does not.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { type DomainRequest, DomainRequestStatus } from '@app/features/website/api/domain-request';
import { InfoType } from '@app/ui/display/info-type.options';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DomainPermission } from '../../shell/api/staff-permissions';
import { DomainRequestApi } from '../api/domain-request.api';

const { Active, Configured, Submitted } = DomainRequestStatus;

@Injectable({ providedIn: 'root' })
export class DomainActionsService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly domainRequestApi = inject(DomainRequestApi);
  private readonly notifyService = inject(NotifyService);
  private readonly userService = inject(UserService);

  /**
   * Submitted shows verify and reject, Configured shows activate and reject, and Active shows
   * reject alone. Other statuses still get the three entries, but with isShown false. The list is
   * empty unless the company is KS and the role may manage domains.
   */
  actionsFor({ id, status }: Pick<DomainRequest, 'id' | 'status'>): Action[] {
    if (!window.company.isKS || !DomainPermission.manage(this.userService.user().role)) return [];
    return [
      { label: $localize`Verify`, icon: 'ri-check-line', type: 'verify', isShown: status === Submitted, run: () => this.verify(id) },
      {
        label: $localize`Activate`,
        icon: 'ri-global-line',
        type: 'activate',
        isShown: status === Configured,
        run: () => this.activate(id),
      },
      {
        label: $localize`Reject`,
        icon: 'ri-close-line',
        type: 'reject',
        isDanger: true,
        isShown: [Active, Configured, Submitted].includes(status),
        run: () => this.reject(id),
      },
    ];
  }

  /**
   * Runs at once, so it has to give its own notice. If the request fails, the await throws, and
   * neither the notice nor the true follows.
   */
  private async verify(id: string): Promise<true> {
    await this.domainRequestApi.decide(id, 'verify');
    this.notifyService.success($localize`Request has been verified`);
    return true;
  }

  /**
   * The title, the question and the success text go to the confirm action, which replaces the
   * explicit notice in verify. Whatever it resolves with is reduced to a boolean: a falsy result
   * means that nothing was activated.
   */
  private async activate(id: string): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`Activate domain`,
      description: $localize`Are you sure that website is fully setup? Please double check! User will receive email notification. If you are sure then hit Activate.`,
      btnConfirmTitle: $localize`Confirm`,
      btnConfirmColor: 'primary',
      // Handed over as a function, so that calling activate does not send anything by itself.
      send: () => this.domainRequestApi.decide(id, 'activate'),
      success: $localize`Request has been activated`,
    }));
  }

  /**
   * Works as activate does, but is marked as a warning and also open to requests that are already
   * active.
   */
  private async reject(id: string): Promise<boolean> {
    return !!(await this.confirmAction.run({
      type: InfoType.Warning,
      title: $localize`You are about to reject request`,
      description: $localize`Are you sure that you want to reject this request?`,
      send: () => this.domainRequestApi.decide(id, 'reject'),
      success: $localize`Request has been rejected`,
    }));
  }
}
