/*
 * Compares with the exact code "US": null, "us" and "VI" all give false.
 */
import { Country } from './country';

export class CountryHelper {
  static isUSA(country: string | null | undefined): boolean {
    return country === Country.USA;
  }
}
