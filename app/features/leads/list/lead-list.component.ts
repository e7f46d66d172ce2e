import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { ExportCsvType } from '@app/features/exports/api/export.api';
import { ExportCsvDirective } from '@app/features/exports/shared/export-csv.directive';
import { LeasingHeaderPageNavComponent } from '@app/features/listings/pickers/leasing-header-page-nav.component';
import { ListingSelectComponent } from '@app/features/listings/pickers/listing-select.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { AlignService } from '@app/ui/lists/header/align.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { LeadEvent } from '../api/lead-event';
import { LeadFaqUrlConfig } from '../api/lead-faq-url-config';
import { LeadRoute } from '../api/lead-route';
import { LeadApi, leadSort } from '../api/lead.api';
import { LeadListItemComponent } from './lead-list-item.component';
import { LeadListTableComponent } from './lead-list-table.component';
import { leadListFilter, managerLeadListFilter } from './lead-list.filter';

@Component({
  selector: 'lead-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ExportCsvDirective,
    FilterLimitDirective,
    LeadListItemComponent,
    LeadListTableComponent,
    LeasingHeaderPageNavComponent,
    ListPageModule,
    ListingSelectComponent,
    ReactiveFormsModule,
    SupportSiteUrlDirective,
  ],
  templateUrl: './lead-list.component.html',
})
export class LeadListComponent {
  private readonly alignService = inject(AlignService);
  private readonly leadApi = inject(LeadApi);
  private readonly userService = inject(UserService);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly heading = $localize`Leads`;
  protected readonly exportType = ExportCsvType.Leads;
  protected readonly helpLink = LeadFaqUrlConfig.HOW_CRM_WORK;
  protected readonly addLink = LeadRoute.Add;
  protected readonly addRight = { section: PermissionSection.Leads, action: PermissionAction.Create };
  /** People have asked about homes that are let by now. */
  protected readonly listings = { with_unlisted: true };
  protected readonly alignId = 'leads';
  protected readonly align = signal(this.alignService.get(this.alignId, { default: AlignType.Column }));
  protected readonly isTable = computed(() => !this.isMobile() && this.align() === AlignType.Column);
  protected readonly cardAlign = computed(() => (this.isMobile() ? AlignType.Horizontal : AlignType.Column));
  protected readonly texts = {
    icon: 'ri-user-star-line',
    empty: $localize`No leads`,
    description: $localize`There are no leads on this page.`,
    next: $localize`Whoever asks about your homes stands here. Add those who call you.`,
    failed: $localize`The leads could not be loaded`,
  };

  protected readonly list = new ListPage({
    filter: this.userService.isPM() ? managerLeadListFilter : leadListFilter,
    take: 12,
    follows: LeadEvent.Changed,
    load: (query) => this.leadApi.getList(query),
  });
  protected readonly exported = computed(() => ({ ...this.list.value(), sort: leadSort }));
}
