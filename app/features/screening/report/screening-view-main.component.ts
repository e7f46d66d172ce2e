/*
 * Sums up a screening request: its package title, its status with a tooltip, the applicant's
 * profile, and tiles that count what the background reports found. Everything is computed from the
 * one screening input, so a new request object refreshes all of it together. The tooltip hangs on
 * the computed status, not on the raw request.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { PanelMainShadowDirective } from '@app/ui/services/viewport/panel-main-shadow.directive';
import { screeningPackageI18n } from '../api/screening-package-labels';
import type { ScreeningRequest } from '../api/screening-request';
import { screeningStatusWithExpiredEStatus } from '../api/screening-status-labels';
import { ScreeningStatusHelper } from '../api/screening-status.helper';
import { ScreeningStatusWithExpiredPipe } from '../api/screening.pipes';
import { ScreeningCriminalReportHelper } from './background-report.helper';
import { type ReportTile, ReportTilesComponent } from './report-tiles.component';
import { ScreeningViewMainCreditScoreComponent } from './screening-view-main-credit-score.component';

/** What a report comes to: it stays in sight while its tabs change. */
@Component({
  selector: 'screening-view-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DateFormatPipe,
    EStatusComponent,
    PanelMainShadowDirective,
    ReportTilesComponent,
    ScreeningViewMainCreditScoreComponent,
    TooltipDirective,
    UserNamePipe,
    ViewholderPipe,
  ],
  templateUrl: './screening-view-main.component.html',
  styleUrl: './screening-view-main.component.css',
})
export class ScreeningViewMainComponent {
  readonly screening = input.required<ScreeningRequest>();

  protected readonly statuses = screeningStatusWithExpiredEStatus;
  protected readonly status = computed(() => ScreeningStatusWithExpiredPipe.getStatus(this.screening()));
  /**
   * The label is looked up by package_type, so a package type needs an entry in that table to have
   * a title.
   */
  protected readonly title = computed(() => screeningPackageI18n[this.screening().package_type]);
  /**
   * Goes through status(), so the tooltip and the displayed status cannot disagree.
   */
  protected readonly tooltip = computed(() => ScreeningStatusHelper.getTooltip(this.status()));
  protected readonly profile = computed(() => this.screening().application.profile);

  /**
   * The helper's functions are taken off it and called bare, so they must not rely on `this`.
   * County reports add a tile only when there is at least one: without them the list has three
   * tiles, with them four, the county one in second place. A county search that found nothing
   * still gets its tile, because the test is on the reports and not on their records. Numbers and
   * addresses are counted in the national reports alone.
   */
  protected readonly criminal = computed<ReportTile[]>(() => {
    const { count, getCriminalCountyReports, getCriminalNationalReports } = ScreeningCriminalReportHelper;
    const [national, counties] = [getCriminalNationalReports(this.screening()), getCriminalCountyReports(this.screening())];
    return [
      { label: $localize`National records`, value: count(national, 'records') },
      ...(counties.length ? [{ label: $localize`County records`, value: count(counties, 'records') }] : []),
      { label: $localize`SSN information`, value: count(national, 'ssnInfos') },
      { label: $localize`Address history`, value: count(national, 'addressInfos') },
    ];
  });
}
