/*
 * Shows one tenant as a page of tabs with a sidebar beside them. `page` loads the record through
 * the tenant's action service, and both the sidebar and the tabs read from it: some parts take the
 * whole record, others just its id. When the payment widget or the transactions section emits
 * `changed`, the page reloads, so that the new record flows down to all of them again. The move-in
 * action is picked out of the page's own actions and handed to the leases tab.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { InvoiceRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { ContactTransactionsSectionComponent } from '@app/features/accounting/transaction/shared/contact-transactions-section.component';
import { ApplicationRelatedTableComponent } from '@app/features/applications/shared/application-related-table.component';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { MaintenanceRelatedRequestTableComponent } from '@app/features/maintenance/pickers/maintenance-related-request-table.component';
import { PaymentSettingsWidgetComponent } from '@app/features/payments/shared/payment-settings-widget.component';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { contactPage } from '../../contact/shared/view/contact-page';
import { ContactViewSidebarComponent } from '../../contact/shared/view/contact-view-sidebar.component';
import type { Tenant } from '../api/tenant';
import { TenantTab } from '../api/tenant-type';
import { TenantActionService } from '../shared/tenant-action.service';
import { TenantViewInsuranceComponent } from './tenant-view-insurance.component';
import { TenantViewLeaseComponent } from './tenant-view-lease.component';
import { TenantViewMoneyComponent } from './tenant-view-money.component';
import { TenantViewProfileComponent } from './tenant-view-profile.component';
import { TenantViewRoommatesComponent } from './tenant-view-roommates.component';

/**
 * The tabs read `page.record()!`, so their templates must not be rendered before the record is
 * there. In the sidebar, missing statistics or an empty list of roommates leave their section out;
 * `roommates` itself has to be an array. The link for a new invoice depends on a lease that is
 * past its draft: without one, `&&` passes the falsy flag on instead of the route. The timeline
 * providers are declared on the component, so they are resolved for this page and not shared
 * through the root injector.
 */
@Component({
  selector: 'tenant-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationRelatedTableComponent,
    ContactTransactionsSectionComponent,
    ContactViewSidebarComponent,
    MaintenanceRelatedRequestTableComponent,
    PaymentSettingsWidgetComponent,
    TenantViewInsuranceComponent,
    TenantViewLeaseComponent,
    TenantViewMoneyComponent,
    TenantViewProfileComponent,
    TenantViewRoommatesComponent,
    ViewPageModule,
  ],
  template: `
    <view-page isStacked>
      <ng-template let-tenant [viewSide]="page">
        <contact-view-sidebar channel="tenant" [contact]="tenant">
          @if (tenant.statistics; as statistics) {
            <tenant-view-money [statistics]="statistics" [tenantId]="tenant.id" />
          }
          @if (tenant.roommates.length) {
            <tenant-view-roommates [roommates]="tenant.roommates" />
          }
        </contact-view-sidebar>
      </ng-template>
      <ng-template i18n-tab tab="Profile" [tabKey]="Tab.Profile"
        ><tenant-view-profile [tenant]="page.record()!">
          <payment-settings-widget [contact]="page.record()!" (changed)="page.reload()" /> </tenant-view-profile
      ></ng-template>
      <ng-template i18n-tab tab="Leases" [tabKey]="Tab.Leases"
        ><tenant-view-lease [id]="page.record()!.id" [moveIn]="moveIn()"
      /></ng-template>
      <ng-template i18n-tab tab="Transactions" [tabKey]="Tab.Transactions">
        <contact-transactions-section
          [addLink]="page.record()!.meta.has_not_draft_lease && addInvoiceLink"
          [id]="page.record()!.id"
          (changed)="page.reload()"
        />
      </ng-template>
      <ng-template i18n-tab tab="Insurance" [tabKey]="Tab.Insurance"><tenant-view-insurance [id]="page.record()!.id" /></ng-template>
      <ng-template i18n-tab tab="Applications" [tabKey]="Tab.Applications">
        <div class="view-sections"><application-related-table [contactId]="page.record()!.id" /></div>
      </ng-template>
      <ng-template i18n-tab tab="Requests" [tabKey]="Tab.Requests">
        <div class="view-sections"><maintenance-related-request-table [filter]="{ client_id: [page.record()!.id] }" /></div>
      </ng-template>
    </view-page>
  `,
  providers: [timelineProviders(TimelineAssigneeConfig)],
})
export class TenantViewComponent {
  /**
   * Templates reach only members of the class, so the enum has to be exposed as one.
   */
  protected readonly Tab = TenantTab;
  protected readonly addInvoiceLink = InvoiceRoute.Income;
  /**
   * `inject` needs an injection context, which field initialisers have; the same call in a later
   * method would throw.
   */
  protected readonly page = contactPage<Tenant>(inject(TenantActionService));
  /**
   * Gives the whole action, or `undefined` when none of that type is shown. A hidden one doesn't
   * end the search.
   */
  protected readonly moveIn = computed(() => this.page.actions().find(({ type, isShown }) => type === 'move_in' && isShown));
}
