import { parsePhoneNumberFromString } from 'libphonenumber-js';
import type { Country } from '@app/core/model/country';

/** Phone numbers are stored as digits that begin with the country's calling code. */
const parse = (phone: string) => parsePhoneNumberFromString(`+${phone.replace(/\D/g, '')}`);

export const isPhoneNumber = (phone: string): boolean => !!parse(phone)?.isValid();

export const isPhoneOf = (phone: string, country: Country): boolean => parse(phone)?.country === country;
