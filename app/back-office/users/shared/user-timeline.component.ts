import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineTab } from '@app/features/calendar/timeline/api/timeline';
import { TimelineBtnDirective } from '@app/features/calendar/timeline/shared/timeline-btn.directive';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';

/** Opens what a user has done, and what was done with the account. */
@Component({
  selector: 'user-timeline',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, TimelineBtnDirective],
  template: `
    <button
      btn-icon
      color="neutral"
      data-test="time-line"
      i18n-title
      icon="ri-time-line"
      size="sm"
      title="Timeline"
      transparent
      type="button"
      [timelineBtn]="{ id: userId(), type: kind, isShowNoteForm: false, tab: activity, isShowTabs: false }"
    ></button>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
  providers: timelineProviders(),
})
export class UserTimelineComponent {
  readonly userId = input.required<number>();

  protected readonly kind = EntityKind.User;
  protected readonly activity = TimelineTab.Activity;
}
