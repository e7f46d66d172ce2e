import { Directive, inject, input } from '@angular/core';
import type { TimelineBtnOptions } from '../api/timeline';
import { TimelineService } from '../api/timeline.service';

/** Opens the history of a record: `<button [timelineBtn]="{ id, type: EntityKind.Contact }">`. Its screen provides `timelineProviders`. */
@Directive({ selector: '[timelineBtn]', host: { '(click)': 'timelineService.openTimeline(timelineBtn())' } })
export class TimelineBtnDirective {
  readonly timelineBtn = input.required<TimelineBtnOptions>();

  protected readonly timelineService = inject(TimelineService);
}
