/*
 * Turns the findings about a subject into a full credit report. The tradelines are made first,
 * because the summary adds up those same lines and its totals have to agree with them. Any late
 * payment in the findings also brings an extra inquiry, a third address, a fraud indicator and
 * graver score factors. Nothing is random: the position of an entry picks its lender, amounts and
 * dates, all counted back from the day handed in.
 */
import { type DateTime } from 'luxon';
import {
  type AccountKind,
  type AccountSummary,
  type Collection,
  CreditAddressStatus,
  type CreditApplicant,
  type CreditReport,
  type ProfileSummary,
  type PublicRecord,
  type RequestedConsumer,
  type Tradeline,
} from '@app/features/screening/api/screening-report';
import type { Subject } from './subject';
import type { Findings } from './findings';

/** Seven years are as far back as a bureau tells. */
const MONTHS = 84;
/**
 * The keys are the days that Findings allows in late, and the values are the characters written
 * into a payment pattern. A new number of days needs a code here as well.
 */
const LATE_CODES = { 30: '2', 60: '3', 90: '4', 120: '5' } as const;

/**
 * Lines take their lender by position, so the order matters. The identity questions give Lakeshore
 * Bank as the right credit card and Prairie Auto Finance as the right car loan; they stand first
 * here, and all findings with a credit history have at least two tradelines, so the report bears
 * both answers out. The fifth is the one for which tradeline leaves out the payment history.
 */
const lenders = [
  { name: 'LAKESHORE BANK', kind: 'Revolving', limit: 12_000, share: 0.22 },
  { name: 'PRAIRIE AUTO FINANCE', kind: 'Installment', limit: 24_500, share: 0.61 },
  { name: 'HARVEST HOME LOANS', kind: 'Mortgage', limit: 210_000, share: 0.83 },
  { name: 'CORNER STORE CARD', kind: 'Revolving', limit: 1_500, share: 0.4 },
  { name: 'CITY GAS & LIGHT', kind: 'Open', limit: 0, share: 0 },
  { name: 'NORTHERN STUDENT LOANS', kind: 'Installment', limit: 18_000, share: 0.35 },
] as const;

/**
 * The eviction report names its consumer and defendant by this too. Names are put in capitals,
 * while the address stays as it was given.
 */
export const consumerOf = ({ first, last, address }: Subject): RequestedConsumer => ({
  FirstName: first.toUpperCase(),
  LastName: last.toUpperCase(),
  Address: {
    AddressLine1: address.street_address,
    Locality: address.city,
    Region: address.state,
    PostalCode: address.zip,
    Country: 'US',
  },
});

/**
 * For an unknown subject the Applicants key is left out altogether, so the score of 0 in those
 * findings never reaches a report.
 */
export function creditReport(subject: Subject, findings: Findings, ssn: string, today: DateTime): CreditReport {
  const RequestedConsumer = consumerOf(subject);
  return findings.isUnknown ? { RequestedConsumer } : { Applicants: [applicant(subject, findings, ssn, today)], RequestedConsumer };
}

function applicant({ address }: Subject, findings: Findings, ssn: string, today: DateTime): CreditApplicant {
  const ago = (months: number) => today.minus({ months }).toISODate()!;
  const tradelines = Array.from({ length: findings.tradelines }, (_, index) => tradeline(index, findings, today));
  const collections = Array.from({ length: findings.collections }, (_, index) => collection(index, ago));
  // Late payments alone decide this, not the score or the other counts. The kind "other-51" has a
  // score of 687 and one public record but nothing late, so it gets the mild score factor.
  const isBad = findings.late.length > 0;
  return {
    Tradelines: tradelines,
    Collections: collections,
    InquirySubscriber: [
      { InquiryDate: ago(2), SubscriberName: 'PRAIRIE AUTO FINANCE', IndustryCode: 'Automotive' },
      { InquiryDate: ago(14), SubscriberName: 'LAKESHORE BANK', IndustryCode: 'Banks and savings' },
      ...(isBad ? [{ InquiryDate: ago(15), SubscriberName: 'QUICK CASH' }] : []),
    ],
    PublicRecords: Array.from({ length: findings.publicRecords }, (_, index) => publicRecord(index, ago)),
    Addresses: [
      {
        StreetAddress: '48 ORCHARD LANE',
        City: 'ALBANY',
        State: 'NY',
        PostalCode: '12207',
        DateReported: ago(70),
        Status: CreditAddressStatus.Previous,
      },
      {
        StreetAddress: address.street_address.toUpperCase(),
        City: address.city.toUpperCase(),
        State: address.state,
        PostalCode: address.zip,
        DateReported: ago(1),
        Status: CreditAddressStatus.Current,
      },
      ...(isBad
        ? [{ StreetAddress: '7 MILL ROAD', City: 'TROY', State: 'NY', PostalCode: '12180', Status: CreditAddressStatus.SecondPrevious }]
        : []),
    ],
    ProfileSummary: summary(tradelines, findings),
    FraudIndicators: isBad ? [{ Code: '0001', Description: 'The address has been used by several people' }] : [],
    ScoreModel: {
      Score: {
        Results: String(findings.score),
        Factors: isBad
          ? [
              { Code: '038', Description: 'Serious delinquency, and public record or collection filed' },
              { Code: '018', Description: 'Number of accounts with delinquency' },
              { Code: '010', Description: 'Balances are high in proportion to credit limits' },
            ]
          : [{ Code: '014', Description: 'Length of time accounts have been established' }],
      },
    },
    SSNMessage: `${ssn}: issued in New York before 1999`,
  };
}

function tradeline(index: number, { late }: Findings, today: DateTime): Tradeline {
  // Past the sixth line the lenders start over: of nine lines, the last three repeat the first
  // three lenders under other account numbers.
  const { name, kind, limit, share } = lenders[index % lenders.length]!;
  // Math.max keeps the remainder from being taken by zero when nothing is late. The test on the
  // next line stops the values from wrapping round: with [30, 60, 90, 120] the first four lines
  // are late by those days, and the fifth is paid as agreed.
  const days = late[index % Math.max(late.length, 1)];
  const isLate = days !== undefined && index < late.length;
  // History grows with the position, 14 months for the first line and 23 for the second, until the
  // ninth would have 86 and is cut to 84. The fifth has none, so its pattern is left out below.
  const months = index === 4 ? 0 : Math.min(MONTHS, 14 + index * 9);
  // One character a month. The first line, late by 30 days, has 14 months and reads
  // 11121111112X11: late at positions 3 and 10, X at 11.
  const codes = Array.from({ length: months }, (_, month) =>
    isLate && month % 7 === 3 ? LATE_CODES[days] : month % 12 === 11 ? 'X' : '1',
  );
  const balance = Math.round(limit * share);
  // The first day of the month before: any day in March gives 1 February.
  const start = today.minus({ months: 1 }).startOf('month').toISODate()!;
  // A late line holds a single late code, so at most one of the two counters is above zero, and
  // for 90 or 120 days both are 0. The second line, late by 60 days over 23 months, counts three.
  return {
    SubscriberName: name,
    AccountNumber: `****${1100 + index * 37}`,
    AccountType: kind,
    AccountDesignator: index % 3 ? 'Individual' : 'Joint',
    CurrentManner: isLate ? `${days} days past due` : 'Paid or paying as agreed',
    DateOpened: today.minus({ months: months + 3 }).toISODate()!,
    DateReported: start,
    HighCredit: limit,
    CreditLimit: limit,
    // As the bureau does it: some numbers are texts.
    BalanceAmount: index % 2 ? String(balance) : balance,
    AmountPastDue: isLate ? 45 * (index + 1) : 0,
    MonthlyPayment: Math.round(limit / 60),
    ...(months && { PaymentPattern: codes.join(''), PaymentPatternStartDate: start }),
    ...(isLate && {
      Remarks: 'Account information disputed by consumer',
      Times30DaysLate: codes.filter((code) => code === LATE_CODES[30]).length,
      Times60DaysLate: codes.filter((code) => code === LATE_CODES[60]).length,
    }),
  };
}

/**
 * The first is owed 612 and carries a remark, the second 687 and none. The function for dates
 * comes from applicant, so all its entries count from the same day.
 */
const collection = (index: number, ago: (months: number) => string): Collection => ({
  SubscriberName: 'MERIDIAN RECOVERY',
  OriginalCreditor: index ? 'CITY GAS & LIGHT' : 'CORNER STORE CARD',
  AccountNumber: `****${7301 + index}`,
  AccountDesignator: 'Individual',
  DateOpened: ago(20 + index),
  DateReported: ago(2),
  HighCredit: 840 + index * 75,
  BalanceAmount: 612 + index * 75,
  ...(!index && { Remarks: 'Placed for collection' }),
});

/** The second one says little. */
const publicRecord = (index: number, ago: (months: number) => string): PublicRecord =>
  index
    ? { PublicRecordType: 'Tax lien', ReferenceNumber: `TL-${4400 + index}`, CourtLocationCity: 'Troy', CourtLocationState: 'NY' }
    : {
        PublicRecordType: 'Civil judgment',
        DateReported: ago(30),
        ReferenceNumber: 'CV-20-1187',
        CourtType: 'County court',
        CourtLocationCity: 'Albany',
        CourtLocationState: 'NY',
        DateSettled: ago(11),
        RecordCode: 'Judgment satisfied',
        LegalDesignator: 'J. Moss',
        AccountDesignator: 'Individual',
        Plaintiff: 'CORNER STORE CARD',
        IndustryCode: 'Retail',
        LiabilitiesAmount: '1840',
        AssetAmount: 0,
        MemberCode: '08T1187',
      };

/**
 * Total isn't among them, because it covers lines of all kinds and is added separately in the
 * summary.
 */
const kinds = ['Revolving', 'Installment', 'Mortgage', 'Open', 'ClosedWithBal'] as const satisfies readonly AccountKind[];

function summary(tradelines: readonly Tradeline[], { collections, publicRecords }: Findings): ProfileSummary {
  // Number is needed because every other balance is a text, which would otherwise be joined to the
  // sum instead of added. Missing amounts count as 0.
  const add = (lines: readonly Tradeline[], key: 'HighCredit' | 'CreditLimit' | 'BalanceAmount' | 'MonthlyPayment' | 'AmountPastDue') =>
    lines.reduce((total, line) => total + Number(line[key] ?? 0), 0);
  // The share still available is left out when the limits add up to 0, as for the gas account
  // alone, since it would mean dividing by zero. With six lines the revolving ones owe 2640 and
  // 600 on limits of 12000 and 1500, which is 24 percent, so 76 is available.
  const summed = (lines: readonly Tradeline[]): AccountSummary => {
    const CreditLimit = add(lines, 'CreditLimit');
    const Balance = add(lines, 'BalanceAmount');
    return {
      Count: lines.length,
      HighCredit: add(lines, 'HighCredit'),
      CreditLimit,
      Balance,
      MonthlyPayment: add(lines, 'MonthlyPayment'),
      ...(CreditLimit && { PercentCreditAvail: Math.round(100 - (100 * Balance) / CreditLimit) }),
    };
  };
  const ofKind = (kind: AccountKind) => (kind === 'Total' ? tradelines : tradelines.filter(({ AccountType }) => AccountType === kind));
  // Kinds without a line don't appear in the report, but Total does even when there are no lines.
  const held = kinds.filter((kind) => ofKind(kind).length);
  return {
    ...Object.fromEntries([...held, 'Total' as const].map((kind) => [kind, summed(ofKind(kind))])),
    PastDueItems: Object.fromEntries([...held, 'Total' as const].map((kind) => [`${kind}PastDue`, add(ofKind(kind), 'AmountPastDue')])),
    DerogItems: {
      Collections: collections,
      PublicRecords: publicRecords,
      Bankruptcies: 0,
      TradelinesPastDue: tradelines.filter(({ AmountPastDue }) => AmountPastDue).length,
    },
  };
}
