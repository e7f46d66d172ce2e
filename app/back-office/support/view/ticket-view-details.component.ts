/*
 * Turns a ticket into a list of labelled facts and hands it to the facts component to show. The
 * list is one computed value, so a new ticket rebuilds all of it. Which device rows apply depends
 * on the type of device the problem was reported from.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { maintenancePriorityI18n } from '@app/features/maintenance/api/maintenance-labels';
import type { Ticket } from '@app/features/support/api/ticket';
import { ticketBrowser, ticketDeviceTypeI18n } from '@app/features/support/api/ticket-labels';
import { TicketDeviceType } from '@app/features/support/api/ticket-terms';
import { FactsComponent } from '@app/ui/patterns/view/facts.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';

/** The facts of a ticket, with what its user has met the problem in. */
@Component({
  selector: 'ticket-view-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent],
  host: { class: 'm-panel-main-shadow' },
  template: '<facts [facts]="facts()" />',
  styles: `
    :host {
      --fact-columns: 1fr 1fr;

      display: block;
      padding: var(--space-4) var(--space-5);
    }
  `,
})
export class TicketViewDetailsComponent {
  readonly ticket = input.required<Ticket>();

  private readonly dateFormatService = inject(DateFormatService);
  protected readonly facts = computed(() => {
    const { browser, created_at, device_model, device_system, device_type, priority, receiver } = this.ticket();
    // For an application, the device model and operating system are shown and the browser is not.
    // For another known type it is the other way round. Without a type all three have isShown
    // false, since the browser row asks for a type as well.
    const isApp = device_type === TicketDeviceType.Application;
    // A missing priority, role, device type or browser is passed on as it is and not looked up, so
    // the label maps are only asked for values that exist.
    return [
      { label: $localize`Organization`, value: window.company.config.titles[receiver?.organization ?? ''] },
      { label: $localize`Priority`, value: priority && maintenancePriorityI18n[priority] },
      { label: $localize`Created`, value: this.dateFormatService.format(created_at, 'date') },
      { label: $localize`User Role`, value: receiver?.role && adminUserRoleI18n[receiver.role] },
      { label: $localize`User ID`, value: receiver?.id },
      { label: $localize`Environment`, value: device_type && ticketDeviceTypeI18n[device_type] },
      { label: $localize`Device model`, value: device_model, isShown: isApp },
      { label: $localize`Operating system`, value: device_system, isShown: isApp },
      { label: $localize`Browser`, value: browser && ticketBrowser[browser], isShown: !!device_type && !isApp },
    ];
  });
}
