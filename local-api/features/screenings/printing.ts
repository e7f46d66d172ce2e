import { screeningPackageI18n } from '@app/features/screening/api/screening-package-labels';
import type { BackgroundReport, CreditApplicant, EvictionReport, ScreeningReports } from '@app/features/screening/api/screening-report';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { countLate } from '@app/features/screening/report/payment-dates';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { printMarkup } from '../../core/pdf';
import { dayOf } from '../../core/time';
import { tellPdf } from '../files/pdf-files';
import { mayRead, screeningRequests } from './requests';

type Cell = string | number | null | undefined;

const shown = (value: Cell): string => escapeHtml(String(value ?? '–'));
const money = (amount: Cell): string => (amount == null ? '–' : `$${Number(amount).toLocaleString('en-US')}`);

const table = (heads: readonly string[], rows: readonly (readonly Cell[])[], none: string): string =>
  rows.length
    ? `<table><thead><tr>${heads.map((head) => `<th>${shown(head)}</th>`).join('')}</tr></thead><tbody>${rows
        .map((row) => `<tr>${row.map((cell) => `<td>${shown(cell)}</td>`).join('')}</tr>`)
        .join('')}</tbody></table>`
    : `<p>${none}</p>`;

const facts = (values: Readonly<Record<string, Cell>>): string =>
  `<p>${Object.entries(values)
    .filter(([, value]) => value != null && value !== '')
    .map(([label, value]) => `<strong>${label}:</strong> ${shown(value)}`)
    .join('<br>')}</p>`;

function credit({
  ScoreModel,
  SSNMessage,
  Tradelines = [],
  Collections = [],
  InquirySubscriber = [],
  PublicRecords = [],
  Addresses = [],
}: CreditApplicant) {
  const { Results, Factors = [] } = ScoreModel?.Score ?? {};
  return `${facts({ 'Credit score': Results, 'Social security number': SSNMessage })}
    ${Factors.length ? `<ul>${Factors.map(({ Description }) => `<li>${shown(Description)}</li>`).join('')}</ul>` : ''}
    <h3>Tradelines</h3>${table(
      ['Creditor', 'Status', 'Balance', 'Limit', 'Past due', 'Late by 30, 60, 90, 120 days'],
      Tradelines.map((line) => [
        line.SubscriberName,
        line.CurrentManner,
        money(line.BalanceAmount),
        money(line.CreditLimit),
        money(line.AmountPastDue),
        countLate(line).join(', '),
      ]),
      'No tradelines',
    )}
    <h3>Collections</h3>${table(
      ['Collector', 'Original creditor', 'Balance', 'Reported'],
      Collections.map((one) => [one.SubscriberName, one.OriginalCreditor, money(one.BalanceAmount), one.DateReported]),
      'No collections',
    )}
    <h3>Inquiries</h3>${table(
      ['Date', 'Name', 'Kind of business'],
      InquirySubscriber.map((one) => [one.InquiryDate, one.SubscriberName, one.IndustryCode]),
      'No inquiries',
    )}
    <h3>Public records</h3>${table(
      ['Record', 'Case', 'Reported', 'Plaintiff', 'Liabilities'],
      PublicRecords.map((one) => [
        one.PublicRecordType,
        one.ReferenceNumber,
        one.DateReported,
        one.Plaintiff,
        money(one.LiabilitiesAmount),
      ]),
      'No public records recorded',
    )}
    <h3>Reported addresses</h3>${table(
      ['Address', 'Reported'],
      Addresses.map((one) => [[one.StreetAddress, one.City, one.State, one.PostalCode].filter(Boolean).join(', '), one.DateReported]),
      'No addresses',
    )}`;
}

const background = ({ display_name, results = {} }: BackgroundReport): string =>
  `<h2>${shown(display_name)}</h2>${
    results.records?.length
      ? results.records
          .map(
            ({ subject = {}, provider, caseNumber, courtName, fileDate, offenses = [] }) =>
              `${facts({
                Name: subject.fullName,
                'Date of birth': subject.dateOfBirth,
                Provider: provider,
                Case: caseNumber,
                Court: courtName,
                Filed: fileDate,
              })}${table(
                ['Offense', 'Type', 'Date', 'Disposition', 'Sentence'],
                offenses.map((one) => [
                  one.description,
                  one.type,
                  one.offenseDate,
                  one.dispositionInfo?.disposition,
                  one.sentenceInfo?.sentence,
                ]),
                'No offenses',
              )}`,
          )
          .join('')
      : '<p>No records found</p>'
  }${(results.ssnInfos ?? [])
    .map((info) => facts({ 'Social security number': info.message, Deceased: info.deceased, Issued: info.issuedLocation }))
    .join('')}${
    results.addressInfos?.length
      ? table(
          ['Name', 'SSN', 'Date of birth', 'Address'],
          results.addressInfos.map(({ fullName, ssn, dateOfBirth, contactInfo }) => [
            fullName,
            ssn,
            dateOfBirth,
            [contactInfo?.addresses?.[0]].flatMap((home) => (home ? [home.streetOne, home.city, home.stateOrProvince] : [])).join(', '),
          ]),
          '',
        )
      : ''
  }${facts({ Searched: results.jurisdictionsSearched })}`;

const eviction = ({ Records }: EvictionReport): string =>
  table(
    ['Case', 'Filed', 'Court', 'Plaintiff', 'Disposition', 'Judgment'],
    (Records ?? []).map((one) => [one.CaseNumber, one.FileDate, one.Court, one.Plaintiff, one.Disposition, money(one.JudgmentAmount)]),
    Records ? 'No eviction records' : 'No reportable eviction records',
  );

function markupOf(reports: ScreeningReports): string {
  const { trans_union_credit_report, trans_union_eviction_report, trans_union_income_insights_report, taz_works_reports } = reports;
  const [applicant] = trans_union_credit_report?.Applicants ?? [];
  return [
    trans_union_income_insights_report?.html && `<h2>Income insights</h2>${trans_union_income_insights_report.html}`,
    trans_union_credit_report && `<h2>Credit</h2>${applicant ? credit(applicant) : '<p>The bureau doesn’t know this person.</p>'}`,
    ...(taz_works_reports ?? []).map(background),
    trans_union_eviction_report && `<h2>Evictions</h2>${eviction(trans_union_eviction_report)}`,
  ]
    .filter(Boolean)
    .join('');
}

/** All of it on paper, for whoever may read it. */
export async function printReport(call: Call) {
  void call.query['file_url'];
  const request = call.row(screeningRequests);
  if (!mayRead(request, call)) throw notFound('There is no report to print.');
  const { applicant } = request.ordered;
  const title = `Screening report: ${applicant.first_name} ${applicant.last_name}`;
  const content = await printMarkup(
    `<h1>${escapeHtml(title)}</h1>${facts({ Package: screeningPackageI18n[request.package_type], Ordered: dayOf(call.zone, request.created_at) })}${markupOf(request.reports)}`,
  );
  return { file_url: tellPdf(call, title, content) };
}
