/*
 * Turns the background reports of one screening request into rows of label and value. The computed
 * reports() gathers the reports and flattens their optional results, and the protected factsOf
 * methods then each map one report, offender, offense, case, count, number or address to a Fact
 * array. All of them read what they are given and change nothing. Dates go through two private
 * helpers, day() for a full date and month() for a month with its year, and both give null when
 * there is no date.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { FoldedSectionComponent } from '@app/ui/patterns/view/folded-section.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { SeeMoreComponent } from '@app/ui/services/text/see-more.component';
import {
  type AddressInfo,
  type BackgroundReport,
  BackgroundReportType,
  type Offense,
  type OffenderRecord,
  type SsnInfo,
} from '../api/screening-report';
import type { ScreeningRequest } from '../api/screening-request';
import { ScreeningCriminalReportHelper } from './background-report.helper';
import { ScreeningViewCriminalNotesComponent } from './screening-view-criminal-notes.component';

/**
 * Writes a map as one "name: value" line per entry, so { Plea: 'Guilty', Fine: '50' } becomes
 * "Plea: Guilty" and "Fine: 50" on two lines. A missing or empty map joins to an empty string,
 * which is falsy, so || moves on to the single text, and to '' when that is absent too. With ?? in
 * place of || the single text would never be reached.
 */
const named = (values: Readonly<Record<string, string>> | undefined, single?: string): string =>
  Object.entries(values ?? {})
    .map(([name, value]) => `${name}: ${value}`)
    .join('\n') ||
  (single ?? '');

/** What courts and registries know of the applicant: the national searches first, then county by county. */
@Component({
  selector: 'screening-view-criminal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, PanelMainPlaceholderComponent, FoldedSectionComponent, ScreeningViewCriminalNotesComponent, SeeMoreComponent],
  templateUrl: './screening-view-criminal.component.html',
  styleUrl: './screening-view-criminal.component.css',
})
export class ScreeningViewCriminalComponent {
  readonly screening = input.required<ScreeningRequest>();

  private readonly dateFormatService = inject(DateFormatService);

  /**
   * The two getters are taken off the helper and called bare, so they must not depend on `this`.
   * Each report is wrapped with its lists already defaulted to [], so a report without results
   * still gives an entry, one with nothing to loop over.
   */
  protected readonly reports = computed(() => {
    const { getCriminalCountyReports, getCriminalNationalReports } = ScreeningCriminalReportHelper;
    return [...getCriminalNationalReports(this.screening()), ...getCriminalCountyReports(this.screening())].map((report) => ({
      report,
      isNational: report.type === BackgroundReportType.National,
      records: report.results?.records ?? [],
      ssnInfos: report.results?.ssnInfos ?? [],
      addressInfos: report.results?.addressInfos ?? [],
    }));
  });

  /**
   * The name is built from the parts that exist: without a middle name, "Ann" and "Lee" give "Ann
   * Lee" with a single space. The social security row takes the message of the first ssnInfos
   * entry and is marked as shown for national reports only.
   */
  protected factsOf({ type, results }: BackgroundReport): Fact[] {
    const { name, birthday } = this.screening().application.profile;
    return [
      {
        label: $localize`Result`,
        value: results?.records?.length ? $localize`Records found` : $localize`No records found`,
        isStrong: true,
      },
      { label: $localize`Applicant`, value: [name.first, name.middle, name.last].filter(Boolean).join(' ') },
      { label: $localize`Date of birth`, value: this.day(birthday) },
      {
        label: $localize`Social security number`,
        value: results?.ssnInfos?.[0]?.message ?? $localize`Not verified`,
        isShown: type === BackgroundReportType.National,
      },
    ];
  }

  /**
   * The default {} stands in for an undefined subject, so the rows keep their labels and simply
   * carry undefined values.
   */
  protected factsOfOffender({ subject = {}, provider, stateAbbreviation }: OffenderRecord): Fact[] {
    return [
      { label: $localize`Full Name`, value: subject.fullName },
      { label: $localize`DOB`, value: this.day(subject.dateOfBirth) },
      { label: $localize`Gender`, value: subject.gender },
      { label: $localize`Race`, value: subject.race },
      { label: $localize`Height`, value: subject.height },
      { label: $localize`Weight`, value: subject.weight },
      { label: $localize`Hair color`, value: subject.hairColor },
      { label: $localize`Eye color`, value: subject.eyeColor },
      { label: $localize`Provider`, value: provider },
      { label: $localize`State`, value: stateAbbreviation },
    ];
  }

  protected factsOfOffense({ description, type, offenseDate }: Offense): Fact[] {
    return [
      { label: $localize`Description`, value: description },
      { label: $localize`Offense type`, value: type },
      { label: $localize`Offense date`, value: this.day(offenseDate) },
    ];
  }

  /**
   * A case may come without a subject: the optional chaining then leaves the name undefined, and
   * day() turns the missing birth date into null.
   */
  protected factsOfCase({ subject, caseNumber, courtName, fileDate }: OffenderRecord): Fact[] {
    return [
      { label: $localize`Name on record`, value: subject?.fullName },
      { label: $localize`DOB on record`, value: this.day(subject?.dateOfBirth) },
      { label: $localize`Case number`, value: caseNumber },
      { label: $localize`Court`, value: courtName },
      { label: $localize`File date`, value: this.day(fileDate) },
    ];
  }

  /**
   * For the disposition, the named entries win over the plain text: `disposition` is used only
   * when `dispositionInfo.other` is missing or has no entries. `other` has no such fallback and
   * becomes '' when empty.
   */
  protected factsOfCount({ type, dispositionInfo, sentenceInfo, other, comments, offenseDate }: Offense): Fact[] {
    return [
      { label: $localize`Type`, value: type },
      { label: $localize`Disposition`, value: named(dispositionInfo?.other, dispositionInfo?.disposition) },
      { label: $localize`Sentence`, value: sentenceInfo?.sentence },
      { label: $localize`Other info`, value: named(other) },
      { label: $localize`Comment`, value: comments },
      { label: $localize`Offense date`, value: this.day(offenseDate) },
      { label: $localize`Disposition date`, value: this.day(dispositionInfo?.date) },
    ];
  }

  /**
   * Nothing is formatted here: the issued date range is passed on as it came, not through day(),
   * which takes one date.
   */
  protected factsOfNumber({ deceased, message, issuedLocation, issuedDateRange }: SsnInfo): Fact[] {
    return [
      { label: $localize`Deceased`, value: deceased },
      { label: $localize`Message`, value: message },
      { label: $localize`Issued location`, value: issuedLocation },
      { label: $localize`Issued date range`, value: issuedDateRange },
    ];
  }

  /**
   * Only the first address counts, the same one whose dates factsOfAddress() shows. Without an
   * address the result is ''.
   */
  protected readonly addressOf = ({ contactInfo }: AddressInfo): string =>
    contactInfo?.addresses?.[0] ? ScreeningCriminalReportHelper.getCriminalFormattedAddress(contactInfo.addresses[0]) : '';

  /**
   * The defaults keep the word "undefined" out of the joined text: a name without a number gives
   * "Ann Lee / ". Aliases and phone numbers are put one to a line, and stay undefined when their
   * list is missing.
   */
  protected factsOfAddress({ fullName = '', ssn = '', aliases, dateOfBirth, contactInfo }: AddressInfo): Fact[] {
    const [address] = contactInfo?.addresses ?? [];
    return [
      { label: $localize`Full name / SSN`, value: `${fullName} / ${ssn}` },
      { label: $localize`AKA`, value: aliases?.join('\n') },
      { label: $localize`DOB`, value: this.day(dateOfBirth) },
      { label: $localize`Phone`, value: contactInfo?.phoneNumbers?.join('\n') },
      { label: $localize`Reported date first`, value: this.month(address?.startDate) },
      { label: $localize`Reported date last`, value: this.month(address?.endDate) },
    ];
  }

  /** As it is written: a birthday has no time zone. */
  private day(date: string | null | undefined): string | null {
    // An empty string counts as no date too, so the format service is called only with a text that
    // has something in it.
    return date ? this.dateFormatService.format(date, 'date') : null;
  }

  /** "Mar, 2019". */
  private month(date: string | undefined): string | null {
    if (!date) return null;
    // The first ten characters, "2019-03-01", parse as midnight UTC, so the month must be
    // formatted in UTC as well: in a zone west of it the same moment is still February. The text
    // has to begin with a valid ISO date, since format() throws on an invalid one.
    const name = new Intl.DateTimeFormat('en-US', { month: 'short', timeZone: 'UTC' }).format(Date.parse(date.slice(0, 10)));
    return `${name}, ${date.slice(0, 4)}`;
  }
}
