/*
 * Turns the late fee settings of a lease into sentences with real dates and amounts for the next
 * rent that falls due. The due date is derived first, from today, the first invoice and the
 * period; the grace period and the fee dates then build on it. `LateFeeHelper` decides which fees
 * are active and works out amounts and dates, while this code words them. Everything is computed
 * from the inputs, so the text follows the form as it is filled in.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { addDays, dueDayOf, nextDateFrom } from '@app/features/accounting/recurring/api/recurrence-dates';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { FeeDailyType, FeeOnetimeType, LateFeeHelper, type LateFeeSettings } from '../api/late-fee';

/**
 * Joins with "or", as in "$25.00 or $35.00", for tenants whose invoices bring different fees.
 */
const anyOf = new Intl.ListFormat('en-US', { type: 'disjunction' });

/** What is charged, and when, if the next rent isn't paid. It shows nothing while no fee is complete. */
@Component({
  selector: 'lease-late-fee-explanation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent],
  template: `
    @if (sentences().length) {
      <explanation-message data-test="late-fee-explanation">
        @for (sentence of sentences(); track $index) {
          <p>{{ sentence }}</p>
        }
      </explanation-message>
    }
  `,
  styles: `
    p {
      margin: 0;
    }

    p + p {
      margin-top: var(--space-2);
    }
  `,
})
export class LeaseLateFeeExplanationComponent {
  /** The amount of the rent's invoice, or of that of each tenant. */
  readonly invoices = input.required<readonly number[]>();
  readonly currency = input<string | null>();
  /** Of the first invoice, as forms or records hold it. */
  readonly invoiceDate = input.required<string>();
  readonly period = input.required<RecurrenceFrequency>();
  /** Where it is no longer that of the first invoice. */
  readonly day = input<number | null>();
  readonly gracePeriod = input.required<number>();
  readonly settings = input.required<Partial<LateFeeSettings>>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  /** Nothing is charged for the time before. */
  private readonly due = computed(() => {
    // Both dates are brought to the same day format, without a time, before they are compared and
    // counted from.
    const [first, today] = [toDateTime(this.invoiceDate()), this.dateFormatService.today()].map((date) =>
      date.format(NamedFormats.DBDateString),
    ) as [string, string];
    // A day given by the host goes first; only null or undefined falls back to the day of the
    // first invoice.
    return nextDateFrom(today, first, this.day() ?? dueDayOf(this.period(), first), this.period());
  });

  protected readonly sentences = computed(() => {
    const settings = this.settings();
    const hasOnetime = LateFeeHelper.isOnetimeActive(settings);
    const hasDaily = LateFeeHelper.isDailyActive(settings);
    // An empty list also hides the box around the sentences.
    if (!hasOnetime && !hasDaily) return [];

    const due = this.due();
    const day = (date: string) => this.dateFormatService.format(date, 'date');
    // The last day to pay is the due date plus the days of grace: due on the 1st with 3 days, it
    // names the 4th. The text is a clause without an end, finished by whichever fee comes first.
    const late = $localize`If the rent of ${day(due)}:due: isn't paid by ${day(addDays(due, this.gracePeriod()))}:last:`;
    const sentences = [];
    if (hasOnetime) {
      // The full invoice is given for both amounts, so the sentence names the fee for a rent of
      // which nothing has been paid. The sentence on part payments below covers the rest.
      const fee = this.amounts((invoice) => LateFeeHelper.getOnetimeAmount(settings, invoice, invoice));
      const date = day(LateFeeHelper.getOnetimeDate(due, this.gracePeriod()));
      sentences.push($localize`${late}:late:, a late fee of ${fee}:amount: is charged on ${date}:date:.`);
    }
    if (hasDaily) {
      const fee = this.amounts((invoice) => LateFeeHelper.getDailyAmount(settings, invoice));
      const date = day(LateFeeHelper.getFirstDailyDate(settings, due, this.gracePeriod()));
      // The condition is told once. After a one-time fee the daily sentence only goes on from it;
      // alone, it has to open with the condition itself.
      const start = hasOnetime ? $localize`After that` : late;
      const limit = this.amountOf(settings.type_daily_limit_amount);
      sentences.push(
        $localize`${start}:start:, a fee of ${fee}:amount: is charged every day from ${date}:date: on, until it is paid or these fees reach ${limit}:limit:.`,
      );
    }
    const { type_onetime_type, type_daily_type } = settings;
    // Only fees on what is outstanding shrink with a part payment. One of the two kinds is enough,
    // and an inactive kind has to hold no type, or the sentence would appear for it too.
    if (type_onetime_type === FeeOnetimeType.Outstanding || type_daily_type === FeeDailyType.Outstanding)
      sentences.push($localize`It is less when a part has been paid.`);
    if (this.invoices().length > 1) sentences.push($localize`This holds for the invoice of each tenant.`);
    return sentences;
  });

  /**
   * The set is built from the formatted texts, so equal fees are named once: 5% of invoices of
   * 500, 500 and 700 gives "$25.00 or $35.00", not three amounts.
   */
  private amounts(feeOf: (invoice: number) => number): string {
    return anyOf.format(new Set(this.invoices().map((invoice) => this.amountOf(feeOf(invoice)))));
  }

  private amountOf(amount?: number | null): string {
    return this.currencyService.getAmount(amount, this.currency());
  }
}
