/*
 * Offers a link to the tenant statement report, already narrowed down to the tenant on screen. The
 * tenant input supplies the query parameters, and the navigation service decides whether the
 * section appears at all.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ReportRoute } from '@app/features/reports/api/report-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { WidgetStatisticModule } from '@app/ui/display/statistic/widget-statistic.module';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import type { Tenant } from '../api/tenant';

/** What the account can find out about a tenant. */
@Component({
  selector: 'tenant-view-reports',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, RouterLinkDirective, ViewSectionComponent, WidgetStatisticModule],
  template: `
    @if (isShown()) {
      <view-section heading="Reports" i18n-heading icon="ri-pie-chart-line">
        <widget-stats-mini>
          <widget-stats-title i18n>Financial</widget-stats-title>
          <ng-container i18n>Tenant Statement</ng-container>
          <a data-test="tenant-statement-report" i18n link widgetStatsAction [queryParams]="chosen()" [routerLink]="route">View</a>
        </widget-stats-mini>
      </view-section>
    }
  `,
  styles: `
    widget-stats-mini {
      max-width: 320px;
    }
  `,
})
export class TenantViewReportsComponent {
  readonly tenant = input.required<Tenant>();

  private readonly navigationService = inject(NavigationService);
  /**
   * One field for both the check and the link, so the page tested is the page opened.
   */
  protected readonly route = ReportRoute.Tenant;
  /**
   * The flag travels as a number, since Number turns true into 1 and false into 0. Tenant 42 with
   * an active lease gives tenant_id=42 and active_leases=1.
   */
  protected readonly chosen = computed(() => ({ tenant_id: this.tenant().id, active_leases: Number(this.tenant().has_active_lease) }));

  /**
   * A plain method, not a computed value, so the navigation is asked again whenever the template
   * is checked. With a false answer the whole section is left out, heading included.
   */
  protected isShown(): boolean {
    return this.navigationService.isOpen({ route: this.route, section: PermissionSection.Reports });
  }
}
