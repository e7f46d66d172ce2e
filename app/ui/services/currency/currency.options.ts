/*
 * Names the few currencies that code refers to and builds the sorted list of options for choosing
 * among many more. The list is made once, when the module loads.
 */
import type { SelectOption } from '../../forms/options/select-option';

/** The currencies that code names. */
export enum Currency {
  /**
   * CurrencyService lists these first, in the order in which they stand here.
   */
  USA = 'USD',
  Canada = 'CAD',
  UnitedKingdom = 'GBP',
}

/**
 * Split at any whitespace, so the line breaks between codes do no harm.
 */
const CODES = `AED AFN ALL AMD ANG AOA ARS AUD AWG AZN BAM BBD BDT BHD BIF BMD BND BOB BRL BSD BTN BWP BYN BZD CAD CDF CHF CLP CNY COP CRC
CUP CVE CZK DJF DKK DOP DZD EGP ERN ETB EUR FJD FKP GBP GEL GHS GIP GMD GNF GTQ GYD HKD HNL HTG HUF IDR ILS INR IQD IRR ISK JMD JOD JPY KES
KGS KHR KMF KPW KRW KWD KYD KZT LAK LBP LKR LRD LSL LYD MAD MDL MGA MKD MMK MNT MOP MRU MUR MVR MWK MXN MYR MZN NAD NGN NIO NOK NPR NZD OMR
PAB PEN PGK PHP PKR PLN PYG QAR RON RSD RUB RWF SAR SBD SCR SDG SEK SGD SHP SOS SRD SSP STN SVC SYP SZL THB TJS TMT TND TOP TRY TTD TWD TZS
UAH UGX USD UYU UZS VES VND VUV WST XAF XCD XOF XPF YER ZAR ZMW`;

/**
 * Gives English names; a code without one is shown as the code itself.
 */
const names = new Intl.DisplayNames('en', { type: 'currency' });

/** All that are paid with today, by name. */
export const CurrencyOptions: SelectOption<string>[] = CODES.split(/\s+/)
  .map((key) => ({ key, value: names.of(key) ?? key, words: key }))
  .sort((one, other) => one.value.localeCompare(other.value));
