import { Pipe, type PipeTransform } from '@angular/core';
import { type DateInput, toDateTime } from '@app/ui/services/dates/date-time';

/** How long ago something began, in the largest unit that has passed as a whole. */
export function timePassed(start: DateInput, reference: DateInput = toDateTime()): string {
  const now = toDateTime(reference);
  const units: [count: number, one: string, many: string][] = [
    [now.diffInYears(start), $localize`Year`, $localize`Years`],
    [now.diffInMonths(start), $localize`Month`, $localize`Months`],
    [now.diffInDays(start), $localize`day`, $localize`days`],
    [now.diffInHours(start), $localize`hour`, $localize`hours`],
    [now.diffInMinutes(start), $localize`minute`, $localize`minutes`],
    [now.diffInSeconds(start), $localize`second`, $localize`seconds`],
  ];
  const [count, one, many] = units.find(([passed]) => passed > 0) ?? [];
  return count ? $localize`${count}:count: ${count === 1 ? one : many}:unit: ago` : $localize`Just now`;
}

@Pipe({ name: 'timePassed' })
export class TimePassedPipe implements PipeTransform {
  readonly transform = timePassed;
}
