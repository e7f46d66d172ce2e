/*
 * Explains a recurring rent by the invoices it leads to: a title with the amount and how often it
 * is charged, the first and last dates, and a warning about invoices of days gone by. All of it
 * rests on one walk through the due dates, which starts at the first invoice or, for a running
 * lease, at the next one. The walk is cut short in two ways, once for the schedule and once for
 * the early invoices. Title and rows then only count and pick from the dates found.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import {
  LAST_DAY,
  type PostedInvoices,
  addDays,
  dueDayOf,
  dueWithin,
  following,
  invoiceOn,
} from '@app/features/accounting/recurring/api/recurrence-dates';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';

/**
 * That is 7300 days. A lease that ends so long after its first invoice, or later, is treated like
 * one without an end.
 */
const MOST_DAYS = 20 * 365;

/**
 * Days are compared as strings with `<` below, which works only while the format puts year, month
 * and day in that order with leading zeros.
 */
const toDay = (date: string): string => toDateTime(date).format(NamedFormats.DBDateString);

/** Which invoices a recurring rent brings. */
@Component({
  selector: 'lease-rent-recurring-explanation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, ExplanationMessageDescriptionDirective, ExplanationMessageTitleDirective],
  template: `
    <explanation-message data-test="rent-explanation" [type]="early().length ? 'warning' : 'info'">
      <explanation-message-title>{{ title() }}</explanation-message-title>
      <dl>
        @for (row of rows(); track row.name) {
          <div>
            <dt>{{ row.name }}</dt>
            <dd>{{ row.date }}</dd>
          </div>
        }
      </dl>
      @if (early().length) {
        <explanation-message-description data-test="early-invoices">
          <ng-container i18n>
            {early().length, plural,
              =1 {1 invoice of an earlier day is posted at once: that of {{ since() }}.}
              other {{{ early().length }} invoices of earlier days are posted at once, from {{ since() }} on.}
            }
          </ng-container>
          @if (hasDateField()) {
            <ng-container i18n>A later “First invoice date” avoids that.</ng-container>
          } @else {
            <ng-container i18n>To avoid that, choose “All on one page”, which has a “First invoice date”.</ng-container>
          }
        </explanation-message-description>
      }
      @if (isLastDay()) {
        <explanation-message-description i18n>Due on the last day of the month.</explanation-message-description>
      }
      @if (isSplit()) {
        <explanation-message-description i18n
          >Each tenant gets an invoice of their own and sees only that one.</explanation-message-description
        >
      }
      <ng-content />
    </explanation-message>
  `,
  styles: `
    dl {
      margin: var(--space-1) 0;
    }

    div {
      display: flex;
      gap: var(--space-3);
      justify-content: space-between;
      padding-block: 2px;
    }

    dt {
      color: var(--muted);
    }

    dd {
      margin: 0;
      color: var(--ink);
      font-weight: 560;
    }
  `,
})
export class LeaseRentRecurringExplanationComponent {
  readonly amount = input.required<number>();
  readonly currency = input<string | null>();
  readonly period = input.required<RecurrenceFrequency>();
  /** Of the first invoice, as forms hold it. */
  readonly invoiceDate = input.required<string>();
  /** How far a running lease has come. */
  readonly posted = input<PostedInvoices | null>();
  /** Where it isn't that of the first invoice. */
  readonly day = input<number | null>();
  readonly rentFrom = input.required<string>();
  /** Nothing for a lease that goes on from month to month. */
  readonly rentTo = input<string | null>();
  readonly isSplit = input(false);
  /** The form asks for the first invoice date. */
  readonly hasDateField = input(true);

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  /**
   * Taken once, when the component is created. An invoice due today isn't early, since only days
   * before this one count.
   */
  private readonly today = this.dateFormatService.today().format(NamedFormats.DBDateString);
  private readonly first = computed(() => toDay(this.invoiceDate()));
  /**
   * A day given by the host wins over that of the first invoice; only null or undefined falls
   * back.
   */
  private readonly dueDay = computed(() => this.day() ?? dueDayOf(this.period(), this.first()));
  protected readonly isLastDay = computed(() => this.dueDay() === LAST_DAY);

  /** Nobody counts the invoices of a lease without an end in sight. */
  private readonly end = computed(() => {
    // Null stands for both an open lease and one that ends too far off. The walk then has no last
    // day, and the title gives no count.
    const rentTo = this.rentTo();
    return rentTo && toDay(rentTo) < addDays(this.first(), MOST_DAYS) ? toDay(rentTo) : null;
  });

  /**
   * With an end, every date up to it is collected, as the title needs the number. Without one the
   * walk has to be stopped, and two dates are all that the rows show.
   */
  private readonly dates = computed(() => this.datesWhile((date, count) => !!this.end() || count < 2));

  /** Of a lease that began before it was entered. */
  protected readonly early = computed(() => (this.posted() ? [] : this.datesWhile((date) => date < this.today)));
  /**
   * Read by the template only where there are early invoices. With none, there would be no first
   * date to format.
   */
  protected readonly since = computed(() => this.dateFormatService.format(this.early()[0]!, 'date'));

  /**
   * The order of the cases matters. No invoice at all is settled first, then a lease without an
   * end, whose count is merely where the walk was stopped and must not be told. Only then is the
   * count real: 12 dates give "12 times", or "12 more times" for a running lease, and a single one
   * drops the schedule.
   */
  protected readonly title = computed(() => {
    const amount = this.currencyService.getAmount(this.amount(), this.currency());
    const schedule = recurrenceFrequencyLabels[this.period()].toLowerCase();
    const count = this.dates().length;
    const isRunning = !!this.posted();
    const all = $localize`${amount}:amount: ${schedule}:schedule:`;
    if (!count && isRunning) return $localize`The lease ends before another invoice is due.`;
    if (!count) return $localize`The lease ends before the first invoice is due.`;
    if (!this.end()) return all;
    if (count === 1) return isRunning ? $localize`${amount}:amount:, once more` : $localize`${amount}:amount:, once`;
    return isRunning ? $localize`${all}:invoices:, ${count}:count: more times` : $localize`${all}:invoices:, ${count}:count: times`;
  });

  /**
   * Twelve dates of a new lease give First, Second and Last; two give only First and Second, so no
   * date stands there twice. A running lease with three dates left gives Previous, Next, After
   * that and Last. Without an end there are never more than two dates, hence no Last. The names
   * also serve as track keys in the template, so they have to differ.
   */
  protected readonly rows = computed(() => {
    const dates = this.dates();
    const posted = this.posted();
    const names = posted ? [$localize`Next`, $localize`After that`] : [$localize`First`, $localize`Second`];
    const rows = dates.slice(0, 2).map((date, index) => ({ name: names[index], date }));
    if (posted) rows.unshift({ name: $localize`Previous`, date: posted.previous });
    if (dates.length > 2) rows.push({ name: $localize`Last`, date: dates.at(-1)! });
    return rows.map(({ name, date }) => ({ name, date: this.dateFormatService.format(date, 'date') }));
  });

  /**
   * Collects due dates until one falls outside the term or `isMeant` declines it; `count` is the
   * number collected before that date. The loop has no other way out, so without an end of the
   * term the callback has to stop it, by number or by date.
   */
  private datesWhile(isMeant: (date: string, count: number) => boolean): string[] {
    const term = { from: toDay(this.rentFrom()), to: this.end() };
    const [day, period] = [this.dueDay(), this.period()];
    const dates: string[] = [];
    // Steps go from `next` and not from the date that `dueWithin` gives, so a date that differs
    // from its step can't shift those after it.
    for (let next = this.posted()?.next ?? invoiceOn(this.first(), day); ; next = following(next, { day, period })) {
      const date = dueWithin(term, next, period);
      if (!date || !isMeant(date, dates.length)) return dates;
      dates.push(date);
    }
  }
}
