/*
 * Answers questions about stored numbers by putting the "+" back and asking libphonenumber.
 * Nothing is kept between calls.
 */
import { Injectable } from '@angular/core';
import { CountryHelper } from '@app/core/model/country.helper';
import {
  type CountryCode,
  type PhoneNumber,
  getCountryCallingCode,
  parsePhoneNumberFromString,
  validatePhoneNumberLength,
} from 'libphonenumber-js';
import { PhoneConstants } from './phone-constants';

/** Reads stored phone numbers: digits that begin with the country's calling code. */
@Injectable({ providedIn: 'root' })
export class PhoneService {
  getPhoneNumber(phone: string): PhoneNumber | undefined {
    // Expects no "+" in the input. Gives undefined for what doesn't parse, such as '12'.
    return parsePhoneNumberFromString(`+${phone}`);
  }

  isUSA(phone: string): boolean {
    // The code 1 isn't enough to tell: 14165550123 begins with it too, but is Canadian.
    return CountryHelper.isUSA(this.getPhoneNumber(phone)?.country);
  }

  getPhoneCodeByCountry(country: string): string {
    // The cast checks nothing; the library throws for a country it doesn't know.
    return getCountryCallingCode(country as CountryCode);
  }

  isTooLongNumber(phone = ''): boolean {
    // The second test knows the country's own limit: 1212555014444 has 13 digits, within the 16,
    // yet is too long for its country.
    return phone.length > PhoneConstants.MAX_LENGTH || validatePhoneNumberLength(`+${phone}`) === 'TOO_LONG';
  }
}
