/*
 * Tells that the rent of a lease goes up or down, with a link to that lease. The content table
 * opens it for IncreaseRent and DecreaseRent alike, and the event type picks the verb. Details,
 * direction and link are each computed from the injected item and follow it when it changes.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CalendarEventType } from '../api/calendar-event';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';
import { CalendarEventAuthorComponent } from './calendar-event-author.component';
import { CalendarEventPanelComponent } from './calendar-event-panel.component';

/** From this day on, the tenants pay another rent. */
@Component({
  selector: 'calendar-event-rent-change',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CalendarEventAuthorComponent, CalendarEventPanelComponent, LinkDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    <calendar-event-panel>
      <p i18n>
        The rent of <a *permissionTooltip="right" data-test="lease-view" link [routerLink]="link()">Lease #{{ details().name }}</a>
        {isIncrease(), select, true {goes up} other {goes down}}.
      </p>
      <calendar-event-author />
    </calendar-event-panel>
  `,
})
export class CalendarEventRentChangeComponent {
  private readonly item = inject(CALENDAR_EVENT_DATA).item;

  protected readonly right = { section: PermissionSection.Leases, action: PermissionAction.View };
  protected readonly details = computed(() => this.item().event.details);
  /**
   * The select in the template matches the value as text: true gives "goes up", and false has no
   * case of its own and lands in "other", which is "goes down".
   */
  protected readonly isIncrease = computed(() => this.item().event.event_type === CalendarEventType.IncreaseRent);
  /**
   * Takes the tenant's id first and then that of the lease. The number in the link text is the
   * name from the details and need not equal this id.
   */
  protected readonly link = computed(() => TenantRoute.LeaseView(this.details().tenant_id!, this.details().id!));
}
