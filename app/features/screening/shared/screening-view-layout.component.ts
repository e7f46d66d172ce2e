/*
 * Loads one screening request by the id in the address and works out what the page may show and
 * offer. RecordPage holds the record, and the computed values below all derive from it, so a
 * reload brings them up to date together. Landlords get a way to a new request, tenants the next
 * step of theirs. Ending a request reloads the page and the tabs of the frame around it.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { ApplicationEvent } from '@app/features/applications/api/application-event';
import { ApplicationFrame, ApplicationToolsDirective } from '@app/features/applications/shared/application-frame';
import { BtnPrintDirective } from '@app/shell/waiting/btn-print.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { firstValueFrom } from 'rxjs';
import { ApplicationScreeningHelper } from '../api/application-screening.helper';
import { ScreeningActionService } from '../api/screening-action.service';
import { ScreeningRequestQuery } from '../api/screening-request-query';
import { LandlordScreeningRoute } from '../api/screening-route';
import { ScreeningStatusHelper } from '../api/screening-status.helper';
import { ScreeningStorageService } from '../api/screening-storage.service';
import { ScreeningApi, ScreeningApiConfig } from '../api/screening.api';
import { TenantScreeningRoute } from '../api/tenant-screening-route';
import { ScreeningViewPendingBannerComponent } from '../report/screening-view-pending-banner.component';
import { ScreeningViewComponent } from '../report/screening-view.component';

/** One request: its report, or how far it is. Landlords cancel it, renters decline it or go through with it. */
@Component({
  selector: 'screening-view-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationToolsDirective,
    BtnDefaultDirective,
    BtnDirective,
    BtnIconDirective,
    BtnPrintDirective,
    PermissionTooltipDirective,
    RecordFailureComponent,
    RouterLinkDirective,
    ScreeningViewComponent,
    ScreeningViewPendingBannerComponent,
  ],
  templateUrl: './screening-view-layout.component.html',
  styles: `
    .skeleton-animation {
      min-height: 320px;
    }
  `,
})
export class ScreeningViewLayoutComponent {
  private readonly frame = inject(ApplicationFrame);
  private readonly screeningActionService = inject(ScreeningActionService);
  private readonly screeningApi = inject(ScreeningApi);
  private readonly screeningStorageService = inject(ScreeningStorageService);
  private readonly userService = inject(UserService);

  protected readonly right = { section: PermissionSection.Applications, action: PermissionAction.Create };
  /**
   * Read once when the component is made, and not followed later. It needs userService to be
   * declared above it, as fields are set from top to bottom.
   */
  protected readonly isLandlord = this.userService.isLandlordStack();
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly print = ScreeningApiConfig.PRINT;
  protected readonly printOptions = { file_url: true };

  protected readonly page = new RecordPage({
    param: 'screening_id',
    follows: ApplicationEvent.Changed,
    // The storage has to be set up for this user before the record arrives: the income view asks
    // it straight after rendering, without waiting, whether a confirmation is still required.
    load: async (id) => {
      await this.screeningStorageService.init(this.userService.user().id);
      return firstValueFrom(this.screeningApi.getItem(id, ScreeningRequestQuery.view));
    },
  });

  /**
   * A finished report is not enough, the rules of the record must allow reading it too. While no
   * record is loaded, the missing rule makes this false.
   */
  protected readonly isReady = computed(
    () => ScreeningStatusHelper.isReady(this.page.record()?.status) && !!this.page.record()?.rules.viewReport.allowed,
  );
  /**
   * Undefined for tenants, before the record is there, and for applications that can't be screened
   * now, so the template can use it both as a condition and as the link.
   */
  protected readonly wizard = computed(() => {
    const application = this.page.record()?.application;
    const canBeScreened = this.isLandlord && application && ApplicationScreeningHelper.canBeScreened(application);
    return canBeScreened ? LandlordScreeningRoute.Wizard(application.id) : undefined;
  });
  /**
   * Runs when it is first read, not when the component is made. The template may read it only once
   * a record is loaded, as nothing here catches a missing one.
   */
  protected readonly next = computed(() => TenantScreeningRoute.Next(this.page.record()!));
  protected readonly isRequested = computed(() => ScreeningStatusHelper.isRequestedTenant(this.page.record()?.status));
  /**
   * Wider than isRequested: a request that waits to be submitted counts here as well, so whatever
   * is requested is also waiting, but not the other way round.
   */
  protected readonly isWaiting = computed(() => this.isRequested() || ScreeningStatusHelper.isWaitingSubmit(this.page.record()?.status));

  /**
   * The action's name doubles as the name of the service method, so the two words have to match
   * methods there. Call it with a loaded record, whose id it takes.
   */
  protected async end(action: 'cancel' | 'decline'): Promise<void> {
    // A falsy answer means that nothing was ended, so page and tabs stay as they are.
    if (!(await this.screeningActionService[action](this.page.record()!.id))) return;
    this.page.reload();
    // The tabs belong to the frame and are not part of the record, so they need a reload of their
    // own.
    this.frame.reloadTabs();
  }
}
