/*
 * Shows links to the reports that concern a service pro, each as a small card. The candidates are
 * listed in code and filtered by their own condition and by what the navigation service says is
 * open to the user. When none is left, the whole section disappears, heading included.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ReportRoute } from '@app/features/reports/api/report-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { WidgetStatisticModule } from '@app/ui/display/statistic/widget-statistic.module';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import type { Professional } from '../api/professional';

/** What the account can find out about a service pro. */
@Component({
  selector: 'professional-view-reports',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, RouterLinkDirective, ViewSectionComponent, WidgetStatisticModule],
  template: `
    @if (reports().length) {
      <view-section heading="Reports" i18n-heading icon="ri-pie-chart-line">
        <div>
          @for (report of reports(); track report.test) {
            <widget-stats-mini>
              <widget-stats-title>{{ report.title }}</widget-stats-title>
              {{ report.text }}
              <a link widgetStatsAction [attr.data-test]="report.test" [queryParams]="report.params" [routerLink]="report.route">{{
                report.action
              }}</a>
            </widget-stats-mini>
          }
        </div>
      </view-section>
    }
  `,
  styles: `
    div {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 220px), 1fr));
      gap: var(--space-3);
    }
  `,
})
export class ProfessionalViewReportsComponent {
  readonly professional = input.required<Professional>();

  private readonly navigationService = inject(NavigationService);
  /**
   * The entries differ in shape: the first has no flag, the second neither params nor isShown. A
   * missing isShown counts as true, and a missing flag goes to the navigation service as
   * undefined. For an archived service pro with id 7 the statement is dropped before that service
   * is asked, while the tax form still depends on its answer. For an active one the statement link
   * carries provider_id 7. The template tracks cards by test, so that value must stay unique among
   * the entries.
   */
  protected readonly reports = computed(() =>
    [
      {
        title: $localize`Rentals`,
        text: $localize`Provider Statement Report`,
        action: $localize`View`,
        route: ReportRoute.ProviderStatement,
        params: { provider_id: this.professional().id },
        test: 'provider-statement-report',
        isShown: !this.professional().archived_at,
      },
      {
        title: $localize`Financial`,
        text: $localize`1099 Tax Form`,
        action: $localize`Get`,
        route: ReportRoute.TaxForm,
        flag: FeatureFlagKey.ReportTaxForm,
        test: 'tax-form-report',
      },
    ].filter(
      ({ flag, isShown = true, route }) => isShown && this.navigationService.isOpen({ route, flag, section: PermissionSection.Reports }),
    ),
  );
}
