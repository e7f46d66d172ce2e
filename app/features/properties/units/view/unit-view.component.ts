/*
 * Shows a unit with a side panel and three tabs, all fed by one `ViewPage`. The page loads the
 * unit with its related records, and the stream passes through a filter that sends the only unit
 * of a property to the property's own page. Tabs read the record from the page, while actions come
 * from the same service as in the list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { PropertyRoute, UnitViewTab, unitList } from '../../api/property-route';
import { PropertyHelper } from '../../api/property.helper';
import { UnitApi } from '../../api/unit.api';
import { UnitActionService } from '../../forms/unit-action.service';
import { onlyUnitsElsewhere } from '../only-units-elsewhere';
import { UnitProfileComponent } from './unit-profile.component';
import { UnitSidebarComponent } from './unit-sidebar.component';
import { UnitSpecsComponent } from './unit-specs.component';
import { UnitUtilitiesComponent } from './unit-utilities.component';

@Component({
  selector: 'unit-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [UnitProfileComponent, UnitSidebarComponent, UnitSpecsComponent, UnitUtilitiesComponent, ViewPageModule],
  template: `
    <view-page>
      <ng-template let-unit [viewSide]="page"><unit-sidebar [unit]="unit" /></ng-template>
      <ng-template i18n-tab tab="Profile" [tabKey]="Tab.Profile"><unit-profile [unit]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Specifications" [tabKey]="Tab.Specs"><unit-specs [unit]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Utilities" [tabKey]="Tab.Utilities"><unit-utilities [unit]="page.record()!" /></ng-template>
    </view-page>
  `,
})
export class UnitViewComponent {
  private readonly unitActionService = inject(UnitActionService);
  private readonly unitApi = inject(UnitApi);

  protected readonly Tab = UnitViewTab;
  /**
   * Created in a field because `onlyUnitsElsewhere` calls `inject`, which works only during
   * construction; inside `load` it could throw.
   */
  private readonly toProperty = onlyUnitsElsewhere((id) => PropertyRoute.View(id));
  protected readonly page = new ViewPage({
    // For a unit of a property that is not multi, nothing is emitted: the filter navigates away,
    // replacing the address. `property` must stay among the includes, since that check reads it.
    load: (id) => this.unitApi.getItem(id, { include: ['avatar', 'gallery', 'files', 'listing', 'property'] }).pipe(this.toProperty),
    kind: $localize`Unit`,
    list: unitList,
    name: ({ property, name }) => PropertyHelper.getName(property, name),
    actions: (unit) => this.unitActionService.actionsFor(unit),
  });
}
