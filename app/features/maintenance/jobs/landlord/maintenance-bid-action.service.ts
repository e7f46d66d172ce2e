/*
 * Posts a request as a job, takes it back, and clears the bids on it. Each change goes to the
 * server first, through a dialog or a confirmation, and is then written to the request in the
 * store if it succeeded. The stored `bid` tells the stages apart: null once cancelled, an object
 * with an empty list while nobody has bid.
 */
import { Injectable, inject } from '@angular/core';
import { InfoType } from '@app/ui/display/info-type.options';
import { type ConfirmData, confirmDefaults } from '@app/ui/modal/confirm/confirm-data.options';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { Store } from '@ngxs/store';
import type { MaintenanceRequest } from '../../api/maintenance';
import { UpdateRequest } from '../../api/maintenance-request.state';
import type { MaintenanceBid } from '../api/maintenance-bid';
import { MaintenanceBidApi } from '../api/maintenance-bid.api';

type Id = number | string;

/** Questions about an end that nobody can take back. */
export const endingQuestion: Partial<ConfirmData> = { ...confirmDefaults, type: InfoType.Warning, btnConfirmColor: 'danger' };

/**
 * Shared by both ways to cancel; the description is left to the caller.
 */
const cancelQuestion = { ...endingQuestion, title: $localize`You’re about to cancel bid request` };

/** What landlords do with a request that they offer to service pros. */
@Injectable({ providedIn: 'root' })
export class MaintenanceBidActionService {
  private readonly bidApi = inject(MaintenanceBidApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly modalService = inject(ModalService);
  private readonly store = inject(Store);

  /**
   * Resolves to undefined if the dialog yields no bid, and the store then stays as it was.
   */
  async add(request: MaintenanceRequest): Promise<MaintenanceBid | undefined> {
    const dialog = import('./maintenance-bid-modal.component').then((file) => file.MaintenanceBidModalComponent);
    const bid = await this.dialogAction.ask(dialog, request, $localize`The bid request has been posted successfully`);
    // A new job has no bids yet. The list is set explicitly because other code, such as the filter
    // for ignored bids, expects an array.
    if (bid) this.store.dispatch(new UpdateRequest(request.id, { bid: { ...bid, bid_requests: [] } }));
    return bid;
  }

  /**
   * Only asks: nothing is deleted and the store isn't touched, so whoever calls this has to act on
   * the answer. `cancelRequest` asks the same question and deletes as well.
   */
  confirmCancel(description: string): Promise<boolean> {
    return this.modalService.confirm({ ...cancelQuestion, description });
  }

  /**
   * Needs both ids, as the bid is deleted on the server while the store is updated under the id of
   * the request.
   */
  async cancelRequest(requestId: Id, bidId: Id, description: string): Promise<boolean> {
    const done = await this.confirmAction.run({
      ...cancelQuestion,
      description,
      success: '',
      send: () => this.bidApi.delete(bidId),
    });
    if (done) this.store.dispatch(new UpdateRequest(requestId, { bid: null }));
    return !!done;
  }

  async ignoreAllRequest({ bid, id }: MaintenanceRequest): Promise<boolean> {
    const done = await this.confirmAction.run({
      ...endingQuestion,
      title: $localize`Ignore all Service Pros`,
      description: $localize`Are you sure you would like to continue? All Service Pros who accepted your offer will be permanently removed from this list.`,
      success: $localize`The request has been ignored successfully`,
      send: () => this.bidApi.ignoreAllRequest(bid!.id),
    });
    // Empties the list but keeps the bid, so the job remains on offer; `cancelRequest` sets the
    // whole bid to null instead.
    if (done) this.store.dispatch(new UpdateRequest(id, { bid: { ...bid!, bid_requests: [] } }));
    return !!done;
  }
}
