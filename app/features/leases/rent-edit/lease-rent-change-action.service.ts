/*
 * Opens the two dialogs around a planned change of rent: the notice after it is saved and the
 * question before it is cancelled. It keeps no state of its own, and both texts name the change by
 * its type. Cancelling sends the request from here, whereas saving is left to the caller.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { leaseIncreaseRentTypeI18n } from '../api/lease-labels';
import { LeaseRentEditApi } from '../api/lease-rent-edit.api';
import type { LeaseIncreaseRentType } from '../api/rent-change';

const nameOf = (type: LeaseIncreaseRentType) => leaseIncreaseRentTypeI18n[type].toLowerCase();

/** What the page of a planned change of rent asks and tells. */
@Injectable({ providedIn: 'root' })
export class LeaseRentChangeActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly leaseRentEditApi = inject(LeaseRentEditApi);
  private readonly modalService = inject(ModalService);

  confirmAfterUpdate(type: LeaseIncreaseRentType, isUpdated: boolean): Promise<boolean> {
    // With the cancel button hidden this is a notice to acknowledge, not a choice.
    return this.modalService.confirm({
      title: $localize`Rent ${nameOf(type)}:type:`,
      description: isUpdated
        ? $localize`You have updated the settings. You can change or cancel it at any time by modifying the settings.`
        : $localize`You have successfully scheduled a Rent ${nameOf(type)}:type:. You can change or cancel it at any time by modifying the settings.`,
      btnConfirmTitle: $localize`Ok, got it!`,
      btnCancelShow: false,
    });
  }

  /** False when the landlord has thought better of it. */
  async cancel(leaseId: number | string, type: LeaseIncreaseRentType): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to cancel rent increase`,
      description: $localize`Are you sure you want to cancel the scheduled rent ${nameOf(type)}:type: for this lease?`,
      // Handed over as a function, so that calling cancel() doesn't delete anything by itself: the
      // request waits for the landlord's yes.
      send: () => this.leaseRentEditApi.cancel(leaseId),
    });
    return !!done;
  }
}
