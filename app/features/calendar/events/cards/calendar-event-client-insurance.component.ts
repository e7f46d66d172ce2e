/*
 * Shows that the renters insurance of a tenant expires, with the date and a link to the tenant,
 * inside the shared panel. The event comes from the injected CALENDAR_EVENT_DATA. Details and link
 * are computed from it one after the other, so the same card follows when the event changes.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';
import { CalendarEventAuthorComponent } from './calendar-event-author.component';
import { CalendarEventPanelComponent } from './calendar-event-panel.component';

/** The last day of a tenant's insurance. */
@Component({
  selector: 'calendar-event-client-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CalendarEventAuthorComponent,
    CalendarEventPanelComponent,
    DateFormatPipe,
    LinkDirective,
    PermissionTooltipDirective,
    RouterLinkDirective,
  ],
  template: `
    @let policy = details();
    <calendar-event-panel>
      <p i18n>
        Renters Insurance for tenant
        <a *permissionTooltip="right" data-test="tenant-view" link [routerLink]="link()">{{ policy.tenant_name }}</a>
        expires on <b>{{ policy.expiration_date | dateFormat: 'date' }}</b>!
      </p>
      <calendar-event-author />
    </calendar-event-panel>
  `,
})
export class CalendarEventClientInsuranceComponent {
  /**
   * Keeps the signal and not its value, so that each later read sees the current event.
   */
  private readonly item = inject(CALENDAR_EVENT_DATA).item;

  /**
   * Belongs to Contacts because the link leads to a tenant. It does not depend on the event, so a
   * plain object will do.
   */
  protected readonly right = { section: PermissionSection.Contacts, action: PermissionAction.View };
  protected readonly details = computed(() => this.item().event.details);
  /**
   * The tenant id is optional in the type, as the details serve many kinds of events. This card
   * relies on its kind bringing one, and the assertion checks nothing at run time.
   */
  protected readonly link = computed(() => TenantRoute.View(this.details().tenant_id!));
}
