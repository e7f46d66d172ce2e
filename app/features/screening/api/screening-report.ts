/**
 * What the bureaus write, in their own words. Anything may be missing. Amounts are whole US dollars, some of them as texts.
 */

export type BureauAmount = number | string;

/**
 * The request and an eviction's defendant use this same shape. Every part is optional, so whoever
 * joins them into one text has to leave out the missing ones.
 */
export interface BureauAddress {
  AddressLine1?: string;
  AddressLine2?: string;
  AddressLine3?: string;
  AddressLine4?: string;
  Country?: string;
  Locality?: string;
  Region?: string;
  PostalCode?: string;
}

/** The applicant, as the bureau has received the request. */
export interface RequestedConsumer {
  FirstName?: string;
  LastName?: string;
  Address?: BureauAddress;
}

/**
 * The late counts are plain numbers, but the amounts may come as texts: "900" > "1200" is true
 * between texts, and "1200" + 300 gives "1200300". Convert amounts before comparing or adding
 * them.
 */
export interface Tradeline {
  SubscriberName?: string;
  AccountNumber?: string;
  AccountType?: string;
  AccountDesignator?: string;
  CurrentManner?: string;
  Remarks?: string;
  DateOpened?: string;
  DateClosed?: string;
  DateReported?: string;
  HighCredit?: BureauAmount;
  CreditLimit?: BureauAmount;
  BalanceAmount?: BureauAmount;
  AmountPastDue?: BureauAmount;
  MonthlyPayment?: BureauAmount;
  /** A code for each month, back from the start date. */
  PaymentPattern?: string;
  /**
   * The pattern holds no dates of its own, so without this one its codes can't be placed in the
   * calendar.
   */
  PaymentPatternStartDate?: string;
  Times30DaysLate?: number;
  Times60DaysLate?: number;
}

/** A debt that somebody else collects now. */
export interface Collection {
  SubscriberName?: string;
  OriginalCreditor?: string;
  AccountNumber?: string;
  AccountDesignator?: string;
  DateOpened?: string;
  DateReported?: string;
  DateClosed?: string;
  HighCredit?: BureauAmount;
  BalanceAmount?: BureauAmount;
  Remarks?: string;
}

/**
 * The date is a text here as everywhere in these reports, and has to be parsed before it can be
 * reckoned with.
 */
export interface Inquiry {
  InquiryDate?: string;
  SubscriberName?: string;
  IndustryCode?: string;
}

export interface PublicRecord {
  PublicRecordType?: string;
  DateReported?: string;
  ReferenceNumber?: string;
  CourtType?: string;
  CourtLocationCity?: string;
  CourtLocationState?: string;
  DateSettled?: string;
  RecordCode?: string;
  LegalDesignator?: string;
  AccountDesignator?: string;
  Plaintiff?: string;
  IndustryCode?: string;
  LiabilitiesAmount?: BureauAmount;
  AssetAmount?: BureauAmount;
  MemberCode?: string;
}

/**
 * The values are the very texts that arrive. The type checks nothing at run time, so a text
 * outside this list would still get through to the reader.
 */
export enum CreditAddressStatus {
  Current = 'Current',
  Previous = 'Previous',
  SecondPrevious = 'SecondPrevious',
}

export interface ReportedAddress {
  StreetAddress?: string;
  City?: string;
  State?: string;
  PostalCode?: string;
  DateReported?: string;
  Status?: CreditAddressStatus;
}

export interface AccountSummary {
  Count?: number;
  HighCredit?: BureauAmount;
  CreditLimit?: BureauAmount;
  Balance?: BureauAmount;
  MonthlyPayment?: BureauAmount;
  PercentCreditAvail?: number;
}

/**
 * These names are the keys of ProfileSummary and, with "PastDue" added, of its PastDueItems, so a
 * new kind widens both. Total is a key like the others: a sum over all keys would take it in as
 * well.
 */
export type AccountKind = 'Revolving' | 'Installment' | 'Mortgage' | 'Open' | 'ClosedWithBal' | 'Total';

/**
 * Summaries by kind share one object with two fields of another shape. Revolving accounts, for
 * example, have their summary under Revolving and their overdue amount under
 * PastDueItems.RevolvingPastDue. A loop over the keys must leave out PastDueItems and DerogItems.
 */
export type ProfileSummary = Partial<Record<AccountKind, AccountSummary>> & {
  PastDueItems?: Partial<Record<`${AccountKind}PastDue`, BureauAmount>>;
  DerogItems?: DerogationItems;
};

/** How often something speaks against the applicant. */
export interface DerogationItems {
  Collections?: number;
  PublicRecords?: number;
  Bankruptcies?: number;
  TradelinesPastDue?: number;
}

/** A remark with the bureau's number for it. */
export interface BureauRemark {
  Code?: string;
  Description?: string;
}

export interface CreditApplicant {
  Tradelines?: Tradeline[];
  Collections?: Collection[];
  InquirySubscriber?: Inquiry[];
  PublicRecords?: PublicRecord[];
  Addresses?: ReportedAddress[];
  ProfileSummary?: ProfileSummary;
  FraudIndicators?: BureauRemark[];
  /**
   * Results is a text, while ScreeningScoreHelper.getPercentOf takes a number, so a score read
   * from here has to be converted first.
   */
  ScoreModel?: { Score?: { Results?: string; Factors?: BureauRemark[] } };
  SSNMessage?: string;
}

export interface CreditReport {
  /** Nobody, where the bureau doesn't know the person. */
  Applicants?: CreditApplicant[];
  /**
   * Stands beside the applicants, not within one, so that it can be read even when the list is
   * empty.
   */
  RequestedConsumer?: RequestedConsumer;
}

/**
 * Only the request can be read from this type; it has no field for records.
 */
export interface CriminalReport {
  RequestedConsumer?: RequestedConsumer;
}

export interface EvictionRecord {
  CaseNumber?: string;
  CaseType?: string;
  FileDate?: string;
  Court?: string;
  County?: string;
  State?: string;
  Plaintiff?: string;
  Defendant?: RequestedConsumer;
  Disposition?: string;
  JudgmentDate?: string;
  JudgmentAmount?: BureauAmount;
}

/**
 * A plain truth test on `Records?.length` would confuse the two cases below: it gives undefined
 * for the one and 0 for the other.
 */
export interface EvictionReport {
  RequestedConsumer?: RequestedConsumer;
  /** Missing where nothing may be reported; empty where nothing was found. */
  Records?: EvictionRecord[];
  CreatedOn?: string;
}

/**
 * With no fields to rely on, a reader has to search the markup by class, and the compiler won't
 * notice when a class name changes.
 */
export interface IncomeInsightsReport {
  /** Markup, whose classes tell what is what: "icons-alert" stands where the income doesn't fit. */
  html?: string;
}

export enum BackgroundReportType {
  National = 'national_criminal',
  County = 'county_criminal',
}

/**
 * The names aren't known beforehand, so readers have to walk over the entries.
 */
type NamedValues = Record<string, string>;

/**
 * There are two sets of free values: one for the offense, one within its disposition.
 */
export interface Offense {
  countOffense?: string;
  type?: string;
  description?: string;
  offenseDate?: string;
  comments?: string;
  sentenceInfo?: { sentence?: string };
  dispositionInfo?: { disposition?: string; date?: string; other?: NamedValues };
  other?: NamedValues;
}

export interface OffenderRecord {
  subject?: {
    fullName?: string;
    dateOfBirth?: string;
    gender?: string;
    race?: string;
    height?: string;
    weight?: string;
    hairColor?: string;
    eyeColor?: string;
  };
  provider?: string;
  stateAbbreviation?: string;
  caseNumber?: string;
  courtName?: string;
  fileDate?: string;
  offenses?: Offense[];
}

export interface SsnInfo {
  /**
   * A text and not a boolean: even "false" would count as true in a plain condition.
   */
  deceased?: string;
  message?: string;
  issuedLocation?: string;
  issuedDateRange?: string;
}

/**
 * The parts have other names than in BureauAddress and ReportedAddress, so code written for one of
 * the three can't read the others.
 */
export interface FormerAddress {
  streetOne?: string;
  city?: string;
  stateOrProvince?: string;
  postalCode?: string;
  county?: string;
  startDate?: string;
  endDate?: string;
}

export interface AddressInfo {
  fullName?: string;
  ssn?: string;
  aliases?: string[];
  dateOfBirth?: string;
  contactInfo?: { phoneNumbers?: string[]; addresses?: FormerAddress[] };
}

/**
 * The type doesn't narrow the results: whichever it is, each list may be missing and needs its own
 * check.
 */
export interface BackgroundReport {
  type?: BackgroundReportType;
  display_name?: string;
  results?: {
    records?: OffenderRecord[];
    ssnInfos?: SsnInfo[];
    addressInfos?: AddressInfo[];
    jurisdictionsSearched?: string;
  };
}

/** All that there is to read, as it arrives. */
export interface ScreeningReports {
  trans_union_credit_report?: CreditReport | null;
  trans_union_criminal_report?: CriminalReport | null;
  trans_union_eviction_report?: EvictionReport | null;
  trans_union_income_insights_report?: IncomeInsightsReport | null;
  /**
   * The only one of the five that is a list, so it can be empty as well as null or missing.
   */
  taz_works_reports?: BackgroundReport[] | null;
}
