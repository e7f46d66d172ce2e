/*
 * Lays out a screening report in tabs and keeps the chosen tab in the address instead of in a
 * field of its own. tabs() lists what the request has data for, active() settles which of them is
 * open, and open() changes only the route parameter.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { PanelMainShadowDirective } from '@app/ui/services/viewport/panel-main-shadow.directive';
import { TabDirective, TabsComponent } from '@app/ui/tabs/tabs.component';
import { UIRouter } from '@uirouter/core';
import { ScreeningPackageHelper } from '../api/screening-package.helper';
import type { ScreeningRequest } from '../api/screening-request';
import { ScreeningReportHelper, ScreeningViewTab } from '../api/screening-report.helper';
import { ScreeningViewCreditComponent } from './screening-view-credit.component';
import { ScreeningViewCriminalComponent } from './screening-view-criminal.component';
import { ScreeningViewEvictionComponent } from './screening-view-eviction.component';
import { ScreeningViewMainComponent } from './screening-view-main.component';
import { ScreeningViewProcessExplanationComponent } from './screening-view-process-explanation.component';
import { TransUnionIncomeInsightsViewComponent } from './trans-union-income-insights-view.component';

/** The report, as far as it is there. */
@Component({
  selector: 'screening-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    NgTemplateOutlet,
    PanelMainShadowDirective,
    ScreeningViewCreditComponent,
    ScreeningViewCriminalComponent,
    ScreeningViewEvictionComponent,
    ScreeningViewMainComponent,
    ScreeningViewProcessExplanationComponent,
    TabDirective,
    TabsComponent,
    TransUnionIncomeInsightsViewComponent,
  ],
  templateUrl: './screening-view.component.html',
  styleUrl: './screening-view.component.css',
})
export class ScreeningViewComponent {
  readonly screening = input.required<ScreeningRequest>();

  private readonly router = inject(UIRouter);
  /**
   * Typed unknown because an address can hold anything; active() checks it against the known tabs
   * before use.
   */
  private readonly tabOfAddress = routeParamSignal<unknown>('tab');

  protected readonly tabKeys = ScreeningViewTab;
  protected readonly isExplained = computed(() => ScreeningReportHelper.isProcessExplanationVisible(this.screening()));
  /**
   * The order here is the order of preference as well, since active() falls back to the first
   * entry. An empty list of background reports counts as none.
   */
  protected readonly tabs = computed(() => {
    const { trans_union_credit_report, trans_union_eviction_report, taz_works_reports } = this.screening();
    return [
      ...(trans_union_credit_report ? [ScreeningViewTab.Credit] : []),
      ...(taz_works_reports?.length ? [ScreeningViewTab.Background] : []),
      ...(trans_union_eviction_report ? [ScreeningViewTab.Eviction] : []),
    ];
  });
  /** What the address names may not be there, or not yet. */
  protected readonly active = computed(() => {
    const first = ScreeningPackageHelper.isBackgroundCheck(this.screening().package_type)
      ? ScreeningViewTab.Background
      : ScreeningViewTab.Credit;
    // Tries the tab in the address, then the package's own first tab, then whatever tab comes
    // first. With Credit and Eviction present, an address that names Background on a credit
    // package opens Credit. The result is undefined when there are no tabs at all.
    return [this.tabOfAddress(), first].find((tab) => this.tabs().some((known) => known === tab)) ?? this.tabs()[0];
  });

  protected open(tab: unknown): void {
    // Stays in the current state and changes only the parameter. With 'replace' the tabs leave no
    // entries in the browser history, so Back leaves the report. The catch keeps a rejected
    // transition, such as one overtaken by a newer click, from surfacing as an unhandled
    // rejection.
    this.router.stateService.go('.', { tab }, { location: 'replace' }).catch(() => undefined);
  }
}
