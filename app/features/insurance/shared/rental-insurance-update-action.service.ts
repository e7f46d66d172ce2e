/*
 * Opens the modal for editing a policy, reports success to the user, and tells the caller by a
 * boolean whether to refresh.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { EditedInsurance } from '../own/own-insurance-edit-modal.component';

@Injectable({ providedIn: 'root' })
export class RentalInsuranceUpdateActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  /** Whether the policy was saved. */
  async update(data: EditedInsurance): Promise<boolean> {
    // The promise goes to the modal service without an await. The modal's code is fetched on the
    // first call, since the import at the top is of a type and leaves nothing at run time.
    const modal = import('../own/own-insurance-edit-modal.component').then((file) => file.OwnInsuranceEditModalComponent);
    const saved = await this.modalService.ask(modal, data);
    if (saved) this.notifyService.success($localize`Insurance has been updated`);
    return !!saved;
  }
}
