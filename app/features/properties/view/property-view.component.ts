/*
 * Shows one property as a page of tabs beside a sidebar, with the record kept in the PropertyState
 * store and handed to the page as a signal. Loading an id starts two requests: the finances, asked
 * for ahead of the chart that needs them, and the store action that fetches the base record. What
 * a section later merges into the store arrives through the same signal. Destroying the component
 * dispatches ClearProperty, which empties the store and ends fetches that are still under way.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { IGNORE_ERROR_NOTIFY, IGNORE_LOADING_BAR } from '@app/core/http/request-context';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { UIRouter } from '@uirouter/core';
import { PropertyActionService } from '../actions/property-action.service';
import { PropertyEndpoints } from '../api/property-endpoints';
import { PropertyViewTab, propertyList } from '../api/property-route';
import { PropertyFinancialsComponent } from './financials/property-financials.component';
import { PropertyOwnersComponent } from './owners/property-owners.component';
import { financesContext } from './profile/property-chart-financial.component';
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
  private readonly apiService = inject(ApiService);
  private readonly permissionService = inject(PermissionService);
  private readonly propertyActionService = inject(PropertyActionService);
  private readonly router = inject(UIRouter);
  private readonly userService = inject(UserService);
  private readonly store = storeWith(PropertyState);

  protected readonly isPM = computed(() => this.userService.isPM());
  protected readonly Tab = PropertyViewTab;
  protected readonly page = new ViewPage({
    // The dispatch alone is returned, so neither a slow nor a failed finances request has a say in
    // how the page loads.
    load: (id) => {
      this.askFinances(id);
      return this.store.dispatch(new FetchProperty(id));
    },
    held: this.store.selectSignal(PropertyState.property),
    kind: $localize`Property`,
    list: propertyList,
    name: ({ name }) => name,
    actions: (property) => this.propertyActionService.actionsFor(property),
  });

  constructor() {
    // The record lives in the store and not in the component, so without this it would still be
    // there when the next property opens.
    inject(DestroyRef).onDestroy(() => this.store.dispatch(new ClearProperty()));
  }

  /** Their chart, which shows them and says when they can't be had, would only do so once the property is there. */
  private askFinances(id: string): void {
    // Both conditions must hold: the right to view accounting, and the profile as the tab in the
    // address. Opening /property/102/view/specs therefore asks for no finances here.
    const isSeen = this.permissionService.hasPermission(PermissionSection.Accounting, PermissionAction.View);
    if (!isSeen || this.router.globals.params['tab'] !== PropertyViewTab.Profile) return;
    // It builds on the context that the chart's own module supplies, and the two flags mark this
    // early request as one that stays out of error notices and the loading bar.
    const context = financesContext().set(IGNORE_ERROR_NOTIFY, true).set(IGNORE_LOADING_BAR, true);
    // The answer isn't used here. The empty error handler is needed because RxJS reports an error
    // that no handler takes as an unhandled one.
    this.apiService.get(PropertyEndpoints.FINANCES(id), { context }).subscribe({ error: () => undefined });
  }
}
