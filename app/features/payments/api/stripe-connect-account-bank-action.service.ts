/*
 * Carries out what a user can do with the banks of a payout account: add, make main, edit, prove
 * ownership and remove. Adding goes through the customer bank service, editing and proving through
 * modals, removing through a confirmation, and making main straight to the API. Each method ends
 * in a boolean that tells the caller whether to refresh what it shows. Nothing is kept here
 * between calls, and a request that fails in `makeMain` rejects the promise rather than giving
 * false.
 */
import { Injectable, inject } from '@angular/core';
import { withoutNotice } from '@app/core/http/request-context';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { StripeConnectAccountBank } from './stripe-connect-account-bank';
import { StripeConnectAccountBankApi } from './stripe-connect-account-bank.api';
import { StripeConnectAccountBankHelper } from './stripe-connect-account-bank.helper';
import { StripeConnectCustomerBankAddService } from './stripe-connect-customer-bank-add.service';
import { StripeConnectCustomerBankService } from './stripe-connect-customer-bank.service';

/** What can be done with the banks of an account by which somebody is paid. Each tells whether something has changed. */
@Injectable({ providedIn: 'root' })
export class StripeConnectAccountBankActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly modalService = inject(ModalService);
  private readonly stripeConnectAccountBankApi = inject(StripeConnectAccountBankApi);
  private readonly stripeConnectCustomerBankAddService = inject(StripeConnectCustomerBankAddService);
  private readonly stripeConnectCustomerBankService = inject(StripeConnectCustomerBankService);

  /**
   * Takes the same path as `addInstantBank`, but without the `isInstant` flag.
   */
  addBank(accountId: string): Promise<boolean> {
    return this.stripeConnectCustomerBankAddService.addBank({ accountId });
  }

  /** With the credentials of online banking. */
  addInstantBank(accountId: string): Promise<boolean> {
    return this.stripeConnectCustomerBankAddService.addBank({ accountId, isInstant: true });
  }

  async makeMain({ account, source_id }: StripeConnectAccountBank): Promise<boolean> {
    await this.stripeConnectAccountBankApi.makeMainBank(account.gateway_account_id, source_id);
    // Reached only after the request has succeeded; there is no question to the user that could
    // end in false.
    return true;
  }

  async editBank(bank: StripeConnectAccountBank): Promise<boolean> {
    // Imported on demand, so the modal's code loads only once somebody edits a bank. The promise
    // isn't awaited here but handed to the modal service.
    const content = import('../banks/stripe-connect-account-bank-edit-modal.component');
    const edited = await this.modalService.ask(
      content.then((file) => file.StripeConnectAccountBankEditModalComponent),
      StripeConnectAccountBankHelper.getSource(bank),
    );
    // Whatever the modal answers is reduced to a boolean; closing it without an answer counts as
    // no change.
    return !!edited;
  }

  /**
   * Hands over the whole bank, where `editBank` passes only the customer source. Uploading the
   * documents takes the id of the account as well as that of the bank.
   */
  async verifyDocs(bank: StripeConnectAccountBank): Promise<boolean> {
    const content = import('../banks/stripe-connect-account-bank-verify-docs-modal.component');
    const sent = await this.modalService.ask(
      content.then((file) => file.StripeConnectAccountBankVerifyDocsModalComponent),
      bank,
    );
    return !!sent;
  }

  async removeBank(bank: StripeConnectAccountBank): Promise<boolean> {
    // The name shown in the question comes from the customer source, not from the payout bank
    // itself, so the bank must have at least one.
    const { last4, details } = StripeConnectAccountBankHelper.getSource(bank);
    // In the subject `details` is spread after `last4`, so a `last4` within the details would win.
    const removed = await this.confirmAction.run({
      title: $localize`Delete bank account`,
      subject: this.stripeConnectCustomerBankService.getBankName({ last4, ...details }, false),
      description: $localize`Are you sure you want to remove this account? This bank account will be unassigned from the property if assigned, and will be removed.
This action is permanent, and you will no longer be able to receive funds using this account.`,
      success: '',
      // A function and not a started request: nothing is deleted until the confirmation service
      // calls it.
      send: () => this.stripeConnectAccountBankApi.deleteBank(bank.source_id, withoutNotice()),
    });
    return !!removed;
  }
}
