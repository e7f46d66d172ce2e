/** The fields of an address as far as a record or a form has them. */
export interface GeoAddress {
  street_address?: string | null;
  city?: string | null;
  state?: string | null;
  zip?: string | null;
  country?: string | null;
  county?: string | null;
}

export class AddressFormatter {
  /** On one line; nothing without a street. */
  static getFormatted(address: GeoAddress | null | undefined): string {
    const { street_address, city, state, zip, country } = address ?? {};
    const region = `${state ?? ''} ${zip ?? ''}`.trimEnd();
    return street_address ? `${street_address}, ${city ?? ''}, ${region}, ${country ?? ''}` : '';
  }
}
