/*
 * Writes the price of an offer as text: the amount is formatted as US dollars first, then set into
 * a translated phrase.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { Currency } from '@app/ui/services/currency/currency.options';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { MaintenanceBidPriceType } from '../../api/maintenance-terms';
import type { MaintenanceBidRequest } from '../api/maintenance-bid';

/** "$45.00 per hour" */
@Pipe({ name: 'bidPrice' })
export class BidPricePipe implements PipeTransform {
  private readonly currencyService = inject(CurrencyService);

  transform({ amount, price_type }: Pick<MaintenanceBidRequest, 'amount' | 'price_type'>): string {
    const price = this.currencyService.getAmount(amount, Currency.USA);
    // Any type other than PerHour reads as a total. `:price:` names the placeholder for
    // translators and is not printed.
    return price_type === MaintenanceBidPriceType.PerHour ? $localize`${price}:price: per hour` : $localize`${price}:price: in total`;
  }
}
