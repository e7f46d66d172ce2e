/*
 * Shows that a maintenance request is due, with a link to it and, where the event brings a
 * property id, a second line that leads to the property. The panel gets "-" as its day mark, which
 * takes the place of the time even when the event is not a full day. Everything shown is derived
 * from the injected item, so it follows a changed event.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';
import { CalendarEventActionBoxComponent } from './calendar-event-action-box.component';
import { CalendarEventAuthorComponent } from './calendar-event-author.component';
import { CalendarEventPanelComponent } from './calendar-event-panel.component';

/** The day on which a maintenance request shall be done. */
@Component({
  selector: 'calendar-event-maintenance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CalendarEventActionBoxComponent, CalendarEventAuthorComponent, CalendarEventPanelComponent, LinkDirective, RouterLinkDirective],
  template: `
    @let request = details();
    <calendar-event-panel dayMark="-">
      <p i18n>
        Today is a due date for
        <a data-test="maintenance-view" link title="Maintenance view" [routerLink]="link()">{{ request.name ?? '#' + request.id }}</a>
        {{ request.title }}.
      </p>
      @if (request.property_id; as propertyId) {
        <calendar-event-action-box
          i18n-label
          icon="ri-home-4-line"
          label="Property"
          test="property-view"
          [link]="propertyLink(propertyId)"
          [name]="request.property_name ?? ''"
          [right]="right"
        />
      }
      <calendar-event-author />
    </calendar-event-panel>
  `,
})
export class CalendarEventMaintenanceComponent {
  private readonly item = inject(CALENDAR_EVENT_DATA).item;

  /**
   * Meant for the property line alone, and handed to the action box there.
   */
  protected readonly right = { section: PermissionSection.Properties, action: PermissionAction.View };
  /**
   * The template falls back to the id when the name is null or undefined: request 42 without a
   * name reads "#42". An empty name is kept as it is.
   */
  protected readonly details = computed(() => this.item().event.details);
  protected readonly link = computed(() => MaintenanceRoute.View(this.details().id!));
  /**
   * A function and not a computed signal, because the template has already checked the property id
   * and passes it in. Without an id it is not called.
   */
  protected readonly propertyLink = (id: number | string) => PropertyRoute.View(id);
}
