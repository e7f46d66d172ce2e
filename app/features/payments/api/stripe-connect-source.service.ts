import { Injectable, inject } from '@angular/core';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { CreditCardService } from './credit-card.service';
import { type BankSource, type CustomerSource, type CustomerSourceAddon, PaymentSourceAddonType } from './customer-source';
import { PaymentIntentStatus } from './payment-intent-status';
import { PaymentIntentStatusHelper } from './payment-intent-status.helper';

type Source = Pick<CustomerSource, 'addons'> | undefined;

/** How far the verification of a bank account has come, and what it is to whoever chooses one. */
@Injectable({ providedIn: 'root' })
export class StripeConnectSourceService {
  private readonly creditCardService = inject(CreditCardService);

  static readonly getSetupIntentAddon = (source: Source): CustomerSourceAddon | undefined =>
    source?.addons.find(({ addon_type }) => addon_type === PaymentSourceAddonType.SetupIntent);

  static readonly isBankVerified = (source: Source) => statusOf(source) === PaymentIntentStatus.Succeeded;
  static readonly isBankVerificationFailed = (source: Source) => statusOf(source) === PaymentIntentStatus.Canceled;
  static readonly isBankRequiresAction = (source: Source) => PaymentIntentStatusHelper.isRequiresAction(statusOf(source));

  transformBankSourceToOption({ id, last4, details }: BankSource): SelectOption {
    return {
      key: id,
      value: this.creditCardService.getNumberMask(last4),
      note: `${details.bank_name}, ${details.account_name}`,
      group: $localize`Bank accounts`,
    };
  }
}

const statusOf = (source: Source) => StripeConnectSourceService.getSetupIntentAddon(source)?.details.status;
