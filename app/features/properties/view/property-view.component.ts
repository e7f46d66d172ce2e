import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { PropertyActionService } from '../actions/property-action.service';
import { PropertyViewTab, propertyList } from '../api/property-route';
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
    ViewPageModule,
  ],
  template: `
    <view-page>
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
  protected readonly page = new ViewPage({
    load: (id) => this.store.dispatch(new FetchProperty(id)),
    held: this.store.selectSignal(PropertyState.property),
    kind: $localize`Property`,
    list: propertyList,
    name: ({ name }) => name,
    actions: (property) => this.propertyActionService.actionsFor(property),
  });

  constructor() {
    inject(DestroyRef).onDestroy(() => this.store.dispatch(new ClearProperty()));
  }
}
