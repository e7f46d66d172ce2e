import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { PropertyFilterSelectComponent } from '@app/features/properties/pickers/property-filter-select.component';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { HeaderPageAlignComponent } from '@app/ui/lists/header/header-page-align.component';
import { HeaderPageSortComponent } from '@app/ui/lists/header/header-page-sort.component';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { HeaderPageFilterComponent } from '@app/ui/patterns/list/filter/header-page-filter.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListActionsDirective, ListPageComponent } from '@app/ui/patterns/list/list-page.component';
import { ListRowsDirective } from '@app/ui/patterns/list/list-rows.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { OwnerRoute } from '../../contact/api/contact-route';
import type { UserClientItem } from '../../contact/api/user-client';
import { UserClientApi } from '../../contact/api/user-client.api';
import { connectionStatuses } from '../../contact/shared/contact-filter-elements';
import { ContactHeaderPageNavComponent } from '../../contact/shared/contact-header-page-nav.component';
import { ContactCardsComponent } from '../../contact/shared/list/contact-cards.component';
import type { ContactListBook } from '../../contact/shared/list/contact-list';
import { ContactListHead } from '../../contact/shared/list/contact-list-head';
import { ContactTableComponent } from '../../contact/shared/list/contact-table.component';
import { ImportEntity, type ImportForbidReason } from '../../import/api/import-entity';
import { ImportOwnerRoute } from '../../import/api/import-route';
import { ImportBtnComponent } from '../../import/shared/import-btn.component';
import { OwnerListQuery } from '../api/owner-list-query';
import { OwnerActionService } from '../shared/owner-action.service';
import { type ListedOwnerRecord, ownerListFilter } from './owner-list.filter';

/** One by its name, several by their number. */
function nameProperties({ properties = [] }: Pick<UserClientItem, 'properties'>): string {
  if (properties.length > 1) return $localize`${properties.length}:count: properties`;
  return properties[0]?.name ?? $localize`No properties`;
}

@Component({
  selector: 'owner-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ContactCardsComponent,
    ContactHeaderPageNavComponent,
    ContactTableComponent,
    FilterLimitDirective,
    FilterTemplateDirective,
    HeaderPageAlignComponent,
    HeaderPageFilterComponent,
    HeaderPageSortComponent,
    ImportBtnComponent,
    ListActionsDirective,
    ListPageComponent,
    ListRowsDirective,
    PermissionTooltipDirective,
    PropertyFilterSelectComponent,
    ReactiveFormsModule,
    RouterLinkDirective,
    ValidationFieldDirective,
  ],
  templateUrl: './owner-list.component.html',
})
export class OwnerListComponent {
  private readonly ownerActionService = inject(OwnerActionService);
  private readonly userClientApi = inject(UserClientApi);

  protected readonly addLink = OwnerRoute.Add;
  protected readonly importLink = ImportOwnerRoute.Wizard;
  protected readonly heading = userRolePluralI18n[UserRole.Owner];
  protected readonly texts = {
    icon: 'ri-user-star-line',
    empty: $localize`No owners`,
    description: $localize`There are no owners on this page.`,
    failed: $localize`The owners could not be loaded`,
  };
  protected readonly book: ContactListBook = {
    ...{ channel: 'owner', kind: userClientRoleI18n[UserClientRole.Owner] },
    link: (id) => OwnerRoute.View(id),
    actions: (owner) => this.ownerActionService.actionsFor(owner),
    info: { label: $localize`Properties`, test: 'properties', of: nameProperties },
  };

  protected readonly list = new ListPage<UserClientItem, ListedOwnerRecord>({
    filter: ownerListFilter,
    take: 12,
    load: ({ filter: { statuses, ...filter }, ...query }) =>
      this.userClientApi.getList(
        new OwnerListQuery({ ...query, filter: { ...filter, ...(statuses && { statuses: connectionStatuses[statuses] }) } }),
      ),
  });
  protected readonly head = new ContactListHead(this.list, 'owner', ImportEntity.Owners);
  protected readonly forbidReason = computed(() => this.list.meta()?.['import_forbid_reason'] as ImportForbidReason | null | undefined);
}
