/*
 * Lists the groups of the section named in the address, page by page, with their type, number of
 * templates and last change. The filter holds nothing but the page, load turns that into a
 * request, and each row leads to its group. The button for a new group is rendered through the
 * companyKSUser directive.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CompanyKSUserDirective } from '@app/core/user/company-ks-user.directive';
import { groupTypeI18n } from '@app/features/documents/template/api/document-labels';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { map } from 'rxjs';
import { DocumentGroupApi } from '../api/document-group.api';
import { GroupRoute, groupList } from '../api/group-route';
import { librarySection } from '../library-section';
import { groupListFilter } from './group-list.filter';

/** The forms of one part of the library. */
@Component({
  selector: 'groups-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CompanyKSUserDirective, ListPageModule],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      <ng-template listActions>
        <a *companyKSUser btn data-test="new-group" i18n icon="ri-add-line" [routerLink]="addLink">New group</a>
      </ng-template>
    </list-page>
  `,
})
export class GroupsListComponent {
  private readonly groupApi = inject(DocumentGroupApi);

  /**
   * Stands first because the heading and the add link below are computed from it at once.
   */
  protected readonly section = librarySection().section;
  /**
   * Taken from the same groupList entry that the group's page and form use as their way back, so
   * the names agree.
   */
  protected readonly heading = groupList(this.section).name;
  protected readonly addLink = GroupRoute.Add(this.section);
  protected readonly texts = {
    icon: 'ri-profile-line',
    empty: $localize`No groups`,
    description: $localize`A group holds one form, with a template for each place where it reads differently.`,
    failed: $localize`The groups could not be loaded`,
  };
  protected readonly list = new ListPage({
    filter: groupListFilter,
    // The section is added to each request, since the filter does not know it. From the answer
    // just the rows and the pagination are passed on, which is what the list works with.
    load: ({ custom: { page } }) =>
      this.groupApi.getList({ section: this.section, page }).pipe(map(({ list, pagination }) => ({ list, pagination }))),
    table: {
      columns: [
        { title: $localize`Group`, text: ({ name }) => name },
        { title: $localize`Type`, text: ({ type }) => groupTypeI18n[type], card: 'note' },
        { title: $localize`Templates`, count: ({ documents_count: count }) => count },
        { title: $localize`Changed`, day: ({ updated_at }) => updated_at, card: 'end' },
      ],
      // An arrow function, so the section is read from this component when a row's link is made.
      link: ({ id }) => GroupRoute.View(this.section, id),
    },
  });
}
