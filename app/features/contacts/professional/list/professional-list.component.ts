/*
 * The list of service pros, put together from the shared contact list page and two descriptions.
 * `book` says how a contact is presented: texts, links, marks, actions and the category column.
 * `list` says how contacts are loaded, filtered and laid out, and its table is derived from
 * `book`. The template adds one filter of its own, which draws category and sub-category together.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import { verificationMarks } from '@app/features/verification/api/verification-marks';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { contactListEvents } from '../../contact/api/contact-event';
import { ProfessionalRoute } from '../../contact/api/contact-route';
import type { UserClientItem } from '../../contact/api/user-client';
import { UserClientApi } from '../../contact/api/user-client.api';
import { connectionStatuses } from '../../contact/shared/contact-filter-elements';
import { type ContactListBook, contactTable } from '../../contact/shared/list/contact-list';
import { ContactListPageComponent } from '../../contact/shared/list/contact-list-page.component';
import { ImportProfessionalRoute } from '../../import/api/import-route';
import { ProfessionalListQuery } from '../api/professional-list-query';
import { ProfessionalActionService } from '../shared/professional-action.service';
import { ProfessionalCategoryFilterSelectComponent } from './professional-category-filter-select.component';
import { type ListedProfessionalRecord, professionalListFilter } from './professional-list.filter';

@Component({
  selector: 'professional-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactListPageComponent, FilterTemplateDirective, ProfessionalCategoryFilterSelectComponent],
  template: `
    <contact-list-page [book]="book" [list]="list">
      <ng-template filterContent="category_id" let-form="form">
        <professional-category-filter-select [parentFormGroup]="form" />
      </ng-template>
    </contact-list-page>
  `,
})
export class ProfessionalListComponent {
  private readonly dateFormatService = inject(DateFormatService);
  private readonly professionalActionService = inject(ProfessionalActionService);
  private readonly professionalCategoriesService = inject(ProfessionalCategoriesService);
  private readonly userClientApi = inject(UserClientApi);

  /**
   * Has to stay above `list`, whose initializer passes it to `contactTable`; fields are set in the
   * order they are written.
   */
  protected readonly book: ContactListBook = {
    channel: 'professional',
    kind: userClientRoleI18n[UserClientRole.Professional],
    heading: userRolePluralI18n[UserRole.Professional],
    texts: {
      icon: 'ri-tools-line',
      empty: $localize`No service pros`,
      description: $localize`There are no service pros on this page.`,
      next: $localize`Add the people who repair, clean and look after your properties.`,
      failed: $localize`The service pros could not be loaded`,
    },
    addText: $localize`Add service pro`,
    addLink: ProfessionalRoute.Add,
    importLink: ImportProfessionalRoute.Wizard,
    link: (id) => ProfessionalRoute.View(id),
    // A contact without a connected user has no `real_user`, so both marks are then undefined. The
    // date format is passed in as a function.
    marks: ({ real_user }) =>
      verificationMarks(real_user?.verification, real_user?.provetta, (moment) => this.dateFormatService.format(moment, 'date')),
    // Asked per contact, so the actions may differ from one to the next.
    actions: (professional) => this.professionalActionService.actionsFor(professional),
    info: {
      label: $localize`Category`,
      test: 'category',
      // No category, or one without a name, ends as an empty text and never as null or 0.
      of: ({ category }) => (category && this.professionalCategoriesService.getSubcategoryName(category, true, '/')) || '',
    },
  };

  /**
   * Asks for twelve contacts at a time and follows the contact events named in
   * `contactListEvents`.
   */
  protected readonly list = new ListPage<UserClientItem, ListedProfessionalRecord>({
    filter: professionalListFilter,
    take: 12,
    follows: contactListEvents,
    table: contactTable(this.book),
    // Takes `statuses` out of the filter because the form holds one key while the API gets what
    // `connectionStatuses` lists for it. With category 3 and no status, the query receives just `{
    // category_id: 3 }`, as the conditional spread then adds no `statuses` at all.
    // `ProfessionalListQuery` adds the role and `exclude_system` on top.
    load: ({ filter: { statuses, ...filter }, ...query }) =>
      this.userClientApi.getList(
        new ProfessionalListQuery({ ...query, filter: { ...filter, ...(statuses && { statuses: connectionStatuses[statuses] }) } }),
      ),
  });
}
