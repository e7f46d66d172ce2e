import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { HeaderPageAlignComponent } from '@app/ui/lists/header/header-page-align.component';
import { HeaderPageSortComponent } from '@app/ui/lists/header/header-page-sort.component';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { HeaderPageFilterComponent } from '@app/ui/patterns/list/filter/header-page-filter.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListActionsDirective, ListPageComponent } from '@app/ui/patterns/list/list-page.component';
import { ListRowsDirective } from '@app/ui/patterns/list/list-rows.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { ProfessionalRoute } from '../../contact/api/contact-route';
import type { UserClientItem } from '../../contact/api/user-client';
import { UserClientApi } from '../../contact/api/user-client.api';
import { connectionStatuses } from '../../contact/shared/contact-filter-elements';
import { ContactHeaderPageNavComponent } from '../../contact/shared/contact-header-page-nav.component';
import { ContactCardsComponent } from '../../contact/shared/list/contact-cards.component';
import type { ContactListBook } from '../../contact/shared/list/contact-list';
import { ContactListHead } from '../../contact/shared/list/contact-list-head';
import { ContactTableComponent } from '../../contact/shared/list/contact-table.component';
import { ImportEntity, type ImportForbidReason } from '../../import/api/import-entity';
import { ImportProfessionalRoute } from '../../import/api/import-route';
import { ImportBtnComponent } from '../../import/shared/import-btn.component';
import { ProfessionalListQuery } from '../api/professional-list-query';
import { ProfessionalActionService } from '../shared/professional-action.service';
import { ProfessionalCategoryFilterSelectComponent } from './professional-category-filter-select.component';
import { type ListedProfessionalRecord, professionalListFilter } from './professional-list.filter';

@Component({
  selector: 'professional-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ContactCardsComponent,
    ContactHeaderPageNavComponent,
    ContactTableComponent,
    FilterTemplateDirective,
    HeaderPageAlignComponent,
    HeaderPageFilterComponent,
    HeaderPageSortComponent,
    ImportBtnComponent,
    ListActionsDirective,
    ListPageComponent,
    ListRowsDirective,
    PermissionTooltipDirective,
    ProfessionalCategoryFilterSelectComponent,
    RouterLinkDirective,
  ],
  templateUrl: './professional-list.component.html',
})
export class ProfessionalListComponent {
  private readonly professionalActionService = inject(ProfessionalActionService);
  private readonly professionalCategoriesService = inject(ProfessionalCategoriesService);
  private readonly userClientApi = inject(UserClientApi);

  protected readonly addLink = ProfessionalRoute.Add;
  protected readonly importLink = ImportProfessionalRoute.Wizard;
  protected readonly heading = userRolePluralI18n[UserRole.Professional];
  protected readonly texts = {
    icon: 'ri-tools-line',
    empty: $localize`No service pros`,
    description: $localize`There are no service pros on this page.`,
    failed: $localize`The service pros could not be loaded`,
  };
  protected readonly book: ContactListBook = {
    ...{ channel: 'professional', kind: userClientRoleI18n[UserClientRole.Professional] },
    link: (id) => ProfessionalRoute.View(id),
    actions: (professional) => this.professionalActionService.actionsFor(professional),
    info: {
      ...{ label: $localize`Category`, test: 'category' },
      of: ({ category }) => (category && this.professionalCategoriesService.getSubcategoryName(category, true, '/')) || '',
    },
  };

  protected readonly list = new ListPage<UserClientItem, ListedProfessionalRecord>({
    filter: professionalListFilter,
    take: 12,
    load: ({ filter: { statuses, ...filter }, ...query }) =>
      this.userClientApi.getList(
        new ProfessionalListQuery({ ...query, filter: { ...filter, ...(statuses && { statuses: connectionStatuses[statuses] }) } }),
      ),
  });
  protected readonly head = new ContactListHead(this.list, 'professional', ImportEntity.Professionals);
  protected readonly forbidReason = computed(() => this.list.meta()?.['import_forbid_reason'] as ImportForbidReason | null | undefined);
}
