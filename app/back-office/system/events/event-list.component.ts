/*
 * Lists the system events with their type, whether they are enabled, the staff user and the number
 * of emails. The list is fetched as a whole, and a row leads to the page of its event, where
 * changes are made.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { wholeList } from '@app/ui/patterns/list/whole-list';
import { map } from 'rxjs';
import { EventApi } from '../api/event.api';
import { type SystemEvent, eventTypeI18n } from '../api/system-event';
import { plainFilter } from '../api/plain.filter';
import { EventRoute } from '../api/system-route';

/**
 * The keys have to match what the status column returns, as it turns the boolean is_enabled into
 * on or off to find its text and color.
 */
const statuses: EStatusOptions = {
  on: { text: $localize`Enabled`, color: 'primary' },
  off: { text: $localize`Disabled`, color: 'inactive' },
};

@Component({
  selector: 'event-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="System events" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
    </list-page>
  `,
})
export class EventListComponent {
  private readonly eventApi = inject(EventApi);

  protected readonly texts = {
    icon: 'ri-mail-settings-line',
    empty: $localize`No events`,
    description: $localize`There are no system events on this page`,
    failed: $localize`The system events could not be loaded`,
  };
  /**
   * isWhole belongs together with wholeList in load: the one tells the page what the other
   * delivers, so they should be changed together. An event without a staff user leaves that cell
   * without text.
   */
  protected readonly list = new ListPage<SystemEvent>({
    isWhole: true,
    filter: plainFilter,
    // Takes no query, so neither a filter nor a page number reaches the request.
    load: () => this.eventApi.getList().pipe(map(wholeList)),
    table: {
      columns: [
        { title: $localize`Event`, key: 'view', text: ({ type }) => eventTypeI18n[type], width: '2fr' },
        { title: $localize`Status`, status: ({ is_enabled }) => (is_enabled ? 'on' : 'off'), options: statuses },
        { title: $localize`Staff user`, text: ({ user }) => user?.name, width: '2fr' },
        { title: $localize`Emails`, count: ({ emails }) => emails.length },
      ],
      link: ({ id }) => EventRoute.View(id),
    },
  });
}
