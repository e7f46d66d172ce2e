/*
 * Shows a note on a maintenance request by giving calendar-event-note the matching icon, label,
 * permission and link. That component reads the text, name and author itself from the same
 * injected event.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';
import { CalendarEventNoteComponent } from './calendar-event-note.component';

/** A dated note on a maintenance request. */
@Component({
  selector: 'calendar-event-maintenance-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CalendarEventNoteComponent],
  template: `
    <calendar-event-note
      i18n-label
      icon="ri-paint-brush-line"
      label="Maintenance"
      test="maintenance-view"
      [link]="link()"
      [right]="right"
    />
  `,
})
export class CalendarEventMaintenanceNoteComponent {
  private readonly item = inject(CALENDAR_EVENT_DATA).item;

  /**
   * Maintenance requests fall under the Workorders section of the permissions.
   */
  protected readonly right = { section: PermissionSection.Workorders, action: PermissionAction.View };
  /**
   * Uses the id of the request from the details, not that of the event, and is computed anew when
   * the item changes.
   */
  protected readonly link = computed(() => MaintenanceRoute.View(this.item().event.details.id!));
}
