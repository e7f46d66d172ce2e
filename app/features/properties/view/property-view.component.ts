import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { ViewPageComponent, ViewSideDirective } from '@app/ui/patterns/view/view-page.component';
import { TabDirective } from '@app/ui/tabs/tabs.component';
import { PropertyActionService } from '../actions/property-action.service';
import { PropertyRoute, PropertyViewTab } from '../api/property-route';
import { PropertyFinancialsComponent } from './financials/property-financials.component';
import { PropertyOwnersComponent } from './owners/property-owners.component';
import { PropertyProfileComponent } from './profile/property-profile.component';
import { ClearProperty, FetchProperty, PropertyState } from './property.state';
import { PropertyViewSidebarComponent } from './sidebar/property-view-sidebar.component';
import { PropertySpecsComponent } from './specs/property-specs.component';
import { PropertyUtilitiesComponent } from './utilities/property-utilities.component';

@Component({
  selector: 'property-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PropertyFinancialsComponent,
    PropertyOwnersComponent,
    PropertyProfileComponent,
    PropertySpecsComponent,
    PropertyUtilitiesComponent,
    PropertyViewSidebarComponent,
    TabDirective,
    ViewPageComponent,
    ViewSideDirective,
  ],
  template: `
    <view-page
      i18n-kind
      i18n-listName
      kind="Property"
      listName="Properties"
      [actions]="actions()"
      [heading]="page.record()?.name"
      [listLink]="listLink"
    >
      <ng-template let-property [viewSide]="page"><property-view-sidebar [property]="property" /></ng-template>
      <ng-template i18n-tab tab="Profile" [tabKey]="Tab.Profile"><property-profile [property]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Specifications" [tabKey]="Tab.Specs"><property-specs [property]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Owners" [tabIsShow]="isPM()" [tabKey]="Tab.Owners"
        ><property-owners [property]="page.record()!"
      /></ng-template>
      <ng-template i18n-tab tab="Financials" [tabKey]="Tab.Financials"><property-financials [property]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Utilities" [tabKey]="Tab.Utilities"><property-utilities [property]="page.record()!" /></ng-template>
    </view-page>
  `,
})
export class PropertyViewComponent {
  private readonly propertyActionService = inject(PropertyActionService);
  private readonly userService = inject(UserService);
  private readonly store = storeWith(PropertyState);

  protected readonly isPM = computed(() => this.userService.isPM());
  protected readonly Tab = PropertyViewTab;
  protected readonly listLink = PropertyRoute.List;
  protected readonly page = new RecordPage(
    (id) => this.store.dispatch(new FetchProperty(id)),
    this.store.selectSignal(PropertyState.property),
  );
  protected readonly actions = computed(() => {
    const property = this.page.record();
    return property ? this.propertyActionService.actionsFor(property) : [];
  });

  constructor() {
    inject(DestroyRef).onDestroy(() => this.store.dispatch(new ClearProperty()));
  }
}
