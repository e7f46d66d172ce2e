/*
 * Offers the actions on a single bid and carries them out: opening the public page, hiring, asking
 * and ignoring. Hiring and ignoring go through a confirmation that also sends the request, and
 * touch the store only if that reports success. They differ in what follows: hiring loads the
 * whole request again, while ignoring just removes one bid from the copy at hand.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { confirmDefaults } from '@app/ui/modal/confirm/confirm-data.options';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { Store } from '@ngxs/store';
import { firstValueFrom } from 'rxjs';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceViewQuery } from '../../api/maintenance-query';
import { FetchRequest, UpdateRequest } from '../../api/maintenance-request.state';
import type { MaintenanceBidRequest } from '../api/maintenance-bid';
import { MaintenanceBidRequestApi } from '../api/maintenance-bid-request.api';
import { endingQuestion } from './maintenance-bid-action.service';

/** What landlords do with the service pros who have bid. */
@Injectable({ providedIn: 'root' })
export class LandlordBidRequestActionService {
  private readonly bidRequestApi = inject(MaintenanceBidRequestApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly store = inject(Store);

  /**
   * The entries keep the given `bidRequest` and `request` in their closures, so the list has to be
   * built anew when either changes.
   */
  actionsFor(bidRequest: MaintenanceBidRequest, request: MaintenanceRequest): Action[] {
    return [
      {
        type: 'site',
        label: $localize`View public page`,
        icon: 'ri-external-link-line',
        isShown: !!bidRequest.site_url,
        // The `!` rests on `isShown` above, which is false for a null or empty `site_url`.
        // `noopener` keeps the new page from reaching this window.
        run: () => void window.open(bidRequest.site_url!, '_blank', 'noopener,noreferrer'),
      },
      { type: 'hire', label: $localize`Hire`, icon: 'ri-user-follow-line', run: () => this.hire(bidRequest, request) },
      {
        type: 'question',
        label: $localize`Send a question`,
        icon: 'ri-chat-3-line',
        right: { section: PermissionSection.Messages, action: PermissionAction.Create },
        run: () => this.sendMessage(bidRequest),
      },
      { type: 'ignore', label: $localize`Ignore`, icon: 'ri-eye-off-line', isDanger: true, run: () => this.ignore(bidRequest, request) },
    ];
  }

  sendMessage({ id, user }: MaintenanceBidRequest): Promise<boolean> {
    // The dialog is loaded only when somebody writes a message. Its promise is passed on without
    // waiting.
    const dialog = import('../shared/maintenance-bid-send-message-modal.component').then(
      (file) => file.MaintenanceBidSendMessageModalComponent,
    );
    // Binds the id here, so the dialog only has to supply the text.
    const send = (text: string) => this.bidRequestApi.sendQuestion(id, text);
    return this.dialogAction.run(dialog, { name: user?.name, send }, $localize`Message has been sent`);
  }

  /** The request is theirs from then on. */
  async hire({ id, user }: MaintenanceBidRequest, request: MaintenanceRequest): Promise<boolean> {
    // The defaults are spread first, so the texts below replace them. In `${user?.name}:name:` the
    // second part names the placeholder for translators and isn't displayed.
    const done = await this.confirmAction.run({
      ...confirmDefaults,
      title: $localize`Hire a Service Pro`,
      description: $localize`You are about to hire ${user?.name}:name: for your maintenance request. A notification will be sent informing them of your decision. You can adjust request, or change the time after they have been hired.`,
      success: $localize`Service Pro has been hired successfully`,
      send: () => this.bidRequestApi.hire(id),
    });
    // Hiring changes more than the bid, such as the assignee, so the request is fetched again.
    // Waiting for the dispatch means that the promise resolves after the action has finished.
    if (done) await firstValueFrom(this.store.dispatch(new FetchRequest(request.id, new MaintenanceViewQuery())));
    return !!done;
  }

  async ignore({ id, user }: MaintenanceBidRequest, request: MaintenanceRequest): Promise<boolean> {
    const done = await this.confirmAction.run({
      ...endingQuestion,
      title: $localize`Ignore Service Pro`,
      description: $localize`Are you sure you would like to continue? ${user?.name}:name: will be permanently removed from this list.`,
      success: $localize`The request has been ignored successfully`,
      send: () => this.bidRequestApi.ignore(id),
    });
    const { bid } = request;
    // Builds a new array and leaves the one in the request untouched: from bids 4 and 9, ignoring
    // 9 leaves 4.
    const bid_requests = bid!.bid_requests.filter((other) => other.id !== id);
    // NGXS runs a dispatch without a subscriber, so nothing has to wait here. The rest of the bid
    // is copied, as `bid` is replaced whole.
    if (done) this.store.dispatch(new UpdateRequest(request.id, { bid: { ...bid!, bid_requests } }));
    return !!done;
  }
}
