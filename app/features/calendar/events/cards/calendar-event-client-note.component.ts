/*
 * Shows a note on a contact. This component settles only the link and the permission, while
 * calendar-event-note draws text, name and author from the same injected event. No icon is passed,
 * so the avatar shows initials.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ContactRoute, OwnerRoute, ProfessionalRoute, TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { CalendarEventType } from '../api/calendar-event';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';
import { CalendarEventNoteComponent } from './calendar-event-note.component';

/**
 * Kinds of contacts that have a page of their own. NoteClient is absent on purpose of the lookup
 * below, which falls back to the general contact route.
 */
const routes: Partial<Record<CalendarEventType, { View: (id: number | string) => string }>> = {
  [CalendarEventType.NoteTenant]: TenantRoute,
  [CalendarEventType.NoteOwner]: OwnerRoute,
  [CalendarEventType.NoteProfessional]: ProfessionalRoute,
};

/** A dated note on somebody of the address book. */
@Component({
  selector: 'calendar-event-client-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CalendarEventNoteComponent],
  template: `<calendar-event-note i18n-label label="Contact" test="contact-view" [link]="link()" [right]="right" />`,
})
export class CalendarEventClientNoteComponent {
  private readonly item = inject(CALENDAR_EVENT_DATA).item;

  protected readonly right = { section: PermissionSection.Contacts, action: PermissionAction.View };
  protected readonly link = computed(() => {
    const { event_type, details } = this.item().event;
    // With id 12, a NoteOwner event leads to OwnerRoute.View(12) and a NoteClient event to
    // ContactRoute.View(12).
    return (routes[event_type] ?? ContactRoute).View(details.id!);
  });
}
