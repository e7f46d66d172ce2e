/*
 * Tells somebody who fills in a recurring invoice how many invoices would be posted on saving, on
 * which dates, and when the next one is due. Everything derives from the start, the end and the
 * period of the form, together with today and the account's notice period. The dates up to today
 * plus that notice are worked out first; their text and the next date build on them. Too many
 * dates turn the message into an error.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { UserService } from '@app/core/user/user.service';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { MOST_AT_ONCE, addDays, datesUntil } from '../api/recurrence-dates';

/**
 * Brings a form value into the year-first format of the database, in which days can be compared as
 * plain strings.
 */
const toDay = (date: string): string => toDateTime(date).format(NamedFormats.DBDateString);

/** Says what a recurring invoice does as soon as it is saved, and when it comes next. */
@Component({
  selector: 'recurring-explanation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, ExplanationMessageDescriptionDirective, ExplanationMessageTitleDirective],
  template: `
    @if (dates().length > most) {
      <explanation-message data-test="recurring-explanation" type="error">
        <explanation-message-title i18n>More than {{ most }} invoices would be posted at once</explanation-message-title>
        <explanation-message-description i18n>Please choose a later start.</explanation-message-description>
      </explanation-message>
    } @else {
      <explanation-message data-test="recurring-explanation" [type]="dates().length ? 'warning' : 'info'">
        <explanation-message-title i18n>
          {dates().length, plural,
            =0 {Nothing is posted at once}
            =1 {1 invoice is posted at once}
            other {{{ dates().length }} invoices are posted at once}
          }
        </explanation-message-title>
        @if (dates().length) {
          <explanation-message-description i18n>Due on {{ posted() }}.</explanation-message-description>
        }
        <explanation-message-description>
          @if (next(); as date) {
            <ng-container i18n>{dates().length, plural, =0 {The first one} other {The next one}} is due on {{ date }}.</ng-container>
          } @else {
            <ng-container i18n>No other one follows.</ng-container>
          }
        </explanation-message-description>
      </explanation-message>
    }
  `,
})
export class RecurringExplanationComponent {
  /** As forms hold them. */
  readonly start = input.required<string>();
  /**
   * Without an end, the invoice goes on and nothing cuts the dates short.
   */
  readonly end = input<string | null>();
  readonly period = input.required<RecurrenceFrequency>();

  private readonly dateFormatService = inject(DateFormatService);
  /**
   * Read once when the component is made, so it does not move on if the form stays open past
   * midnight.
   */
  private readonly today = this.dateFormatService.today().format(NamedFormats.DBDateString);
  /**
   * Days ahead of its due date that an invoice is posted; 0 where the account has no such setting.
   */
  private readonly notice = inject(UserService).settings()?.accounting?.recurring_notify_period ?? 0;
  private readonly last = computed(() => (this.end() ? toDay(this.end()!) : null));

  protected readonly most = MOST_AT_ONCE;
  /**
   * Runs to today plus the notice, or to the end if that is earlier. With today 2027-06-17 and 5
   * days of notice, the limit is June 22: monthly from May 10 gives May 10 and June 10, but only
   * May 10 if it ends on June 5.
   */
  protected readonly dates = computed(() => {
    const until = addDays(this.today, this.notice);
    const end = this.last();
    return datesUntil(end && end < until ? end : until, toDay(this.start()), this.period());
  });
  /** All of a few. */
  protected readonly posted = computed(() => {
    // Up to four dates are listed in full; from five on, just the first and the last.
    const dates = this.dates().map((date) => this.dateFormatService.format(date, 'date'));
    return dates.length > 4 ? `${dates[0]} … ${dates.at(-1)}` : dates.join('; ');
  });
  /**
   * Both lists begin at the same start with the same period, so the number of posted dates is also
   * the index of the first one left: after 2 posted, index 2 is the third. A date on the end
   * itself still counts, and null means that none follows.
   */
  protected readonly next = computed(() => {
    const count = this.dates().length;
    const after = datesUntil('9999-12-31', toDay(this.start()), this.period())[count];
    const end = this.last();
    return after && (!end || after <= end) ? this.dateFormatService.format(after, 'date') : null;
  });
}
