import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { ViewPageComponent, ViewSideDirective } from '@app/ui/patterns/view/view-page.component';
import { TabDirective } from '@app/ui/tabs/tabs.component';
import { PropertyRoute, PropertyUnitRoute, UnitViewTab } from '../../api/property-route';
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
  imports: [
    TabDirective,
    UnitProfileComponent,
    UnitSidebarComponent,
    UnitSpecsComponent,
    UnitUtilitiesComponent,
    ViewPageComponent,
    ViewSideDirective,
  ],
  template: `
    <view-page i18n-kind i18n-listName kind="Unit" listName="Units" [actions]="actions()" [heading]="heading()" [listLink]="listLink">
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
  protected readonly listLink = PropertyUnitRoute.List;
  private readonly toProperty = onlyUnitsElsewhere((id) => PropertyRoute.View(id));
  protected readonly page = new RecordPage((id) =>
    this.unitApi.getItem(id, { include: ['avatar', 'gallery', 'files', 'property'] }).pipe(this.toProperty),
  );
  protected readonly heading = computed(() => {
    const unit = this.page.record();
    return unit && PropertyHelper.getName(unit.property, unit.name);
  });
  protected readonly actions = computed(() => {
    const unit = this.page.record();
    return unit ? this.unitActionService.actionsFor(unit) : [];
  });
}
