/*
 * Leads the user through the dialogs around renters insurance of a lease, and cancels a request
 * for it. Each dialog resolves with what was entered, or with undefined when dismissed. One method
 * chains two of the dialogs, as the helper's rules demand, and hands back the completed details
 * without saving them.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { confirmDefaults } from '@app/ui/modal/confirm/confirm-data.options';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { Lease, LeaseInsuranceDetails, LeaseLossPayee, LeaseRoommate } from '../../api/lease';
import { LeaseInsuranceApi } from './lease-insurance.api';
import { type InsuredLease, LeaseInsuranceHelper, type LossPayeeErrors } from './lease-insurance.helper';
import type { RequestedInsurance } from './lease-insurance-well-done-modal.component';

@Injectable({ providedIn: 'root' })
export class LeaseInsuranceActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly leaseInsuranceApi = inject(LeaseInsuranceApi);
  private readonly modalService = inject(ModalService);

  /** Who has to be insured. Nothing when the dialog is dismissed. */
  requestInsurance(lease: Lease): Promise<LeaseRoommate[] | undefined> {
    // The component is imported on demand, so its code is loaded when the dialog is first needed.
    // The other dialogs here do the same.
    return this.modalService.ask(
      import('./lease-insurance-add-modal.component').then((file) => file.LeaseInsuranceAddModalComponent),
      lease,
    );
  }

  selectMobileHome(lease: InsuredLease): Promise<Partial<LeaseInsuranceDetails> | undefined> {
    return this.modalService.ask(
      import('./lease-mobile-home-modal.component').then((file) => file.LeaseMobileHomeModalComponent),
      lease,
    );
  }

  addInterestedParty(lease: InsuredLease, error?: LossPayeeErrors): Promise<LeaseLossPayee | undefined> {
    return this.modalService.ask(
      import('./lease-interested-party-modal.component').then((file) => file.LeaseInterestedPartyModalComponent),
      { lease, error },
    );
  }

  /**
   * Asks for all that the insurer still has to know of a lease, and resolves with its details then: nothing when a dialog is dismissed.
   * A mobile home can't be insured all the same.
   */
  async completeDetails(lease: InsuredLease): Promise<Partial<LeaseInsuranceDetails> | undefined> {
    // A lease may have no details at all. The variable is replaced by new objects below and never
    // changed in place, so the caller's lease stays as it was.
    let details = lease.insurance_details ?? {};
    const error = LeaseInsuranceHelper.getInsuranceLossPayeeError(details.lossPayee);
    if (error) {
      // Nothing is wrong with what nobody has entered yet.
      const fault = details.lossPayee?.address1 ? error : undefined;
      // The dialog gets the present details to fill its form, and the fault to show beside the
      // fields. A party without an address opens it with no message.
      const lossPayee = await this.addInterestedParty({ insurance_details: details }, fault);
      // Dismissing either dialog ends the whole chain, and what was entered in the first one is
      // not handed back.
      if (!lossPayee) return undefined;
      details = { ...details, lossPayee };
    }
    // The state of the party decides what is asked.
    if (!LeaseInsuranceHelper.hasPropertyInsurance(details)) {
      // Must get the details with the new party in them, since this dialog picks its question by
      // the state of that party. With the old ones it could ask about the wrong thing.
      const answer = await this.selectMobileHome({ insurance_details: details });
      if (!answer) return undefined;
      // The answer holds a single field, so it is laid over the details instead of replacing them.
      details = { ...details, ...answer };
    }
    return details;
  }

  async cancelInsurance(id: number | string): Promise<boolean> {
    const done = await this.confirmAction.run({
      description: $localize`Are you sure you want to cancel the request for renter's insurance that has already been sent to the tenants?`,
      btnCancelTitle: confirmDefaults.btnCancelTitle,
      btnConfirmTitle: confirmDefaults.btnConfirmTitle,
      // Passed as a function, so that nothing is sent by merely building these options.
      send: () => this.leaseInsuranceApi.delete(id),
    });
    // Callers get a plain boolean, whatever the confirmation resolves with.
    return !!done;
  }

  openWelDone(lease: RequestedInsurance): Promise<unknown> {
    return this.modalService.ask(
      import('./lease-insurance-well-done-modal.component').then((file) => file.LeaseInsuranceWellDoneModalComponent),
      lease,
    );
  }
}
