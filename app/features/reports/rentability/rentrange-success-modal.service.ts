/*
 * Fetches a report by its id and shows it in the success modal, whose code is loaded only then.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { RentrangeApi } from './rentrange.api';

@Injectable({ providedIn: 'root' })
export class RentrangeSuccessModalService {
  private readonly modalService = inject(ModalService);
  private readonly rentrangeApi = inject(RentrangeApi);

  /** Tells where a bought report is. */
  async openSuccessModal(reportId: number): Promise<void> {
    // Has to be there first, since the modal reads its data as soon as it is built.
    const report = await this.rentrangeApi.getReport(reportId);
    await this.modalService.ask(
      import('./rentrange-purchase-success-modal.component').then((file) => file.RentrangePurchaseSuccessModalComponent),
      report,
    );
  }
}
