/*
 * Prepares one tradeline of a credit report for display. From the single tradeline input it
 * computes the rows of account facts, a short line about the account, four cards that count late
 * payments, and the payment history by year. The counting and the split into years are left to
 * countLate() and getPaymentYears(); this class adds labels, colors and the handling of missing
 * data.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { BureauAmount, Tradeline } from '../api/screening-report';
import { countLate, getPaymentYears } from './payment-dates';
import {
  ScreeningViewStatisticCardComponent,
  type StatisticCardColor,
  statisticCardColors,
} from './screening-view-statistic-card.component';

/** A tradeline: the account, and how it was paid month by month. */
@Component({
  selector: 'screening-view-payment',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, ScreeningViewStatisticCardComponent],
  templateUrl: './screening-view-payment.component.html',
  styleUrl: './screening-view-payment.component.css',
})
export class ScreeningViewPaymentComponent {
  readonly tradeline = input.required<Tradeline>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  protected readonly facts = computed<Fact[]>(() => {
    const line = this.tradeline();
    // Compared with null, so that a balance of 0 is shown as an amount and only a missing one
    // becomes null. Number() lets an amount that comes as text be formatted too.
    const money = (amount: BureauAmount | undefined) => (amount == null ? null : this.currencyService.getAmount(Number(amount), 'USD'));
    const day = (date: string | undefined) => (date ? this.dateFormatService.format(date, 'date') : null);
    return [
      { label: $localize`Balance`, value: money(line.BalanceAmount), isStrong: true },
      { label: $localize`Credit limit`, value: money(line.CreditLimit), isStrong: true },
      { label: $localize`Past due`, value: money(line.AmountPastDue), isStrong: true },
      { label: $localize`Monthly payment`, value: money(line.MonthlyPayment) },
      { label: $localize`Status`, value: line.CurrentManner },
      { label: $localize`Account`, value: [line.AccountNumber, line.AccountDesignator].filter(Boolean).join(', ') },
      { label: $localize`Reported`, value: day(line.DateReported) },
      { label: $localize`Closed`, value: day(line.DateClosed), isShown: !!line.DateClosed },
      { label: $localize`Remarks`, value: line.Remarks, isShown: !!line.Remarks, isWide: true },
    ];
  });
  /**
   * An account type "Mortgage" opened on "2015-06-01" gives "Mortgage, since 2015". Either part
   * may be missing, and filter() then drops it along with its comma.
   */
  protected readonly about = computed(() => {
    const { AccountType, DateOpened } = this.tradeline();
    return [AccountType, DateOpened && $localize`since ${DateOpened.slice(0, 4)}:year:`].filter(Boolean).join(', ');
  });
  protected readonly pattern = computed(() => this.tradeline().PaymentPattern ?? '');
  /**
   * countLate() is matched to the cards by position, so it must return its counts in the order 30,
   * 60, 90, 120. The `!` relies on there being one count for each card. Without a payment pattern
   * all four cards turn gray, which sets "nothing known" apart from "never late".
   */
  protected readonly late = computed(() => {
    const times = countLate(this.tradeline());
    const cards: readonly [number, StatisticCardColor][] = [
      [30, 'yellow'],
      [60, 'orange'],
      [90, 'pink'],
      [120, 'red'],
    ];
    return cards.map(([days, color], index) => ({
      days,
      times: times[index]!,
      title: $localize`${days}:days: days late`,
      color: this.pattern() ? color : ('gray' as const),
    }));
  });
  /**
   * Months can be placed in years only when both the pattern and its start date are known. If
   * either is missing, the list is empty.
   */
  protected readonly years = computed(() => {
    const { PaymentPattern, PaymentPatternStartDate } = this.tradeline();
    return PaymentPattern && PaymentPatternStartDate ? getPaymentYears(PaymentPattern, PaymentPatternStartDate) : [];
  });
  /**
   * The cast widens the keys to any string, for lookups by a plain string. The compiler then no
   * longer notices a color name that the table lacks.
   */
  protected readonly colors = statisticCardColors as Readonly<Record<string, readonly [string, string]>>;
}
