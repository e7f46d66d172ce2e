/*
 * Prepares the applicant's credit report for the template as counters, tiles, a summary and lists
 * of facts. The data hangs on the `screening` input: `applicant` picks the person out of it, and
 * the other computed signals read from there, so a new report refreshes them without further
 * calls. `money` and `day` turn raw amounts and dates into texts and give null for missing ones.
 * Collections and public records get their facts from methods, since these work on one row at a
 * time.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { FoldedSectionComponent } from '@app/ui/patterns/view/folded-section.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import {
  type AccountKind,
  type BureauAmount,
  type Collection,
  type Inquiry,
  CreditAddressStatus,
  type PublicRecord,
  type ScreeningReports,
} from '../api/screening-report';
import { ScreeningCreditReportHelper } from './credit-report.helper';
import { ReportTilesComponent } from './report-tiles.component';
import { ScreeningViewPaymentComponent } from './screening-view-payment.component';
import { ScreeningViewStatisticCardComponent, type StatisticCardColor } from './screening-view-statistic-card.component';

/**
 * Keys of the bureau's profile with their titles, in the order of the summary's rows. A key also
 * forms the name of its past-due field, so it can't be renamed freely.
 */
const kinds: readonly [AccountKind, string][] = [
  ['Revolving', $localize`Revolving`],
  ['Installment', $localize`Installment`],
  ['Mortgage', $localize`Mortgage`],
  ['Open', $localize`Open`],
  ['ClosedWithBal', $localize`Closed w Bal`],
  ['Total', $localize`Total`],
];

/**
 * `Record` over the enum makes the compiler ask for a title as soon as a status is added.
 */
export const screeningViewAddressTitleI18n: Record<CreditAddressStatus, string> = {
  [CreditAddressStatus.Current]: $localize`Current address`,
  [CreditAddressStatus.Previous]: $localize`Previous address`,
  [CreditAddressStatus.SecondPrevious]: $localize`Second previous address`,
};

/** What the credit bureau knows of the applicant. */
@Component({
  selector: 'screening-view-credit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ColumnTableComponent,
    DateFormatPipe,
    FactsComponent,
    PanelMainPlaceholderComponent,
    FoldedSectionComponent,
    ReportTilesComponent,
    ScreeningViewPaymentComponent,
    ScreeningViewStatisticCardComponent,
    ViewholderPipe,
  ],
  templateUrl: './screening-view-credit.component.html',
  styleUrl: './screening-view-credit.component.css',
})
export class ScreeningViewCreditComponent {
  readonly screening = input.required<ScreeningReports>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * An unknown person becomes an empty object, so the signals below need no null check and end up
   * with empty lists.
   */
  protected readonly applicant = computed(() => ScreeningCreditReportHelper.getApplicant(this.screening()) ?? {});
  protected readonly tradelines = computed(() => this.applicant().Tradelines ?? []);
  protected readonly collections = computed(() => this.applicant().Collections ?? []);
  protected readonly inquiries = computed(() => this.applicant().InquirySubscriber ?? []);
  /**
   * Describes only the columns, which don't depend on the report, so this needs no signal. The
   * rows are in `inquiries`.
   */
  protected readonly inquiryTable: RowTable<Inquiry> = {
    columns: [
      { title: $localize`Date`, day: ({ InquiryDate }) => InquiryDate, card: 'corner' },
      { title: $localize`Name`, text: ({ SubscriberName }) => SubscriberName },
      { title: $localize`Kind of business`, text: ({ IndustryCode }) => IndustryCode, card: 'note' },
    ],
  };
  protected readonly records = computed(() => this.applicant().PublicRecords ?? []);
  protected readonly addresses = computed(() => ScreeningCreditReportHelper.getAddresses(this.applicant().Addresses));
  /**
   * Makes the module's constant reachable from the template.
   */
  protected readonly addressTitles = screeningViewAddressTitleI18n;

  protected readonly counters = computed(() => {
    // Takes the rows and not their number, so that figure and colour can't disagree. Three
    // collections give 3 in orange; none give a dash in gray.
    const counter = (title: string, rows: readonly unknown[], color: StatisticCardColor, icon: string, scrollId: string) => ({
      title,
      subtitle: rows.length || '—',
      // Nothing to look at: no colour asks for it.
      color: rows.length ? color : ('gray' as const),
      icon,
      scrollId,
    });
    return [
      counter($localize`Tradelines`, this.tradelines(), 'green', 'ri-money-dollar-circle-line', 'tradelines'),
      counter($localize`Collections`, this.collections(), 'orange', 'ri-folders-line', 'collections'),
      counter($localize`Inquiries`, this.inquiries(), 'purple', 'ri-file-copy-2-line', 'inquiries'),
      counter($localize`Public records`, this.records(), 'blue', 'ri-folder-user-line', 'public-records'),
    ];
  });

  protected readonly tiles = computed(() => {
    // `getTotal` counts missing amounts as 0, so without tradelines these are amounts of zero,
    // whereas the count beside them becomes null.
    const total = (key: 'BalanceAmount' | 'CreditLimit' | 'AmountPastDue') =>
      this.money(ScreeningCreditReportHelper.getTotal(this.tradelines(), key));
    return [
      { label: $localize`Count`, value: this.tradelines().length || null },
      { label: $localize`Balance total`, value: total('BalanceAmount') },
      { label: $localize`Total credit limit`, value: total('CreditLimit') },
      { label: $localize`Total past due`, value: total('AmountPastDue') },
    ];
  });

  /**
   * Headings for `values` in `summary`, position by position: seven here and seven there. A change
   * to one needs the same change in the other.
   */
  protected readonly summaryTitles = [
    $localize`Count`,
    $localize`High credit`,
    $localize`Credit limit`,
    $localize`Balance`,
    $localize`Past due`,
    $localize`Payment`,
    $localize`Available`,
  ];
  /**
   * Stays undefined without a profile. With one, there is a row for each entry of `kinds`, even
   * where the bureau has no figures.
   */
  protected readonly summary = computed(() => {
    const profile = this.applicant().ProfileSummary;
    return (
      profile &&
      kinds.map(([kind, title]) => {
        // The empty object keeps the row of a kind that the profile lacks; its cells are then
        // simply empty.
        const { Count, HighCredit, CreditLimit, Balance, MonthlyPayment, PercentCreditAvail } = profile[kind] ?? {};
        // Past-due amounts are stored apart from the other figures, under a composed name: for
        // `Mortgage` it is `MortgagePastDue`.
        const due = profile.PastDueItems?.[`${kind}PastDue`];
        // The order must follow `summaryTitles`, which is why `due` stands between balance and
        // monthly payment although it has another source. A percentage of 45 is written as "45%",
        // a missing one becomes null.
        return {
          title,
          values: [
            Count,
            ...[HighCredit, CreditLimit, Balance, due, MonthlyPayment].map((amount) => this.money(amount)),
            PercentCreditAvail ? `${PercentCreditAvail}%` : null,
          ],
        };
      })
    );
  });

  /**
   * The closing date and the remarks carry an `isShown` that is false without data; the other
   * facts are passed on even when their value is null. Account number and designator are joined
   * with a comma, which is left out when one of them is missing.
   */
  protected factsOfCollection(collection: Collection): Fact[] {
    return [
      { label: $localize`Balance`, value: this.money(collection.BalanceAmount), isStrong: true },
      { label: $localize`Original creditor`, value: collection.OriginalCreditor },
      { label: $localize`Original amount`, value: this.money(collection.HighCredit) },
      { label: $localize`Account`, value: [collection.AccountNumber, collection.AccountDesignator].filter(Boolean).join(', ') },
      { label: $localize`Opened`, value: this.day(collection.DateOpened) },
      { label: $localize`Reported`, value: this.day(collection.DateReported) },
      { label: $localize`Closed`, value: this.day(collection.DateClosed), isShown: !!collection.DateClosed },
      { label: $localize`Remarks`, value: collection.Remarks, isShown: !!collection.Remarks, isWide: true },
    ];
  }

  /**
   * No fact depends on `isShown` here, so a record yields the same thirteen rows whatever is
   * filled in. The court's city and state become "Troy, NY", or just the one that is known.
   */
  protected factsOfRecord(record: PublicRecord): Fact[] {
    return [
      { label: $localize`Date reported:`, value: this.day(record.DateReported) },
      { label: $localize`Case:`, value: record.ReferenceNumber },
      { label: $localize`Court type:`, value: record.CourtType },
      { label: $localize`Court location:`, value: [record.CourtLocationCity, record.CourtLocationState].filter(Boolean).join(', ') },
      { label: $localize`Date settled:`, value: this.day(record.DateSettled) },
      { label: $localize`Type:`, value: record.RecordCode },
      { label: $localize`Attorney:`, value: record.LegalDesignator },
      { label: $localize`Account type:`, value: record.AccountDesignator },
      { label: $localize`Plaintiff:`, value: record.Plaintiff },
      { label: $localize`Kind of business:`, value: record.IndustryCode },
      { label: $localize`Liabilities:`, value: record.LiabilitiesAmount },
      { label: $localize`Asset amount:`, value: record.AssetAmount },
      { label: $localize`Member code:`, value: record.MemberCode },
    ];
  }

  private money(amount: BureauAmount | undefined): string | null {
    // `== null` covers undefined too but lets 0 through: a balance of zero is a statement, a
    // missing one isn't. `Number` is there because some amounts arrive as texts, such as "120".
    // The currency is fixed to dollars.
    return amount == null ? null : this.currencyService.getAmount(Number(amount), 'USD');
  }

  /** As it is written: a birthday has no time zone. */
  private day(date: string | undefined): string | null {
    // An empty text counts as missing as well, so the formatter gets only filled ones.
    return date ? this.dateFormatService.format(date, 'date') : null;
  }
}
