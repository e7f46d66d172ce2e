import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { HeaderPageFilterComponent } from '@app/ui/patterns/list/filter/header-page-filter.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListActionsDirective, ListPageComponent } from '@app/ui/patterns/list/list-page.component';
import { ListRowsDirective } from '@app/ui/patterns/list/list-rows.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { PropertyKeyRecord } from '../../api/property-key';
import { PropertyKeyApi } from '../../api/property-key.api';
import { PropertyKeyRoute } from '../../api/property-route';
import { PropertyFilterElementComponent } from '../../pickers/property-filter-element.component';
import { PropertyKeyCardComponent } from './property-key-card.component';
import { propertyKeyListFilter } from './property-key-list.filter';

const shown: Partial<JsonApiQuery<PropertyKeyRecord>> = {
  fields: { property_key: ['keyname', 'type'], property: ['name', 'type'], units: ['name'] },
  include: ['avatar', 'unit', 'property'],
};

@Component({
  selector: 'property-key-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    FilterTemplateDirective,
    HeaderPageFilterComponent,
    ListActionsDirective,
    ListPageComponent,
    ListRowsDirective,
    PermissionTooltipDirective,
    PropertyFilterElementComponent,
    PropertyKeyCardComponent,
    ReactiveFormsModule,
    RouterLinkDirective,
  ],
  template: `
    <list-page heading="Keys & Locks" i18n-heading [texts]="texts">
      <header-page-filter [list]="list" />
      <ng-template listActions>
        <a *permissionTooltip="addRight" btn data-test="add-key" i18n icon="ri-add-line" [routerLink]="addLink">Add key</a>
      </ng-template>
      <ng-template filterContent="property_id" let-control>
        <property-filter-element type="multiple" [formControl]="control" />
      </ng-template>
      <ng-template let-keys [listRows]="list">
        <div class="card-grid">
          @for (key of keys; track key.id) {
            <property-key-card data-test="main-card" [item]="key" />
          }
        </div>
      </ng-template>
    </list-page>
  `,
})
export class PropertyKeyListComponent {
  private readonly propertyKeyApi = inject(PropertyKeyApi);

  protected readonly addLink = PropertyKeyRoute.Add;
  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };
  protected readonly texts = {
    icon: 'ri-key-2-line',
    empty: $localize`No keys`,
    description: $localize`There are no keys on this page.`,
    failed: $localize`The keys could not be loaded`,
  };
  protected readonly list = new ListPage({
    filter: propertyKeyListFilter,
    take: 12,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    load: (query) => this.propertyKeyApi.getList({ ...query, ...shown }),
  });
}
