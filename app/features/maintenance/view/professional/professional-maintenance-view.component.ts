/*
 * View of a maintenance request for service pros, with the client, the tenants, materials,
 * transactions and attachments. One `RequestPage` loads the record with the pro's query and feeds
 * all parts of the template, and two computed rights derived from that record decide what can be
 * changed. The client can be set only on a request without a landlord, and after a change the page
 * is loaded again. Tenants are listed only if the request's `conf.show_tenant` allows it, and the
 * link to invoice a client appears only when there is one.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { ProfessionalMaintenanceActionService } from '../../actions/professional-maintenance-action.service';
import { MaintenanceProViewQuery } from '../../api/maintenance-query';
import { MaintenanceInvoiceRoute } from '../../api/maintenance-route';
import { MaintenanceStatusPermissionService } from '../../api/maintenance-status-permission.service';
import { MaintenanceViewMaterialsComponent } from '../../materials/maintenance-view-materials.component';
import { MaintenanceTenantInfoListComponent } from '../shared/maintenance-tenant-info-list.component';
import { MaintenanceViewAttachmentsComponent } from '../shared/maintenance-view-attachments.component';
import { MaintenanceViewAuthorComponent } from '../shared/maintenance-view-author.component';
import { MaintenanceViewClientCardComponent } from '../shared/maintenance-view-client-card.component';
import { MaintenanceViewGeneralInfoComponent } from '../shared/maintenance-view-general-info.component';
import { MaintenanceViewMainComponent } from '../shared/maintenance-view-main.component';
import { MaintenanceViewTenantInfoComponent } from '../shared/maintenance-view-tenant-info.component';
import { MaintenanceViewTransactionComponent } from '../shared/maintenance-view-transaction.component';
import { RequestPage } from '../shared/request-page';
import { RequestToolsComponent } from '../shared/request-tools.component';

/** What a service pro needs for the job. */
@Component({
  selector: 'professional-maintenance-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkAddDirective,
    LinkDirective,
    MaintenanceTenantInfoListComponent,
    MaintenanceViewAttachmentsComponent,
    MaintenanceViewAuthorComponent,
    MaintenanceViewClientCardComponent,
    MaintenanceViewGeneralInfoComponent,
    MaintenanceViewMainComponent,
    MaintenanceViewMaterialsComponent,
    MaintenanceViewTenantInfoComponent,
    MaintenanceViewTransactionComponent,
    RequestToolsComponent,
    RouterLinkDirective,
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
          <maintenance-view-general-info [item]="request">
            <short-info-avatar size="sm" summary [item]="request.client" />
            @if (canAddClient()) {
              <button data-test="add-client" headerAction link size="sm" type="button" (click)="addClient()">
                {{ request.client ? texts.change : texts.add }}
              </button>
            }
            @if (request.client; as client) {
              <maintenance-view-client-card before [item]="client" />
            }
          </maintenance-view-general-info>
          <maintenance-view-tenant-info [item]="request">
            @if (request.conf.show_tenant) {
              <maintenance-tenant-info-list [tenants]="request.tenants" />
            }
          </maintenance-view-tenant-info>
        </div>
      </ng-template>

      <ng-template tab="" tabKey="request">
        @if (page.record(); as request) {
          <div class="view-sheets">
            <maintenance-view-materials [canManage]="canEdit()" [item]="request" />
            <maintenance-view-transaction [item]="request">
              @if (request.client) {
                <a data-test="invoice-client" headerAction i18n link-add [routerLink]="invoiceLink(request.id)">Invoice a client</a>
              }
            </maintenance-view-transaction>
            <maintenance-view-attachments [item]="request" />
            <maintenance-view-author [authorName]="request.author?.name" [item]="request" />
          </div>
        }
      </ng-template>
    </view-page>
  `,
  providers: [timelineProviders()],
})
export class ProfessionalMaintenanceViewComponent {
  private readonly maintenanceActionService = inject(ProfessionalMaintenanceActionService);
  private readonly maintenanceStatusPermissionService = inject(MaintenanceStatusPermissionService);
  /**
   * A function, not a finished link: the template calls it with the id of the request at hand.
   */
  protected readonly invoiceLink = MaintenanceInvoiceRoute.Add;
  /**
   * The same button serves both cases: it reads Change once the request has a client and Add
   * client before that.
   */
  protected readonly texts = { add: $localize`Add client`, change: $localize`Change` };

  /**
   * Each part of the template shares this object, so a single `reload` brings the side, the main
   * part and the tab up to date together.
   */
  protected readonly page = new RequestPage({
    query: new MaintenanceProViewQuery(),
    // The status action comes first and the others follow in the order in which the service
    // returns them. Both are worked out for the request passed in, so they follow its current
    // state.
    actions: (request) => [this.maintenanceActionService.status(request), ...this.maintenanceActionService.actionsFor(request)],
  });

  protected readonly canEdit = computed(() => this.maintenanceStatusPermissionService.checkPermission('edit', this.page.record()!.status));
  /** A landlord's request is done for the landlord. */
  protected readonly canAddClient = computed(() => {
    // A request with a `landlord_id` is refused at once, whatever its status. Without one, the
    // right to edit decides, so a status that forbids editing hides the button too.
    return !this.page.record()!.landlord_id && this.canEdit();
  });

  /**
   * Started by the button that `canAddClient` shows, so a record is loaded by then. The page is
   * read again only if the action gives a truthy result; otherwise it stays as it is and nothing
   * is requested. The reload is needed because the card, the button text and the invoice link all
   * depend on `client` in the record.
   */
  protected async addClient(): Promise<void> {
    if (await this.maintenanceActionService.addClient(this.page.record()!)) this.page.reload();
  }
}
