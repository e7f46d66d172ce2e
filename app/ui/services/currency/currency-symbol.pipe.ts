/*
 * Looks up the symbol of a currency in CurrencyService; null, undefined and unknown codes all end
 * up as '$'.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { CurrencyService } from './currency.service';

@Pipe({ name: 'currencySymbol' })
export class CurrencySymbolPipe implements PipeTransform {
  private readonly currencyService = inject(CurrencyService);

  transform(currency: string | number | null | undefined): string {
    return this.currencyService.getSymbol()[String(currency)] || '$';
  }
}
