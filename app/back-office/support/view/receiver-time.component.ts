import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { toDateTime } from '@app/ui/services/dates/date-time';

/** What the clocks of somebody show at a time that staff have chosen by their own. */
@Component({
  selector: 'receiver-time',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { 'data-test': 'receiver-time' },
  template: `@if (time(); as shown) {
    <ng-container i18n
      >It is <b>{{ shown }}</b> for {{ client().name }}</ng-container
    >
  }`,
})
export class ReceiverTimeComponent {
  /** "MM/dd/yyyy HH:mm", as forms hold it. */
  readonly value = input.required<string | null | undefined>();
  readonly client = input.required<{ name: string; time_zone?: string | null }>();

  private readonly dateFormatService = inject(DateFormatService);
  protected readonly time = computed(() => {
    const [value, { timeZone }] = [this.value(), this.dateFormatService];
    if (!value) return '';
    const pattern = this.dateFormatService.getFnsFormat('time');
    return toDateTime(value)
      .zonedTimeToUTC(timeZone)
      .formatInTimeZone(this.client().time_zone ?? timeZone, pattern);
  });
}
