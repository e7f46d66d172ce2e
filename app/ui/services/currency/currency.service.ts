import { Injectable, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { Country } from '@app/core/model/country';
import type { SelectOption } from '../../forms/options/select-option';
import { EMPTY_MARK } from '../text/empty-mark';
import { Currency } from './currency.options';

export interface CurrencyRecord {
  iso_code: string;
  symbol: string;
  name: string;
}

const FIRST = Object.values<string>(Currency);

/** Money as text, in one way everywhere. */
@Injectable({ providedIn: 'root' })
export class CurrencyService {
  private readonly userService = inject(UserService);

  // To list them takes a moment, which a page that only writes an amount can do without.
  private readonly list = computed(listCurrencies);
  private readonly symbols = computed(() => {
    const symbols = this.list().map(({ iso_code, symbol }) => [iso_code, symbol === 'Rp' ? 'Rp ' : symbol]);
    return { ...Object.fromEntries(symbols), null: '$', 0: '$', 1: '$' } as Record<string, string>;
  });

  /** Those that most accounts use, then the others by name. */
  get currencies(): CurrencyRecord[] {
    return this.list();
  }

  get options(): SelectOption[] {
    return this.currencies.map(({ iso_code, symbol, name }) => {
      const value = `${symbol} ${name}`;
      return { key: iso_code, value, html: value };
    });
  }

  getCurrencyOption(code: string, list = this.currencies): CurrencyRecord | undefined {
    return list.find(({ iso_code }) => iso_code === code);
  }

  /** As markup. */
  getCurrencyName(code: string): string {
    const currency = this.getCurrencyOption(code);
    return currency ? `<b>${currency.symbol}</b> ${currency.name}` : EMPTY_MARK;
  }

  /** By currency code. Old records have a number in its place, or nothing: all of them are in dollars. */
  getSymbol(): Record<string, string> {
    return this.symbols();
  }

  /** Rounded to cents, a half going up. What is no number counts as 0. */
  getAmount(value: unknown, currency?: string | null): string {
    const text = String(value).trim();
    const isNumber = text !== '' && Number.isFinite(Number(text));
    const code = String(currency || this.userService.master().currency || '');
    // As a text, 1.005 keeps the digits that a binary number hasn't got.
    return amountFormat(/^[a-z]{3}$/i.test(code) ? code : Currency.USA).format((isNumber ? text : '0') as never);
  }

  getCurrencyByUsefulCountries(country: Country): Currency {
    if (country === Country.Canada) return Currency.Canada;
    return country === Country.UnitedKingdom ? Currency.UnitedKingdom : Currency.USA;
  }
}

const formats = new Map<string, Intl.NumberFormat>();

function amountFormat(currency: string): Intl.NumberFormat {
  let format = formats.get(currency);
  if (!format) {
    const options = {
      style: 'currency',
      currency,
      currencyDisplay: 'narrowSymbol',
      minimumFractionDigits: 2,
      maximumFractionDigits: 2,
      roundingMode: 'halfCeil',
      signDisplay: 'negative',
    };
    format = new Intl.NumberFormat('en-US', options as Intl.NumberFormatOptions);
    formats.set(currency, format);
  }
  return format;
}

function listCurrencies(): CurrencyRecord[] {
  const names = new Intl.DisplayNames('en-US', { type: 'currency' });
  const rank = ({ iso_code }: CurrencyRecord) => (FIRST.includes(iso_code) ? FIRST.indexOf(iso_code) : FIRST.length);
  return Intl.supportedValuesOf('currency')
    .map((iso_code) => ({
      iso_code,
      symbol: amountFormat(iso_code)
        .formatToParts(0)
        .find(({ type }) => type === 'currency')!.value,
      name: names.of(iso_code) ?? iso_code,
    }))
    .sort((one, other) => rank(one) - rank(other) || one.name.localeCompare(other.name));
}
