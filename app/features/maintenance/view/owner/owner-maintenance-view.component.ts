/*
 * Read-mostly view of a maintenance request for property owners. A single `RequestPage` loads the
 * record with the owner's query and supplies the actions, and the toolbar, the main part and the
 * side sheets all work on that same object. The side shows an approval if there is one, then
 * either the card of the assignee or the one for an unassigned request, depending on whether the
 * assignee has an `item`. The tab with materials, attachments and author is drawn only once the
 * record is there. Timeline providers are registered on the component, so they belong to this view
 * and not to the whole app.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { OwnerMaintenanceActionService } from '../../actions/owner-maintenance-action.service';
import { MaintenanceOwnerViewQuery } from '../../api/maintenance-query';
import { MaintenanceViewApprovalComponent } from '../../approval/maintenance-view-approval.component';
import { MaintenanceViewMaterialsComponent } from '../../materials/maintenance-view-materials.component';
import { MaintenanceAssigneeCardComponent } from '../shared/maintenance-assignee-card.component';
import { MaintenanceTenantInfoListComponent } from '../shared/maintenance-tenant-info-list.component';
import { MaintenanceViewAttachmentsComponent } from '../shared/maintenance-view-attachments.component';
import { MaintenanceViewAuthorComponent } from '../shared/maintenance-view-author.component';
import { MaintenanceViewGeneralInfoComponent } from '../shared/maintenance-view-general-info.component';
import { MaintenanceViewMainComponent } from '../shared/maintenance-view-main.component';
import { MaintenanceViewUnassignedCardComponent } from '../shared/maintenance-view-unassigned-card.component';
import { RequestPage } from '../shared/request-page';
import { RequestToolsComponent } from '../shared/request-tools.component';

/** Owners follow what is done at their properties, and choose between quotes. */
@Component({
  selector: 'owner-maintenance-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MaintenanceAssigneeCardComponent,
    MaintenanceTenantInfoListComponent,
    MaintenanceViewApprovalComponent,
    MaintenanceViewAttachmentsComponent,
    MaintenanceViewAuthorComponent,
    MaintenanceViewGeneralInfoComponent,
    MaintenanceViewMainComponent,
    MaintenanceViewMaterialsComponent,
    MaintenanceViewUnassignedCardComponent,
    RequestToolsComponent,
    ShortInfoAvatarComponent,
    ViewPageModule,
  ],
  template: `
    <view-page>
      <ng-template #tools viewTools>
        <request-tools hasTimeline [page]="page" />
      </ng-template>
      <ng-template viewMain>
        <maintenance-view-main [page]="page" [tools]="tools"></maintenance-view-main>
      </ng-template>

      <ng-template let-request [viewSide]="page">
        <div class="view-sheets">
          @if (request.approval; as approval) {
            <maintenance-view-approval [approval]="approval" [user]="approval.author" />
          }
          <maintenance-view-general-info [item]="request">
            <short-info-avatar size="sm" summary [item]="request.assignee?.item" />
            @if (request.assignee?.item) {
              <maintenance-assignee-card before [assignee]="request.assignee!" />
            } @else {
              <maintenance-view-unassigned-card before [assignee]="request.assignee" />
            }
            <maintenance-tenant-info-list [tenants]="request.tenants" />
          </maintenance-view-general-info>
        </div>
      </ng-template>

      <ng-template tab="" tabKey="request">
        @if (page.record(); as request) {
          <div class="view-sheets">
            <maintenance-view-materials [item]="request" />
            <maintenance-view-attachments [item]="request" />
            <maintenance-view-author [authorName]="request.author?.name" [item]="request" />
          </div>
        }
      </ng-template>
    </view-page>
  `,
  providers: [timelineProviders()],
})
export class OwnerMaintenanceViewComponent {
  /**
   * Set before `page` below, as class fields are initialised from top to bottom.
   */
  private readonly maintenanceActionService = inject(OwnerMaintenanceActionService);

  protected readonly page = new RequestPage({
    query: new MaintenanceOwnerViewQuery(),
    // The arrow function keeps `this` and asks the service anew for the request it is given, so
    // the actions fit that record and not the one first loaded. Owners get just what the service
    // returns; the view for service pros puts a status action in front.
    actions: (request) => this.maintenanceActionService.actionsFor(request),
  });
}
