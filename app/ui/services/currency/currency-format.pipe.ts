/*
 * Writes a value as money through CurrencyService. Null and undefined give an empty text, where
 * `getAmount` would write a zero amount.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { CurrencyService } from './currency.service';

@Pipe({ name: 'currencyFormat' })
export class CurrencyFormatPipe implements PipeTransform {
  private readonly currencyService = inject(CurrencyService);

  transform(value: unknown, currency?: string | null): string {
    return value == null ? '' : this.currencyService.getAmount(value, currency);
  }
}
