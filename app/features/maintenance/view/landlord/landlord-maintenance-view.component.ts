import { ChangeDetectionStrategy, Component, computed, inject, input, resource, viewChild } from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { withoutNotice } from '@app/core/http/request-context';
import { CountryHelper } from '@app/core/model/country.helper';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { UserService } from '@app/core/user/user.service';
import { OwnerRoute, TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { UserClientApi } from '@app/features/contacts/contact/api/user-client.api';
import { MaintenanceViewInspectionComponent } from '@app/features/inspections/pickers/maintenance-view-inspection.component';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarListDirective } from '@app/ui/display/avatar/avatar-parts';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuTriggerDirective } from '@app/ui/display/menu/menu-trigger.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { pluralForm } from '@app/ui/services/text/plural-form';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { firstValueFrom } from 'rxjs';
import { LandlordMaintenanceActionService } from '../../actions/landlord-maintenance-action.service';
import { MaintenanceViewQuery } from '../../api/maintenance-query';
import { isRecurring } from '../../api/maintenance-recurring';
import { MaintenanceStatusPermissionService } from '../../api/maintenance-status-permission.service';
import { MaintenanceApprovalStatus, MaintenanceStatus } from '../../api/maintenance-terms';
import { MaintenanceViewApprovalComponent } from '../../approval/maintenance-view-approval.component';
import { MaintenanceViewEquipmentComponent } from '../../equipment/maintenance-view-equipment.component';
import { MaintenanceServiceFeeHelper } from '../../invoice/api/maintenance-service-fee.helper';
import { MaintenanceInvoiceActionService } from '../../invoice/maintenance-invoice-action.service';
import { MaintenanceViewServiceFeeComponent } from '../../invoice/maintenance-view-service-fee.component';
import { MaintenanceBidActionService } from '../../jobs/landlord/maintenance-bid-action.service';
import { MaintenanceViewBiddingComponent } from '../../jobs/landlord/maintenance-view-bidding.component';
import { MaintenanceViewMaterialsComponent } from '../../materials/maintenance-view-materials.component';
import { tenantsAt } from '../../shared/tenants-at';
import { MaintenanceAssigneeCardComponent } from '../shared/maintenance-assignee-card.component';
import { MaintenanceTenantInfoListComponent } from '../shared/maintenance-tenant-info-list.component';
import { MaintenanceUserDetailsInfoComponent } from '../shared/maintenance-user-details-info.component';
import { MaintenanceViewAttachmentsComponent } from '../shared/maintenance-view-attachments.component';
import { MaintenanceViewAuthorComponent } from '../shared/maintenance-view-author.component';
import { MaintenanceViewGeneralInfoComponent } from '../shared/maintenance-view-general-info.component';
import { MaintenanceViewMainComponent } from '../shared/maintenance-view-main.component';
import { MaintenanceViewTenantInfoComponent } from '../shared/maintenance-view-tenant-info.component';
import { MaintenanceViewTransactionComponent } from '../shared/maintenance-view-transaction.component';
import { MaintenanceViewUnassignedCardComponent } from '../shared/maintenance-view-unassigned-card.component';
import { RequestPage } from '../shared/request-page';
import { RequestPanelComponent } from '../shared/request-panel.component';
import { RequestToolsComponent } from '../shared/request-tools.component';
import { addableTenants } from './addable-tenants';

/** A request as landlords work with it, also beside their list. */
@Component({
  selector: 'landlord-maintenance-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AvatarComponent,
    AvatarListDirective,
    LinkAddDirective,
    LinkDirective,
    MaintenanceAssigneeCardComponent,
    MaintenanceTenantInfoListComponent,
    MaintenanceUserDetailsInfoComponent,
    MaintenanceViewApprovalComponent,
    MaintenanceViewAttachmentsComponent,
    MaintenanceViewAuthorComponent,
    MaintenanceViewBiddingComponent,
    MaintenanceViewEquipmentComponent,
    MaintenanceViewGeneralInfoComponent,
    MaintenanceViewInspectionComponent,
    MaintenanceViewMainComponent,
    MaintenanceViewMaterialsComponent,
    MaintenanceViewServiceFeeComponent,
    MaintenanceViewTenantInfoComponent,
    MaintenanceViewTransactionComponent,
    MaintenanceViewUnassignedCardComponent,
    MenuTriggerDirective,
    PermissionTooltipDirective,
    RequestPanelComponent,
    RequestToolsComponent,
    ShortInfoAvatarComponent,
    TooltipDirective,
    ViewPageModule,
  ],
  templateUrl: './landlord-maintenance-view.component.html',
  styles: `
    .nobody {
      margin: 0;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
  providers: [timelineProviders(TimelineAssigneeConfig)],
})
export class LandlordMaintenanceViewComponent {
  /** Beside the list. */
  readonly maintenanceId = input<number | string | null>(null);

  private readonly dialogAction = inject(DialogActionService);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly bidActionService = inject(MaintenanceBidActionService);
  private readonly maintenanceActionService = inject(LandlordMaintenanceActionService);
  private readonly maintenanceStatusPermissionService = inject(MaintenanceStatusPermissionService);
  private readonly maySeeContacts = permissionSignal({ section: PermissionSection.Contacts, action: PermissionAction.View });
  private readonly maintenanceInvoiceActionService = inject(MaintenanceInvoiceActionService);
  private readonly userClientApi = inject(UserClientApi);
  private readonly userService = inject(UserService);
  protected readonly editRight = { section: PermissionSection.Workorders, action: PermissionAction.Edit };
  private readonly mayEdit = permissionSignal(this.editRight);

  protected readonly page = new RequestPage({
    id: this.maintenanceId,
    query: new MaintenanceViewQuery(),
    // On phones, the section about the approval has it alone.
    actions: (request) =>
      this.maintenanceActionService.actionsFor(request).filter(({ type }) => !this.isMobile() || !type?.endsWith('_approval')),
    dialogs: {
      after_add: (request) => this.maintenanceActionService.openWellDone(request),
      assign_modal: (request) => this.maintenanceActionService.assign(request),
      job_request_modal: (request) => this.bidActionService.add(request),
    },
  });

  /** For the list beside it. */
  readonly itemChange = outputFromObservable(toObservable(this.page.record));

  /** Service pros are found in the USA alone, for what nobody has begun. */
  protected readonly isShowBidding = computed(() => {
    const { property, status } = this.page.record()!;
    return this.mayEdit() && status === MaintenanceStatus.New && CountryHelper.isUSA(property?.country);
  });
  protected readonly assign = computed(() => this.page.actions().find(({ type, isShown }) => type === 'assign' && isShown));
  protected readonly approve = computed(() =>
    [this.maintenanceActionService.approval(this.page.record()!)].find(({ isShown = true }) => isShown),
  );
  protected readonly hasApproval = computed(() => {
    const { approval } = this.page.record()!;
    return !!this.approve() || (!!approval && approval.status !== MaintenanceApprovalStatus.Canceled);
  });
  protected readonly ownerLink = computed(() => {
    const owner = this.page.record()?.approval?.owner;
    return owner && this.maySeeContacts() ? OwnerRoute.View(owner.id) : undefined;
  });
  protected readonly ownerViewUrl = computed(() => (this.maySeeContacts() ? OwnerRoute.View : undefined));
  protected readonly canAddServiceFee = computed(() => {
    const request = this.page.record()!;
    return this.userService.isPM(this.userService.master()) && request.owners.length > 0 && MaintenanceServiceFeeHelper.canAdd(request);
  });
  protected readonly transactionActions = computed(() =>
    this.maintenanceInvoiceActionService.actionsFor(this.page.record()!, {
      isShown: this.canAddServiceFee(),
      run: () => this.addServiceFee(),
    }),
  );
  private readonly transactions = viewChild(MaintenanceViewTransactionComponent);
  protected readonly isRecurring = computed(() => isRecurring(this.page.record()!));
  /** A tenant is known by the name that the landlord has given them. */
  protected readonly authorName = computed(() => {
    const { author, author_id, tenants } = this.page.record()!;
    return tenants.find(({ user_client }) => user_client?.relation_id === author_id)?.user_client?.name ?? author?.name;
  });
  protected readonly tenantLink = computed(() => (this.maySeeContacts() ? TenantRoute.View : undefined));

  /** Who lives there now. The page stands without them. */
  protected readonly candidates = resource({
    params: () => {
      const { property, unit } = this.page.record() ?? {};
      return property && this.maySeeContacts() ? { property_id: property.id, unit_id: unit?.id } : undefined;
    },
    loader: async ({ params }) => (await firstValueFrom(this.userClientApi.getList(tenantsAt(params), withoutNotice()))).list,
  });
  protected readonly isVacant = computed(() => this.candidates.hasValue() && !this.candidates.value().length);
  private readonly addable = computed(() => {
    const request = this.page.record();
    return request && this.candidates.hasValue() ? addableTenants(request, this.candidates.value()) : [];
  });
  protected readonly canEdit = computed(() => this.maintenanceStatusPermissionService.checkPermission('edit', this.page.record()!.status));
  protected readonly canAddTenants = computed(() => this.canEdit() && this.addable().length > 0);

  /** Whoever has billed it meanwhile in another window finds it here too. */
  protected async addServiceFee(): Promise<void> {
    await this.maintenanceInvoiceActionService.addServiceFee(this.page.record()!);
    this.transactions()?.list.reload();
    this.page.reload();
  }

  protected async addTenants(): Promise<void> {
    const dialog = import('./maintenance-add-tenant-modal.component').then((file) => file.MaintenanceAddTenantModalComponent);
    const data = { request: this.page.record()!, tenants: this.addable() };
    const isDone = await this.dialogAction.run(dialog, data, (count) =>
      pluralForm(count, { single: $localize`Tenant has been added successfully`, plural: $localize`Tenants have been added successfully` }),
    );
    if (isDone) this.page.reload();
  }
}
