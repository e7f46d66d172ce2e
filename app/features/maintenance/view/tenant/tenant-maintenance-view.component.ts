/*
 * Puts together the page on which a tenant reads one request, with a main part, a side part and a
 * tab. A single RequestPage made here feeds them: the main part and the tools get the page itself,
 * the other sections get the record it has loaded. The template of the tools is also handed to the
 * main part, so both places draw from one definition. In the tab an inspection appears only if the
 * request has one, while transactions, attachments and author stand there for any loaded record.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MaintenanceViewInspectionComponent } from '@app/features/inspections/pickers/maintenance-view-inspection.component';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { TenantMaintenanceActionService } from '../../actions/tenant-maintenance-action.service';
import { MaintenanceTenantViewQuery } from '../../api/maintenance-query';
import { MaintenanceAssigneeCardComponent } from '../shared/maintenance-assignee-card.component';
import { MaintenanceTenantInfoListComponent } from '../shared/maintenance-tenant-info-list.component';
import { MaintenanceViewAttachmentsComponent } from '../shared/maintenance-view-attachments.component';
import { MaintenanceViewAuthorComponent } from '../shared/maintenance-view-author.component';
import { MaintenanceViewGeneralInfoComponent } from '../shared/maintenance-view-general-info.component';
import { MaintenanceViewMainComponent } from '../shared/maintenance-view-main.component';
import { MaintenanceViewTenantInfoComponent } from '../shared/maintenance-view-tenant-info.component';
import { MaintenanceViewTransactionComponent } from '../shared/maintenance-view-transaction.component';
import { MaintenanceViewUnassignedCardComponent } from '../shared/maintenance-view-unassigned-card.component';
import { RequestPage } from '../shared/request-page';
import { RequestToolsComponent } from '../shared/request-tools.component';

/** Tenants follow what becomes of a request. */
@Component({
  selector: 'tenant-maintenance-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MaintenanceAssigneeCardComponent,
    MaintenanceTenantInfoListComponent,
    MaintenanceViewAttachmentsComponent,
    MaintenanceViewAuthorComponent,
    MaintenanceViewGeneralInfoComponent,
    MaintenanceViewInspectionComponent,
    MaintenanceViewMainComponent,
    MaintenanceViewTenantInfoComponent,
    MaintenanceViewTransactionComponent,
    MaintenanceViewUnassignedCardComponent,
    RequestToolsComponent,
    ShortInfoAvatarComponent,
    ViewPageModule,
  ],
  template: `
    <view-page>
      <ng-template #tools viewTools>
        <request-tools [page]="page" />
      </ng-template>
      <ng-template viewMain>
        <maintenance-view-main [page]="page" [tools]="tools"></maintenance-view-main>
      </ng-template>

      <ng-template let-request [viewSide]="page">
        <div class="view-sheets">
          <maintenance-view-general-info [item]="request">
            <short-info-avatar size="sm" summary [item]="request.assignee?.item" />
            @if (request.assignee?.item) {
              <maintenance-assignee-card before [assignee]="request.assignee!" />
            } @else {
              <maintenance-view-unassigned-card before [assignee]="request.assignee" />
            }
          </maintenance-view-general-info>
          <maintenance-view-tenant-info [item]="request">
            <maintenance-tenant-info-list [tenants]="request.tenants" />
          </maintenance-view-tenant-info>
        </div>
      </ng-template>

      <ng-template tab="" tabKey="request">
        @if (page.record(); as request) {
          <div class="view-sheets">
            @if (request.inspection_record; as inspection) {
              <maintenance-view-inspection [item]="inspection" />
            }
            <maintenance-view-transaction [item]="request" />
            <maintenance-view-attachments [item]="request" />
            <maintenance-view-author [authorName]="request.author?.name" [item]="request" />
          </div>
        }
      </ng-template>
    </view-page>
  `,
})
export class TenantMaintenanceViewComponent {
  /**
   * Gives the actions that a tenant has for a request; the page below calls on it through a
   * callback.
   */
  private readonly maintenanceActionService = inject(TenantMaintenanceActionService);

  /**
   * Has to be created in a field, since RequestPage injects what it needs and ties its clean-up to
   * this component: when the component goes, the held request is cleared. The tools in the
   * template are used without hasTimeline, so the timeline button stays away and this component
   * need not provide anything for it.
   */
  protected readonly page = new RequestPage({
    query: new MaintenanceTenantViewQuery(),
    // Works on the request it is given and does not read this.page, which is not assigned until
    // the constructor of RequestPage has returned. The arrow function keeps "this" pointing at the
    // component when the page calls it later.
    actions: (request) => this.maintenanceActionService.actionsFor(request),
  });
}
