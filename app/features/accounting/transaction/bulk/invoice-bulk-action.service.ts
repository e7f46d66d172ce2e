import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { Transaction } from '../api/transaction';
import { LandlordTransactionApi } from '../api/transaction-write.api';
import type { InvoiceRecordPaid } from './invoice-record-paid-modal.component';

/** What is done with several invoices at once. */
@Injectable({ providedIn: 'root' })
export class InvoiceBulkActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly landlordTransactionApi = inject(LandlordTransactionApi);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  /** Tells whether they are paid now: all of them, or none. Throws the refusal of an amount, for the field that holds it. */
  async recordAsPaid(data: Omit<InvoiceRecordPaid, 'successCallback'>): Promise<boolean> {
    let isDone = false;
    const refusal = await this.modalService.ask(
      import('./invoice-record-paid-modal.component').then((file) => file.InvoiceRecordPaidModalComponent),
      { ...data, successCallback: () => (isDone = true) },
    );
    if (refusal) throw refusal;
    return isDone;
  }

  /** Those that can't be deleted stay, and the user learns how many. False when nothing was asked for. */
  async delete(invoices: readonly Pick<Transaction, 'id'>[]): Promise<boolean> {
    const ids = invoices.map(({ id }) => Number(id));
    const count = ids.length;
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete ${count}:count: invoice(s)`,
      description: $localize`Are you sure you want to delete ${count}:count: invoice(s)?

This action can not be undone. Please make sure you want to remove the selected transaction from accounting.`,
      btnConfirmTitle: $localize`Delete`,
      // What it is depends on the answer.
      success: '',
      send: () => this.landlordTransactionApi.deleteMulti(ids),
    });
    if (!done) return false;
    const reasons = done.answer.results.flatMap(({ error }) => error ?? []);
    if (reasons.length < count) this.notifyService.success($localize`Changes have been saved`);
    if (reasons.length) {
      const why = [...new Set(reasons)].join(' ');
      this.notifyService.error($localize`${reasons.length}:failed: of ${count}:count: invoices were not deleted. ${why}:reason:`);
    }
    return true;
  }
}
