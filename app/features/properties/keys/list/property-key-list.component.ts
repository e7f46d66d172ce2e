import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { FiltersOf } from '@app/core/http/api-record';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { AlignService } from '@app/ui/lists/header/align.service';
import { HeaderPageAlignComponent } from '@app/ui/lists/header/header-page-align.component';
import { HeaderPageSwimlaneComponent } from '@app/ui/lists/header/header-page-swimlane.component';
import { SwimlaneService } from '@app/ui/lists/header/swimlane.service';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { HeaderPageFilterComponent } from '@app/ui/patterns/list/filter/header-page-filter.component';
import { type ListAnswer, ListPage } from '@app/ui/patterns/list/list-page';
import { ListActionsDirective, ListPageComponent } from '@app/ui/patterns/list/list-page.component';
import { ListRowsDirective } from '@app/ui/patterns/list/list-rows.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Observable } from 'rxjs';
import type { Property } from '../../api/property';
import { PropertyApi } from '../../api/property.api';
import { type PropertyKey, PropertyKeyAssignmentStatus, type PropertyKeyRecord } from '../../api/property-key';
import { PropertyKeyApi } from '../../api/property-key.api';
import { PropertyKeyRoute } from '../../api/property-route';
import { PortfolioHeaderPageNavComponent } from '../../pickers/portfolio-header-page-nav.component';
import { PropertyFilterElementComponent } from '../../pickers/property-filter-element.component';
import { keysShown } from './keys-shown';
import { PropertyKeyCardsComponent } from './property-key-cards.component';
import { PropertyKeyLanesComponent } from './property-key-lanes.component';
import { propertyKeyListFilter } from './property-key-list.filter';

type Keys = FiltersOf<PropertyKeyRecord>;

@Component({
  selector: 'property-key-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    FilterTemplateDirective,
    HeaderPageAlignComponent,
    HeaderPageFilterComponent,
    HeaderPageSwimlaneComponent,
    ListActionsDirective,
    ListPageComponent,
    ListRowsDirective,
    PermissionTooltipDirective,
    PortfolioHeaderPageNavComponent,
    PropertyFilterElementComponent,
    PropertyKeyCardsComponent,
    PropertyKeyLanesComponent,
    ReactiveFormsModule,
    RouterLinkDirective,
  ],
  template: `
    <list-page heading="Keys & Locks" i18n-heading [hideTotal]="isSwimlane() && isAssigned()" [texts]="texts">
      <portfolio-header-page-nav i18n-title listHeading title="Keys & Locks" />
      @if (!isMobile()) {
        <header-page-align [align]="align()" [alignId]="alignId" (alignChange)="align.set($event)" />
      }
      @if (!isMobile() && isAssigned()) {
        <header-page-swimlane [isSwimlane]="isSwimlane()" [key]="swimlane" (swimlaneChange)="group($event)" />
      }
      <header-page-filter [list]="list" />
      <ng-template listActions>
        <a *permissionTooltip="addRight" btn data-test="add-key" i18n icon="ri-add-line" [routerLink]="addLink">Add key</a>
      </ng-template>
      <ng-template filterContent="property_id" let-control>
        <property-filter-element type="multiple" [formControl]="control" />
      </ng-template>
      <ng-template let-rows [listRows]="list">
        @if (lanes(rows); as properties) {
          <property-key-lanes [align]="align()" [filter]="filter()" [properties]="properties" />
        } @else {
          <property-key-cards [align]="align()" [keys]="keys(rows)" />
        }
      </ng-template>
    </list-page>
  `,
})
export class PropertyKeyListComponent {
  private readonly alignService = inject(AlignService);
  private readonly propertyApi = inject(PropertyApi);
  private readonly propertyKeyApi = inject(PropertyKeyApi);
  private readonly swimlaneService = inject(SwimlaneService);

  protected readonly filter = signal<Keys>({});
  /** Free keys belong to no lane. */
  protected readonly isAssigned = computed(() => this.filter().assignment_status === PropertyKeyAssignmentStatus.Assigned);

  protected readonly addLink = PropertyKeyRoute.Add;
  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };
  protected readonly texts = {
    icon: 'ri-key-2-line',
    empty: $localize`No keys`,
    description: $localize`There are no keys on this page.`,
    failed: $localize`The keys could not be loaded`,
  };
  /** They have rows in lanes, and no choice. */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly alignId = 'property-key';
  protected readonly align = signal(this.alignService.get(this.alignId, { default: AlignType.Horizontal }));
  protected readonly swimlane = Swimlane.PropertyKey;
  protected readonly isSwimlane = signal(this.swimlaneService.get(this.swimlane));

  /** Of keys, or of the properties at which they hang. */
  protected readonly list = new ListPage<PropertyKey | Property, PropertyKeyRecord>({
    filter: propertyKeyListFilter,
    take: 12,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    load: ({ filter, custom }): Observable<ListAnswer<PropertyKey | Property>> => {
      this.filter.set(filter);
      if (!this.isSwimlane() || !this.isAssigned()) return this.propertyKeyApi.getList({ ...keysShown, filter, custom });
      return this.propertyApi.getItems({
        ...{ fields: { property: ['name', 'type'], units: ['name'] }, include: ['units', 'meta'], custom },
        filter: { with_counts: ['keys'], with_counts_filters: { keys: filter } },
      });
    },
  });

  protected lanes(rows: readonly (PropertyKey | Property)[]): readonly Property[] | undefined {
    return rows.every((row): row is Property => 'meta' in row) ? rows : undefined;
  }

  protected keys(rows: readonly (PropertyKey | Property)[]): readonly PropertyKey[] {
    return rows as PropertyKey[];
  }

  protected group(isSwimlane: boolean): void {
    this.isSwimlane.set(isSwimlane);
    this.list.goTo(1);
    this.list.reload();
  }
}
