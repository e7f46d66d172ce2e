/*
 * Makes up the eviction, income, national and county reports from a subject, who gives names,
 * address and income, and from findings, which say how many records there are. Counts become
 * arrays, and the position in the array decides wording, numbers and which optional fields are
 * left out, so first entries are fuller than later ones. Dates are counted back from the day
 * handed in and nothing is random, so equal input gives an equal report.
 */
import type { DateTime } from 'luxon';
import {
  type BackgroundReport,
  BackgroundReportType,
  type EvictionReport,
  type IncomeInsightsReport,
  type Offense,
  type OffenderRecord,
} from '@app/features/screening/api/screening-report';
import { percentage } from '@app/core/model/money';
import type { Subject } from './subject';
import { consumerOf } from './credit-report';
import type { Findings } from './findings';

/**
 * With three evictions the cases are LT-2100, LT-2117 and LT-2134, filed 16, 25 and 34 months ago.
 * The first has a judgment of 15 months ago with an amount, the second was dismissed 24 months
 * ago, and the third has no disposition.
 */
export function evictionReport(subject: Subject, { isUnknown, evictions }: Findings, today: DateTime): EvictionReport {
  const ago = (months: number) => today.minus({ months }).toISODate()!;
  const cases = Array.from({ length: evictions }, (_, index) => ({
    CaseNumber: `LT-${2100 + index * 17}`,
    CaseType: 'Forcible entry and detainer',
    FileDate: ago(16 + index * 9),
    Court: 'Albany City Court',
    County: 'Albany',
    State: 'NY',
    Plaintiff: index ? 'MILL ROAD APARTMENTS' : 'ORCHARD LANE HOMES',
    Defendant: consumerOf(subject),
    // The last one is still open.
    ...(index < 2 && { Disposition: index ? 'Dismissed' : 'Judgment for plaintiff', JudgmentDate: ago(15 + index * 9) }),
    ...(!index && { JudgmentAmount: 2950 }),
  }));
  // For an unknown subject the Records key is absent, while a known one without evictions gets an
  // empty list. Readers have to cope with both.
  return { RequestedConsumer: consumerOf(subject), ...(!isUnknown && { Records: cases }), CreatedOn: today.toUTC().toISO()! };
}

/** As it is delivered: with styles of its own, which nobody takes over. */
export function incomeReport({ income, rent }: Subject, { doesIncomeFit }: Findings): IncomeInsightsReport {
  // The locale is fixed so that the text doesn't depend on the machine: 3249.5 becomes $3,250.
  const dollars = (amount: number) => `$${Math.round(amount).toLocaleString('en-US')}`;
  const estimated = doesIncomeFit ? income : percentage(income, 55);
  // A rent of 0 stands for no rent given and shows a dash, as dividing by it would print Infinity.
  // An estimate of 4000 against a rent of 1600 shows 2.5.
  const ratio = rent ? (estimated / rent).toFixed(1) : '–';
  // Only formatted numbers and fixed sentences go into this markup. Text taken from the subject,
  // such as a name, would have to be escaped first.
  return {
    html: `<style>.income-title { font: bold 24px serif }</style>
<div class="income-report" style="background: #eee">
  <h2 class="income-title"><i class="${doesIncomeFit ? 'icons-check' : 'icons-alert'}"></i> ${
    doesIncomeFit ? 'The self-reported income agrees with our estimate' : 'Proof of income is recommended'
  }</h2>
  <table class="income-table">
    <tr><th>Self-reported income a month</th><td>${dollars(income)}</td></tr>
    <tr><th>Estimated income a month</th><td>${dollars(estimated)}</td></tr>
    <tr><th>Income to rent</th><td>${ratio}</td></tr>
  </table>
  <p class="income-note">The estimate rests on credit behavior, not on pay stubs.</p>
</div>`,
  };
}

/**
 * Being unknown empties the number and address sections, but the criminal records follow
 * nationalRecords alone. The second address entry has just a name and the number, so readers can't
 * count on contactInfo. Aliases appear only along with records, and a phone of null becomes an
 * empty list.
 */
export function nationalReport(subject: Subject, { isUnknown, nationalRecords }: Findings, ssn: string, today: DateTime): BackgroundReport {
  const { first, last, birthday, phone, address } = subject;
  const ago = (months: number) => today.minus({ months }).toISODate()!;
  return {
    type: BackgroundReportType.National,
    display_name: 'National criminal search',
    results: {
      records: Array.from({ length: nationalRecords }, (_, index) => ({
        ...offender(subject, index),
        provider: index ? 'National sex offender registry' : 'NY Department of Corrections',
        stateAbbreviation: 'NY',
        offenses: [
          { description: index ? 'Failure to register' : 'Petit larceny', type: 'Misdemeanor', ...(!index && { offenseDate: ago(70) }) },
        ],
      })),
      ssnInfos: isUnknown
        ? []
        : [{ deceased: 'No', message: `${ssn} is valid`, issuedLocation: 'New York', issuedDateRange: '1988 to 1990' }],
      addressInfos: isUnknown
        ? []
        : [
            {
              fullName: `${first} ${last}`.toUpperCase(),
              ssn,
              aliases: nationalRecords ? [`${first[0]}. ${last}`, `${last}, ${first}`] : [],
              dateOfBirth: birthday,
              contactInfo: {
                phoneNumbers: phone ? [phone] : [],
                addresses: [
                  {
                    streetOne: address.street_address,
                    city: address.city,
                    stateOrProvince: address.state,
                    postalCode: address.zip,
                    ...(address.county && { county: address.county }),
                    startDate: ago(40),
                    endDate: ago(1),
                  },
                ],
              },
            },
            { fullName: `${first} ${last}`.toUpperCase(), ssn },
          ],
      jurisdictionsSearched:
        'Alabama, Alaska, Arizona, Arkansas, California, Colorado, Connecticut, Delaware, District of Columbia, Florida, Georgia, Hawaii, Idaho, Illinois, Indiana, Iowa, Kansas, Kentucky, Louisiana, Maine, Maryland, Michigan, Minnesota, Mississippi, Missouri, Montana, Nebraska, Nevada, New Hampshire, New Jersey, New Mexico, New York, North Carolina, North Dakota, Ohio, Oklahoma, Oregon, Pennsylvania, Rhode Island, South Carolina, South Dakota, Tennessee, Texas, Utah, Vermont, Virginia, Washington, West Virginia, Wisconsin, Wyoming',
    },
  };
}

/** The first one is where the applicant lives. */
export function countyReport(subject: Subject, { counties }: Findings, index: number, today: DateTime): BackgroundReport {
  // A missing county is filtered out, which moves the others up: index 1 is Albany County when the
  // subject has a county, and Rensselaer County when not. An index past the end falls back to
  // Kings County.
  const county = [subject.address.county, 'Albany County', 'Rensselaer County'].filter(Boolean)[index] ?? 'Kings County';
  // Each inner number is the count of offenses in one record. With counties [[3, 1], [2]], index 0
  // gives CR-11-0457 with three offenses and CR-12-0457 with one, and index 1 gives CR-21-0457
  // with two. An index without an entry gives a report with no records.
  return {
    type: BackgroundReportType.County,
    display_name: `${county} criminal search`,
    results: {
      records: (counties[index] ?? []).map((counts, record) => ({
        ...offender(subject, record),
        caseNumber: `CR-${index + 1}${record + 1}-0457`,
        courtName: `${county} Court`,
        fileDate: today.minus({ months: 50 + record }).toISODate()!,
        offenses: Array.from({ length: counts }, (_, count) => offense(count, today)),
      })),
      jurisdictionsSearched: county,
    },
  };
}

/**
 * Shared by national and county records. Only the first record of a report describes the person's
 * looks, so the later ones show how a bare offender is handled.
 */
const offender = ({ first, last, birthday }: Subject, index: number): OffenderRecord => ({
  subject: {
    fullName: `${first} ${last}`.toUpperCase(),
    dateOfBirth: birthday,
    ...(!index && { gender: 'Female', race: 'White', height: `5'7"`, weight: '140', hairColor: 'Brown', eyeColor: 'Blue' }),
  },
});

/** Each tells a little less than the one before. */
const offense = (index: number, today: DateTime): Offense => ({
  countOffense: String(index + 1),
  type: index ? 'Infraction' : 'Misdemeanor',
  description: index ? 'Disorderly conduct' : 'Criminal mischief',
  dispositionInfo: {
    disposition: index ? 'Dismissed' : 'Convicted',
    ...(index < 2 && { date: today.minus({ months: 44 }).toISODate()! }),
    other: index ? {} : { Plea: 'Guilty', Fine: '$250' },
  },
  ...(index < 2 && {
    offenseDate: today.minus({ months: 52 }).toISODate()!,
    sentenceInfo: { sentence: index ? 'None' : 'Probation, 12 months' },
  }),
  ...(!index && { comments: 'Restitution was paid.', other: { Arrested: 'No', Class: 'B' } }),
});
