import { AsYouType, type CountryCode } from 'libphonenumber-js';

export interface TypedPhone {
  /** As it is stored. What holds no number is kept for the validators to refuse. */
  value: string;
  /** As it stands in the field once nobody types. */
  text: string;
  country?: CountryCode;
}

/** A "+" begins an international number; any other number is one of the given country. */
export function readPhone(text: string, country: CountryCode): TypedPhone {
  if (!text.trim()) {
    return { value: '', text: '', country };
  }
  const reader = new AsYouType(country);
  reader.input(text);
  const number = reader.getNumber();
  return {
    value: reader.getNumberValue()?.slice(1) ?? text.trim(),
    text: number?.isValid() ? number.formatInternational() : text,
    country: number?.country,
  };
}
