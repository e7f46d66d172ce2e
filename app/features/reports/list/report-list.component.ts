import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { type Scenario, ScenarioPageComponent } from '@app/ui/patterns/scenario/scenario-page.component';
import { reportTypeI18n } from '../api/report-labels';
import { reportPage } from '../api/report-route';
import { ReportType } from '../api/report-type';

const scenario = (type: ReportType, icon: string, description: string, flag?: FeatureFlagKey): Scenario & { flag?: FeatureFlagKey } => ({
  title: reportTypeI18n[type],
  description,
  icon,
  link: reportPage(type),
  test: type,
  flag,
});

const scenarios = [
  scenario(ReportType.Amortization, 'ri-bank-line', $localize`What each payment of a loan takes off the debt, and what it costs.`),
  scenario(ReportType.Depreciation, 'ri-line-chart-line', $localize`How much of a property's price you can write off each year.`),
  scenario(
    ReportType.TaxForm,
    'ri-government-line',
    $localize`The forms for service pros and owners whom you have paid.`,
    FeatureFlagKey.ReportTaxForm,
  ),
];

/** What landlords can find out here. */
@Component({
  selector: 'report-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ScenarioPageComponent],
  template: `<scenario-page heading="What would you like to know?" i18n-heading [scenarios]="open()" />`,
})
export class ReportListComponent {
  private readonly navigationService = inject(NavigationService);
  protected readonly open = computed(() =>
    scenarios.filter(({ link, flag }) => !flag || this.navigationService.isOpen({ route: link, flag })),
  );

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Reports`);
  }
}
