import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { toDateTime } from '@app/ui/services/dates/date-time';

/** What the clocks of somebody show at a time that staff have chosen by their own, with the day where it is another one. */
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
    const chosen = toDateTime(value);
    const theirs = chosen.zonedTimeToUTC(timeZone).utcToZonedTime(this.client().time_zone ?? timeZone);
    const time = theirs.format(this.dateFormatService.getFnsFormat('time'));
    const day = theirs.format('EEEE');
    return day === chosen.format('EEEE') ? time : `${day}, ${time}`;
  });
}
