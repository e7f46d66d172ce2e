/*
 * Renders an icon button that opens the timeline of one user. The template hands the user id and
 * the entity kind to the timeline directive, which does the opening. The timeline providers are
 * registered on this component with the staff configuration, so they apply to this button and not
 * to the page around it.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { StaffTimelineConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { TimelineBtnDirective } from '@app/features/calendar/timeline/shared/timeline-btn.directive';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';

/** Opens what staff have done with an account, and what they have noted on it. */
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
      [timelineBtn]="{ id: userId(), type: kind }"
    ></button>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
  providers: timelineProviders(StaffTimelineConfig),
})
export class UserTimelineComponent {
  readonly userId = input.required<number>();

  /**
   * A template sees only members of its class, so the imported enum value is exposed here.
   */
  protected readonly kind = EntityKind.User;
}
