/*
 * Gathers what the frame around a report shows: its name, its description, whether it can be
 * shared, and its crumbs. Name and description hang on `reportType` alone and so are there before
 * any data; only the sharing waits for the answer. As they are computed, a change of type renews
 * the texts and the last crumb without building the page again.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserPmPipe } from '@app/core/user/user-pm.pipe';
import { UserService } from '@app/core/user/user.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { LoadingBarComponent } from '@app/ui/services/progress/loading-bar.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { ReportInfo } from '../api/report-info';
import { reportTypeI18n } from '../api/report-labels';
import { ReportRoute } from '../api/report-route';
import type { ReportType } from '../api/report-type';
import { reportDescriptions } from './report-descriptions';

/** The frame of each report's page: `<report-container [data]="data()" [reportType]="type"><div slot="body">…</div></report-container>`. */
@Component({
  selector: 'report-container',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    BtnIconDirective,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTitleComponent,
    InfoIconDirective,
    LoadingBarComponent,
    RouterLinkDirective,
    SupportSiteUrlDirective,
    TooltipDirective,
    UserPmPipe,
  ],
  templateUrl: './report-page-layout.component.html',
  styles: `
    ul {
      margin: 0;
      padding-left: var(--space-4);
    }
  `,
})
export class ReportPageLayoutComponent {
  /** None before the first answer. */
  readonly data = input<{ report: ReportInfo }>();
  /**
   * Set by the page around it, as nothing is loaded here.
   */
  readonly isLoading = input(false);
  readonly reportType = input.required<ReportType>();

  protected readonly listLink = ReportRoute.List;
  protected readonly isDesktop = inject(MediaService).isDesktop;
  protected readonly master = inject(UserService).master;
  protected readonly reportName = computed(() => reportTypeI18n[this.reportType()]);
  /**
   * Not each type has a description: for `PropertyMarket`, say, this is `undefined`.
   */
  protected readonly reportDescription = computed(() => reportDescriptions[this.reportType()]);
  /**
   * `false` as long as `data` is missing, and the tooltip follows it.
   */
  protected readonly isShared = computed(() => !!this.data()?.report.can_be_shared);
  protected readonly reportShareTooltip = computed(() =>
    this.isShared() ? $localize`This report can be shared with owners` : $localize`This report can't be shared with owners`,
  );

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb($localize`Reports`, ReportRoute.List);
    // Keeps a place for the name, which can't be read yet: a required input throws in the
    // constructor.
    breadcrumbService.addLinkCrumb('');
    // Runs first when the inputs are set, and again when the name changes. It writes over the last
    // crumb, so without the empty one above it would rename `Reports`.
    effect(() => breadcrumbService.updateLastLinkCrumb(this.reportName()));
  }
}
