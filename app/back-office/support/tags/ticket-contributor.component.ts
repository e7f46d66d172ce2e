/*
 * Shows the contributors as one ranked table. The API gives a plain array, so the loader builds
 * the list and pagination that the page expects and numbers the rows by their position. Each row
 * links to the stats of its user.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { map } from 'rxjs';
import { TicketContributorApi, type TicketContributorItem } from '../api/ticket-tag.api';
import { ticketTagFilter } from './ticket-tag.filter';

/** A company has a name of its own, too. */
export const contributorName = ({ company, firstName, lastName }: TicketContributorItem): string =>
  firstName && lastName ? `${firstName} ${lastName}${company ? ` (${company})` : ''}` : company;

/** Who asks the most. */
@Component({
  selector: 'ticket-contributor',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Contributors" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
      <p data-test="top-contributors-title" i18n listFigures>Top 50 Contributors</p>
    </list-page>
  `,
})
export class TicketContributorComponent {
  private readonly ticketContributorApi = inject(TicketContributorApi);

  protected readonly texts = {
    icon: 'ri-group-line',
    empty: $localize`No contributors`,
    description: $localize`There are no contributors on this page.`,
    failed: $localize`The contributors could not be loaded`,
  };
  /**
   * `place` isn't part of what the API returns but is added while loading. In the customer column,
   * first name A, last name B and company C give "A B (C)"; if either name is missing, the company
   * stands alone.
   */
  protected readonly list = new ListPage<TicketContributorItem & { place: number }>({
    filter: ticketTagFilter,
    isWhole: true,
    load: () =>
      this.ticketContributorApi.getList().pipe(
        map((found) => {
          // All that was found is reported as one page, so the length serves as both count and
          // total: 12 contributors give count 12, total 12 and one page.
          const { length: total } = found;
          const pagination = { current_page: 1, per_page: 50, count: total, total, total_pages: 1 };
          // Nothing is sorted here, so the ranking rests on the order of the answer. Index 0
          // becomes place 1, and the spread leaves the found objects unchanged.
          return { list: found.map((each, index) => ({ ...each, place: index + 1 })), pagination };
        }),
      ),
    table: {
      columns: [
        { title: '#', key: 'place', text: ({ place }) => place, width: '115px', card: 'none' },
        { title: $localize`Customer`, text: contributorName, width: '4fr', card: 'title' },
        { title: $localize`Role`, key: 'role', text: ({ role }) => adminUserRoleI18n[role], width: '2fr' },
        { title: $localize`Tickets`, key: 'counter', count: ({ sent_feedbacks_count }) => sent_feedbacks_count, width: '115px' },
      ],
      // The route is built from the role as well as the id, so both have to be in each item.
      link: ({ id, role }) => UserProfileRoute.Stats(role, id),
    },
  });
}
