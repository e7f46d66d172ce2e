/*
 * Lists the owners, with filters, a menu of actions for each and a short note of their properties.
 * `book` says how owners are worded, linked and acted upon, `list` says how they are filtered and
 * loaded, and the shared list page draws both. The template adds the one filter that needs its own
 * control, a picker of properties.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { PropertyFilterSelectComponent } from '@app/features/properties/pickers/property-filter-select.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { contactListEvents } from '../../contact/api/contact-event';
import { OwnerRoute } from '../../contact/api/contact-route';
import type { UserClientItem } from '../../contact/api/user-client';
import { UserClientApi } from '../../contact/api/user-client.api';
import { connectionStatuses } from '../../contact/shared/contact-filter-elements';
import { type ContactListBook, contactTable } from '../../contact/shared/list/contact-list';
import { ContactListPageComponent } from '../../contact/shared/list/contact-list-page.component';
import { ImportOwnerRoute } from '../../import/api/import-route';
import { OwnerListQuery } from '../api/owner-list-query';
import { OwnerActionService } from '../shared/owner-action.service';
import { type ListedOwnerRecord, ownerListFilter } from './owner-list.filter';

/** One by its name, several by their number. */
function nameProperties({ properties = [] }: Pick<UserClientItem, 'properties'>): string {
  if (properties.length > 1) return $localize`${properties.length}:count: properties`;
  // On an empty list the first entry is undefined, so the optional access falls through to the
  // text.
  return properties[0]?.name ?? $localize`No properties`;
}

@Component({
  selector: 'owner-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactListPageComponent, FilterLimitDirective, ListPageModule, PropertyFilterSelectComponent, ValidationFieldDirective],
  template: `
    <contact-list-page [book]="book" [list]="list">
      <ng-template filterContent="assigned_property_id" let-control>
        <property-filter-select
          allowClear
          data-test="select-property"
          filterLimit
          i18n-label
          label="Property"
          type="multiple"
          validationField
          [formControl]="control"
        />
      </ng-template>
    </contact-list-page>
  `,
})
export class OwnerListComponent {
  private readonly ownerActionService = inject(OwnerActionService);
  private readonly userClientApi = inject(UserClientApi);

  /**
   * Has to stand above `list`, whose table is built from it while the fields are being
   * initialised.
   */
  protected readonly book: ContactListBook = {
    channel: 'owner',
    kind: userClientRoleI18n[UserClientRole.Owner],
    heading: userRolePluralI18n[UserRole.Owner],
    texts: {
      icon: 'ri-user-star-line',
      empty: $localize`No owners`,
      description: $localize`There are no owners on this page.`,
      next: $localize`Add the people whose properties you manage.`,
      failed: $localize`The owners could not be loaded`,
    },
    addText: $localize`Add owner`,
    addLink: OwnerRoute.Add,
    importLink: ImportOwnerRoute.Wizard,
    link: (id) => OwnerRoute.View(id),
    // Called with an owner of the list, so the menu follows that owner's own state and rules.
    actions: (owner) => this.ownerActionService.actionsFor(owner),
    info: { label: $localize`Properties`, test: 'properties', of: nameProperties },
  };

  /**
   * Takes the filter that the route of the list also uses, so the address and the page agree on
   * the names of the filters.
   */
  protected readonly list = new ListPage<UserClientItem, ListedOwnerRecord>({
    filter: ownerListFilter,
    take: 12,
    follows: contactListEvents,
    table: contactTable(this.book),
    // The connection status is taken out of the filter because the request wants it in another
    // form: "connected" in the address becomes 2 by way of `connectionStatuses`. With no status
    // chosen the spread adds nothing, and the key is left out of the request. The other filters
    // and the rest of the query pass through as they are.
    load: ({ filter: { statuses, ...filter }, ...query }) =>
      this.userClientApi.getList(
        new OwnerListQuery({ ...query, filter: { ...filter, ...(statuses && { statuses: connectionStatuses[statuses] }) } }),
      ),
  });
}
