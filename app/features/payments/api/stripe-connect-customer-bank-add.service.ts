/*
 * Leads the user through two dialogs, first the consent to debits and credits, then the form for
 * the bank account. The result is true only if both end with a yes.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import type { BankModalData } from '../banks/stripe-connect-bank-add-modal.component';
import { StripeConnectCustomerBankActionService } from './stripe-connect-customer-bank-action.service';

/** Adds a bank account, once its owner has accepted what that means. */
@Injectable({ providedIn: 'root' })
export class StripeConnectCustomerBankAddService {
  private readonly modalService = inject(ModalService);
  private readonly stripeConnectCustomerBankActionService = inject(StripeConnectCustomerBankActionService);

  async addBank(data: BankModalData = {}): Promise<boolean> {
    // A refusal ends it here, before the code of the second dialog is even fetched.
    if (!(await this.stripeConnectCustomerBankActionService.confirmAddBank())) return false;
    const content = import('../banks/stripe-connect-bank-add-modal.component');
    const added = await this.modalService.ask(
      content.then((file) => file.StripeConnectBankAddModalComponent),
      data,
    );
    return !!added;
  }
}
