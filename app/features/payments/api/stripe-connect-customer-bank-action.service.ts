import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { BankSource } from './customer-source';
import { StripeConnectCustomerBankApi } from './stripe-connect-customer-bank.api';
import { StripeConnectCustomerBankService } from './stripe-connect-customer-bank.service';

/** What can be done with a bank account, whoever is paid to it or pays from it. */
@Injectable({ providedIn: 'root' })
export class StripeConnectCustomerBankActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly modalService = inject(ModalService);
  private readonly stripeConnectCustomerBankApi = inject(StripeConnectCustomerBankApi);
  private readonly stripeConnectCustomerBankService = inject(StripeConnectCustomerBankService);

  /** Whether its owner accepts that the account is debited and credited. Nothing is added without that. */
  async confirmAddBank(): Promise<boolean> {
    const content = import('../banks/stripe-connect-customer-bank-confirm-modal.component');
    return !!(await this.modalService.ask(
      content.then((file) => file.StripeConnectCustomerBankConfirmModalComponent),
      undefined,
    ));
  }

  async removeBank({ id, last4, details }: BankSource): Promise<boolean> {
    const name = this.stripeConnectCustomerBankService.getBankName({ last4, ...details }, false);
    const removed = await this.confirmAction.run({
      title: $localize`Delete bank`,
      subject: name,
      description: $localize`Are you sure you want to delete this bank? Nothing can be paid from it any more.`,
      btnConfirmTitle: $localize`Delete`,
      success: '',
      send: () => this.stripeConnectCustomerBankApi.removeBank(id),
    });
    return !!removed;
  }

  /** Whether the provider thinks otherwise of the account afterwards. */
  async verifyBank(bank: BankSource): Promise<boolean> {
    const content = import('../banks/stripe-connect-customer-bank-verify-modal.component');
    const isDecided = await this.modalService.ask(
      content.then((file) => file.StripeConnectCustomerBankVerifyModalComponent),
      bank,
    );
    // Its list is read again in any case, or the page would ask for what the provider no longer takes.
    if (isDecided) await this.stripeConnectCustomerBankApi.editBank(bank).catch(() => undefined);
    return !!isDecided;
  }
}
