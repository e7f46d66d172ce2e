/*
 * Turns fee settings into a short text, picking the fees by bank or card and joining the
 * percentage with the fixed part.
 */
import { Injectable, inject } from '@angular/core';
import { toCents } from '@app/core/model/money';
import { Currency } from '@app/ui/services/currency/currency.options';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { type FeeEntry, type FeeSettings, FeeType, feeSize, isDebitCard } from './payment-fee';

/** Says what a way to pay costs: "2.9% + 30¢". */
@Injectable({ providedIn: 'root' })
export class PaymentFeeService {
  private readonly currencyService = inject(CurrencyService);

  getBankInfo({ bank_account_fee }: FeeSettings, currency: string): string {
    return this.getInfo(bank_account_fee, currency);
  }

  getCardInfo({ card_fee, debit_card_fee }: FeeSettings, currency: string, funding?: string): string {
    // Prepaid cards count as debit; an unknown funding gets the credit card fee.
    return this.getInfo(isDebitCard(funding) ? debit_card_fee : card_fee, currency);
  }

  /** Without a fee "no", for "Including no fee". */
  getInfo(fees: readonly FeeEntry[] | undefined, currency: string): string {
    const percent = feeSize(fees, FeeType.Percent);
    // Parts of size zero become empty and drop out, so no lone "+" appears. With 2.9 percent and
    // 0.3 fixed in USD, the text is "2.9% + 30¢".
    const parts = [percent ? `${percent}%` : '', this.getFixedInfo(feeSize(fees, FeeType.Fixed), currency)].filter(Boolean);
    return parts.join(' + ') || $localize`no`;
  }

  private getFixedInfo(size: number, currency: string): string {
    if (!size) return '';
    // Only US amounts below one dollar are told in cents; 1.5 goes to the currency service.
    const isInCents = size < 1 && currency === Currency.USA;
    return isInCents ? `${toCents(size)}¢` : this.currencyService.getAmount(size, currency);
  }
}
