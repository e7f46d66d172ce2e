/*
 * Shows one bank account as a card, together with the actions that its current state allows. The
 * bank comes in as a signal input, the actions are derived from it, and running one hands the bank
 * to the shared action service. The component changes nothing itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import type { BankSource } from '../api/customer-source';
import { StripeConnectCustomerBankActionService } from '../api/stripe-connect-customer-bank-action.service';
import { StripeConnectSourceService } from '../api/stripe-connect-source.service';
import { BankCardComponent } from './bank-card.component';

/** A bank account with which somebody pays. */
@Component({
  selector: 'stripe-connect-customer-bank-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BankCardComponent],
  template: '<bank-card [actions]="actions()" [bank]="bank()" />',
})
export class StripeConnectCustomerBankItemComponent {
  readonly bank = input.required<BankSource>();

  private readonly bankActionService = inject(StripeConnectCustomerBankActionService);

  /**
   * Rebuilt whenever the input receives another bank object, so the Verify entry and the reason
   * against deletion follow its state. Changing the same object in place would not be noticed,
   * since signals compare by identity.
   */
  protected readonly actions = computed<Action[]>(() => {
    const bank = this.bank();
    return [
      {
        label: $localize`Verify`,
        icon: 'ri-shield-check-line',
        type: 'verify-bank',
        isShown: StripeConnectSourceService.isBankRequiresAction(bank),
        run: () => this.bankActionService.verifyBank(bank),
      },
      deleteAction({ refusal: bank.meta.rules.can_delete.reason, run: () => this.bankActionService.removeBank(bank) }),
    ];
  });
}
