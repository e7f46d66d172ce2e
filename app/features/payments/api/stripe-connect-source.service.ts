/*
 * Reads the state of a saved payment source from its addons and turns sources into options for a
 * select. Verification is judged by the setup intent addon, while the permission to read
 * transactions comes from the Fca addon. The static functions take a missing source too, so
 * callers need not check first; the methods for options need the injected card service for masks,
 * brands and expiry.
 */
import { Injectable, inject } from '@angular/core';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { CreditCardService } from './credit-card.service';
import {
  type BankSource,
  type CustomerSource,
  type FcaAddon,
  PaymentSourceAddonType,
  type SetupIntentAddon,
  isSourceCard,
} from './customer-source';
import { FcaPermission, type FcaStatus } from './fca';
import { PaymentIntentStatus } from './payment-intent-status';
import { PaymentIntentStatusHelper } from './payment-intent-status.helper';

type Source = Pick<CustomerSource, 'addons'> | null | undefined;

/** How far the verification of a bank account has come, and what it is to whoever chooses one. */
@Injectable({ providedIn: 'root' })
export class StripeConnectSourceService {
  private readonly creditCardService = inject(CreditCardService);

  /**
   * Gives the first addon of this type. A missing source cuts the whole chain short, so the answer
   * is undefined then, just as when no addon fits.
   */
  static readonly getSetupIntentAddon = (source: Source): SetupIntentAddon | undefined =>
    source?.addons.find((addon) => addon.addon_type === PaymentSourceAddonType.SetupIntent);

  static readonly getFcaAddon = (source: Source): FcaAddon | undefined =>
    source?.addons.find((addon) => addon.addon_type === PaymentSourceAddonType.Fca);

  static readonly getFcaAddonStatus = (source: Source): FcaStatus | undefined =>
    StripeConnectSourceService.getFcaAddon(source)?.details.status;

  /**
   * Without a setup intent the status is undefined, which is neither Succeeded nor Canceled. So a
   * bank that is not verified has not necessarily failed, and the two must not be taken as
   * opposites.
   */
  static readonly isBankVerified = (source: Source) => statusOf(source) === PaymentIntentStatus.Succeeded;
  static readonly isBankVerificationFailed = (source: Source) => statusOf(source) === PaymentIntentStatus.Canceled;
  static readonly isBankRequiresAction = (source: Source) => PaymentIntentStatusHelper.isRequiresAction(statusOf(source));

  /** Its statement may be read. */
  static readonly isBankRequiresPermissionTransactions = (source: Source) =>
    !!StripeConnectSourceService.getFcaAddon(source)?.details.permissions.includes(FcaPermission.Transactions);

  /** Cards and banks, each under a heading. */
  transformSourceToOptions(sources: readonly CustomerSource[]): SelectOption[] {
    // Filtering with the type guard is what lets the card details be read below. The parts of the
    // note are joined as brand, then expiry.
    const cards = sources.filter(isSourceCard).map(({ id, last4, details }) => ({
      key: id,
      value: this.creditCardService.getNumberMask(last4),
      note: [this.creditCardService.getCardBrandName(details.card_brand), this.creditCardService.getExpiration(details)].join(', '),
      group: $localize`Cards`,
    }));
    // Whatever is not a card counts as a bank here, so a third kind of source would end up among
    // the banks.
    const banks = sources.filter((source): source is BankSource => !isSourceCard(source));
    // Cards come before banks, and within each group the order of the input is kept.
    return [...cards, ...banks.map((bank) => this.transformBankSourceToOption(bank))];
  }

  /**
   * Also usable for a single bank; it gives the same option, under the same heading, as in the
   * whole list.
   */
  transformBankSourceToOption({ id, last4, details }: BankSource): SelectOption {
    return {
      key: id,
      value: this.creditCardService.getNumberMask(last4),
      note: `${details.bank_name}, ${details.account_name}`,
      group: $localize`Bank accounts`,
    };
  }
}

/**
 * Declared below the class that uses it. That works because the static arrows read it when they
 * are called, not while the class is being set up.
 */
const statusOf = (source: Source) => StripeConnectSourceService.getSetupIntentAddon(source)?.details.status;
