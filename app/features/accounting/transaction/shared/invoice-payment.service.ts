import { Injectable, inject } from '@angular/core';
import type { ReconciliationBankAccount } from '@app/features/reconciliation/api/reconciliation-bank-account';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';

/** What the user finds in the fields. */
export interface ProposedPayment {
  isExpense: boolean;
  amount: number;
  date: string;
  /** It can't be older. */
  since: string;
  /** The money has gone through it. */
  bank: Pick<ReconciliationBankAccount, 'id' | 'currency' | 'name' | 'last4'>;
}

/** Writes an invoice that is paid already, without leaving the page. */
@Injectable({ providedIn: 'root' })
export class InvoicePaymentService {
  private readonly dialogAction = inject(DialogActionService);

  /** The id of the payment. */
  create(proposed: ProposedPayment): Promise<string | undefined> {
    const dialog = import('../form/invoice-payment-modal.component').then((file) => file.InvoicePaymentModalComponent);
    return this.dialogAction.ask(dialog, proposed, $localize`Payment has been recorded`);
  }
}
