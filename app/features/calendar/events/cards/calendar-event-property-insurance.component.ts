/*
 * Shows that the insurance of a property expires on this day. The link decides between two
 * sentences: one that names the property and leads to it, and a shorter one for when its id or
 * name is missing. The wording says "today" outright, which fits because the content table leads
 * here only from ExpireToday.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';
import { CalendarEventAuthorComponent } from './calendar-event-author.component';
import { CalendarEventPanelComponent } from './calendar-event-panel.component';

/** The last day of an insurance of a property. */
@Component({
  selector: 'calendar-event-property-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CalendarEventAuthorComponent, CalendarEventPanelComponent, LinkDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    <calendar-event-panel>
      @if (link(); as link) {
        <p i18n>
          Property Insurance for
          <a *permissionTooltip="right" data-test="property-view" link [routerLink]="link">{{ details().property_name }}</a>
          expires today!
        </p>
      } @else {
        <p i18n>Property Insurance expires today!</p>
      }
      <calendar-event-author />
    </calendar-event-panel>
  `,
})
export class CalendarEventPropertyInsuranceComponent {
  private readonly item = inject(CALENDAR_EVENT_DATA).item;

  /**
   * Goes with the link to the property, so it asks for Properties and not for a section of
   * insurances.
   */
  protected readonly right = { section: PermissionSection.Properties, action: PermissionAction.View };
  protected readonly details = computed(() => this.item().event.details);
  /**
   * Needs both values, as the id gives the target and the name gives the text to click. Id 8 with
   * a name leads to PropertyRoute.View(8), while id 8 with an empty or null name gives undefined
   * and so the sentence without a link.
   */
  protected readonly link = computed(() => {
    const { property_id, property_name } = this.details();
    return property_id && property_name ? PropertyRoute.View(property_id) : undefined;
  });
}
