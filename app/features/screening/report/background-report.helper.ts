/*
 * Reads names, addresses and counts out of the raw screening reports. The methods are static and
 * keep no state; missing data ends as an empty list, an empty text, zero or null instead of an
 * error. Background reports are picked by type from one list, while the person comes from a
 * bureau's report.
 */
import {
  type BackgroundReport,
  BackgroundReportType,
  type FormerAddress,
  type RequestedConsumer,
  type ScreeningReports,
} from '../api/screening-report';

const ofType = ({ taz_works_reports }: ScreeningReports, type: BackgroundReportType): BackgroundReport[] =>
  taz_works_reports?.filter((report) => report.type === type) ?? [];

type Found = 'records' | 'ssnInfos' | 'addressInfos';

export class ScreeningCriminalReportHelper {
  static getCriminalNationalReports(screening: ScreeningReports): BackgroundReport[] {
    return ofType(screening, BackgroundReportType.National);
  }

  static getCriminalCountyReports(screening: ScreeningReports): BackgroundReport[] {
    return ofType(screening, BackgroundReportType.County);
  }

  static getCriminalFormattedAddress({ streetOne, city, stateOrProvince, postalCode, county }: FormerAddress): string {
    // Street and city share one part, as do state and postal code, and `trim` removes the blank
    // that a missing half leaves: "1 Oak", "Troy" and "NY" give "1 Oak Troy, NY".
    const place = [`${streetOne ?? ''} ${city ?? ''}`.trim(), `${stateOrProvince ?? ''} ${postalCode ?? ''}`.trim(), county];
    return place.filter(Boolean).join(', ');
  }

  /** In all of these reports. */
  static count(reports: readonly BackgroundReport[], found: Found): number {
    // A report without results, or without this list, adds 0.
    return reports.reduce((sum, { results }) => sum + (results?.[found]?.length ?? 0), 0);
  }
}

export class ScreeningRequestConsumerHelper {
  /** Whom the first of the bureaus that knows it was asked about. */
  static getRequestConsumer(screening: ScreeningReports): RequestedConsumer | null {
    const { trans_union_credit_report, trans_union_criminal_report, trans_union_eviction_report } = screening;
    // The bureaus are not merged: once one has a consumer, even an incomplete one, the others
    // aren't asked.
    return (
      trans_union_credit_report?.RequestedConsumer ??
      trans_union_criminal_report?.RequestedConsumer ??
      trans_union_eviction_report?.RequestedConsumer ??
      null
    );
  }

  static getName(screening: ScreeningReports): string | null {
    const { FirstName = '', LastName = '' } = ScreeningRequestConsumerHelper.getRequestConsumer(screening) ?? {};
    // With only a last name, `trim` drops the leading blank; with no name at all the empty text
    // becomes null.
    return `${FirstName} ${LastName}`.trim() || null;
  }

  static getAddress(screening: ScreeningReports): string | null {
    const address = ScreeningRequestConsumerHelper.getRequestConsumer(screening)?.Address;
    if (!address) return null;
    const { AddressLine1, AddressLine2, AddressLine3, AddressLine4, Country, Locality, Region = '', PostalCode = '' } = address;
    const parts = [AddressLine1, AddressLine2, AddressLine3, AddressLine4, Country, Locality, `${Region} ${PostalCode}`.trim()];
    // An address without any filled part counts as none.
    return parts.filter(Boolean).join(', ') || null;
  }
}
