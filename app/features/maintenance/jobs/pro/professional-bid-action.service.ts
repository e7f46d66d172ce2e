/*
 * Opens the dialogs in which a service pro reads a job, asks about it, offers to do it or takes
 * that offer back. The dialog components are handed over as promises of a dynamic import, so their
 * code is loaded only once somebody needs them. Callers learn different things: viewing and
 * messaging resolve without a value, requesting passes on the dialog's own answer, and cancelling
 * gives a boolean.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { MaintenanceBid } from '../api/maintenance-bid';
import { MaintenanceBidRequestApi } from '../api/maintenance-bid-request.api';
import { MaintenanceBidApi } from '../api/maintenance-bid.api';

/** What service pros do with a job. */
@Injectable({ providedIn: 'root' })
export class ProfessionalBidActionService {
  private readonly bidApi = inject(MaintenanceBidApi);
  private readonly bidRequestApi = inject(MaintenanceBidRequestApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly modalService = inject(ModalService);

  /** On phones, which have no room for it beside the others. */
  async view(bid: Pick<MaintenanceBid, 'id'>): Promise<void> {
    const dialog = import('./maintenance-bid-view-modal.component').then((file) => file.MaintenanceBidViewModalComponent);
    await this.modalService.ask(dialog, bid);
  }

  async sendMessage({ id, maintenance_request }: MaintenanceBid): Promise<void> {
    const dialog = import('../shared/maintenance-bid-send-message-modal.component').then(
      (file) => file.MaintenanceBidSendMessageModalComponent,
    );
    // The request may come without its landlord, and then the dialog gets an undefined name.
    const name = maintenance_request.user_landlord?.name;
    // Binds the bid's id, so that the dialog has to supply nothing but the text.
    const send = (text: string) => this.bidApi.sendMessage(id, text);
    await this.dialogAction.run(dialog, { name, send }, $localize`Message has been sent`);
  }

  /** True once the landlord has the offer. */
  request(bid: MaintenanceBid): Promise<true | undefined> {
    const dialog = import('./maintenance-bid-request-modal.component').then((file) => file.MaintenanceBidRequestModalComponent);
    return this.modalService.ask(dialog, bid);
  }

  async cancelRequest({ bid_requests }: MaintenanceBid): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to cancel this request`,
      description: $localize`Are you sure you would like to cancel this job offer request? It will be removed for your potential landlord immediately`,
      success: '',
      // Needs a bid with at least one request, and deletes the first. It is looked up when `send`
      // runs, not when the question is put.
      send: () => this.bidRequestApi.delete(bid_requests[0]!.id),
    });
    // Callers get a plain boolean: an undefined answer becomes false.
    return !!done;
  }
}
