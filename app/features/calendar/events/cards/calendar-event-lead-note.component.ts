/*
 * Shows a note on a lead by giving calendar-event-note the icon, label, permission and link for
 * it. Text, name and author are not passed on, as that component injects the same event.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LeadRoute } from '@app/features/leads/api/lead-route';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';
import { CalendarEventNoteComponent } from './calendar-event-note.component';

/** A task for somebody who has asked about a home. */
@Component({
  selector: 'calendar-event-lead-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CalendarEventNoteComponent],
  template: `<calendar-event-note i18n-label icon="ri-user-star-line" label="Lead" test="lead-view" [link]="link()" [right]="right" />`,
})
export class CalendarEventLeadNoteComponent {
  private readonly item = inject(CALENDAR_EVENT_DATA).item;

  protected readonly right = { section: PermissionSection.Leads, action: PermissionAction.View };
  /**
   * The id in the details is that of the lead. The event's own id sits one level higher and would
   * lead to the wrong page.
   */
  protected readonly link = computed(() => LeadRoute.View(this.item().event.details.id!));
}
