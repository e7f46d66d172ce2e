/*
 * Shows one payout bank as a bank card and decides what its menu offers. The bank's source, its
 * main mark and the entries are all computed from the `bank` input, so they change along with it.
 * The work itself is left to two services: one takes the payout bank, the other verifies the
 * source behind it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagService } from '@app/core/flags/feature-flag.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import type { StripeConnectAccountBank } from '../api/stripe-connect-account-bank';
import { StripeConnectAccountBankActionService } from '../api/stripe-connect-account-bank-action.service';
import { StripeConnectAccountBankHelper } from '../api/stripe-connect-account-bank.helper';
import { StripeConnectCustomerBankActionService } from '../api/stripe-connect-customer-bank-action.service';
import { StripeConnectSourceService } from '../api/stripe-connect-source.service';
import { BankCardComponent } from './bank-card.component';

/** A bank account to which somebody is paid. */
@Component({
  selector: 'stripe-connect-account-bank-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BankCardComponent],
  template: `
    <bank-card
      data-test="bank-account"
      [actions]="actions()"
      [bank]="source()"
      [currency]="bank().currency"
      [holder]="bank().account_holder_name"
      [isMain]="isMain()"
    />
  `,
})
export class StripeConnectAccountBankItemComponent {
  readonly bank = input.required<StripeConnectAccountBank>();

  private readonly accountBankActionService = inject(StripeConnectAccountBankActionService);
  private readonly customerBankActionService = inject(StripeConnectCustomerBankActionService);
  private readonly featureFlagService = inject(FeatureFlagService);

  /**
   * The card and the verification work with a `BankSource`, while the input is the payout record
   * around it.
   */
  protected readonly source = computed(() => StripeConnectAccountBankHelper.getSource(this.bank()));
  protected readonly isMain = computed(() => StripeConnectAccountBankHelper.isMainBankOfMainEntity(this.bank()));
  protected readonly actions = computed<Action[]>(() => {
    const [bank, source] = [this.bank(), this.source()];
    // A flag that is not set counts as false, so `isShown` below gets a plain boolean.
    const isUploadOffered = !!this.featureFlagService.featureFlags()[FeatureFlagKey.StripeConnectDocumentsUpload];
    // The first three entries are in the list even when they do not apply, and `isShown` hides
    // them. Edit and delete have no such condition here. Delete carries the reason from the
    // source's `can_delete` rule as its `refusal`.
    return [
      {
        label: $localize`Make main`,
        icon: 'ri-star-line',
        type: 'make-main',
        isShown: StripeConnectAccountBankHelper.canBecomeMain(bank),
        // Takes the payout bank, because being main is a matter of the account that is paid and
        // not of the source.
        run: () => this.accountBankActionService.makeMain(bank),
      },
      {
        label: $localize`Verify`,
        icon: 'ri-shield-check-line',
        type: 'verify-bank',
        isShown: StripeConnectSourceService.isBankRequiresAction(source),
        // The only entry that hands over the source instead of the payout bank.
        run: () => this.customerBankActionService.verifyBank(source),
      },
      {
        label: $localize`Provide information`,
        icon: 'ri-file-upload-line',
        type: 'provide-information',
        isShown: isUploadOffered && StripeConnectAccountBankHelper.requiresAdditionalDocuments(bank),
        // Offered only if both hold: the upload is switched on, and this bank needs more
        // documents.
        run: () => this.accountBankActionService.verifyDocs(bank),
      },
      editAction({ type: 'edit-bank', run: () => this.accountBankActionService.editBank(bank) }),
      deleteAction({ refusal: source.meta.rules.can_delete.reason, run: () => this.accountBankActionService.removeBank(bank) }),
    ];
  });
}
