import { Injectable, inject } from '@angular/core';
import type { BankSource } from '@app/features/payments/api/customer-source';
import { ModalService } from '@app/ui/modal/modal.service';
import { firstValueFrom } from 'rxjs';
import type { ReconnectedBank } from './connection/reconciliation-fca-modal.component';

@Injectable({ providedIn: 'root' })
export class ReconciliationWizardActionService {
  private readonly modalService = inject(ModalService);

  /** Has the bank asked for its statement. Gives the source as it is since then; nothing when the user has given up. */
  async fca(data: ReconnectedBank): Promise<BankSource | undefined> {
    const { ReconciliationFcaModalComponent } = await import('./connection/reconciliation-fca-modal.component');
    // The provider's window lies above it: a click or key that is meant for that one must not close it.
    const modal = this.modalService.open(ReconciliationFcaModalComponent, { data, disableClose: true });
    return (await firstValueFrom(modal.afterClosed$)) ?? undefined;
  }
}
