import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Transaction } from '../../transaction/api/transaction';

@Injectable({ providedIn: 'root' })
export class LiabilityApplyModalService {
  private readonly modalService = inject(ModalService);

  /** Pays an invoice with held money. Tells whether it has changed, so that the caller can load anew. */
  async apply(transaction: Transaction): Promise<boolean> {
    return !!(await this.modalService.ask(
      import('./liability-apply-modal.component').then((file) => file.LiabilityApplyModalComponent),
      transaction,
    ));
  }
}
