/*
 * Shows a note on an application, a listing or a lease. The event type selects the icon, label,
 * link and permission together, and calendar-event-note draws them next to the text it reads from
 * the same event.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { CalendarEventType } from '../api/calendar-event';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';
import { CalendarEventNoteComponent } from './calendar-event-note.component';

/**
 * Named like the property it fills, so that the three permissions below can use the shorthand.
 */
const action = PermissionAction.View;

/** A dated note on a lease, an application or a listing. */
@Component({
  selector: 'calendar-event-record-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CalendarEventNoteComponent],
  template: `
    @let about = record();
    <calendar-event-note test="record-view" [icon]="about.icon" [label]="about.label" [link]="about.link" [right]="about.right" />
  `,
})
export class CalendarEventRecordNoteComponent {
  private readonly item = inject(CALENDAR_EVENT_DATA).item;

  /**
   * One computed object instead of four signals, so that the icon, label, link and permission
   * cannot come from different kinds of records.
   */
  protected readonly record = computed(() => {
    const { details, event_type } = this.item().event;
    const id = details.id!;
    if (event_type === CalendarEventType.NoteApplication) {
      const right = { section: PermissionSection.Applications, action };
      return { icon: 'ri-file-user-line', label: $localize`Application`, link: ApplicationRoute.View(id), right };
    }
    if (event_type === CalendarEventType.NoteListing) {
      const right = { section: PermissionSection.Listings, action };
      return { icon: 'ri-home-4-line', label: $localize`Listing`, link: ListingRoute.View(id), right };
    }
    // What remains is NoteLease, since the content table gives this card to three types only. A
    // further type added there would be shown as a lease until it has its own branch.
    const right = { section: PermissionSection.Leases, action };
    // The page of a lease lies under its tenant, so the route takes both ids, the tenant's first:
    // tenant 5 and lease 31 give LeaseView(5, 31).
    return { icon: 'ri-file-text-line', label: $localize`Lease`, link: TenantRoute.LeaseView(details.tenant_id!, id), right };
  });
}
