/*
 * Shows the income part of a report as the HTML that came with it, run through a pipe first, and
 * offers to ask the applicant for more information. The report, the link and the dialog all derive
 * from the one screening input. After the first render a landlord who still has to acknowledge the
 * terms gets the dialog on top of the page. The link hands the application to the shared request
 * for information.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, afterNextRender, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { ApplicationActionService } from '@app/features/applications/shared/application-action.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { ScreeningRequest } from '../api/screening-request';
import { ScreeningStorageService } from '../api/screening-storage.service';
import { IncomeMarkupPipe } from './income-markup.pipe';
import { TransUnionActionService } from './trans-union-action.service';

/** How the bureau judges the income. It may only lead to further questions, which landlords confirm first. */
@Component({
  selector: 'trans-union-income-insights-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The markup inside comes without the marks by which Angular scopes styles.
  encapsulation: ViewEncapsulation.None,
  imports: [
    IncomeMarkupPipe,
    LinkDirective,
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelPieceDirective,
    PermissionTooltipDirective,
  ],
  template: `
    <panel-main>
      <panel-main-header>
        <panel-main-icon icon="ri-file-search-line" />
        <panel-main-title i18n>Income Insights</panel-main-title>
        @if (canRequest()) {
          <panel-main-actions>
            <button *permissionTooltip="right" data-test="request-information" i18n link type="button" (click)="request()">
              Request information
            </button>
          </panel-main-actions>
        }
      </panel-main-header>
      <panel-main-body class="panel-main-body-padding"><div [innerHTML]="html() | incomeMarkup"></div></panel-main-body>
    </panel-main>
  `,
  styleUrl: './trans-union-income-insights-view.component.css',
})
export class TransUnionIncomeInsightsViewComponent {
  readonly screening = input.required<ScreeningRequest>();

  private readonly applicationActionService = inject(ApplicationActionService);
  private readonly screeningStorageService = inject(ScreeningStorageService);
  private readonly transUnionActionService = inject(TransUnionActionService);
  private readonly userService = inject(UserService);

  protected readonly right = { section: PermissionSection.Applications, action: PermissionAction.Edit };
  /**
   * Undefined while the request holds no income report. The check below turns that into an empty
   * text, so the link stays away. With a report, class="cell icons-alert" brings the link up,
   * while the same word in running text does not, because the pattern has to start at a class
   * attribute and may not cross its closing quote.
   */
  protected readonly html = computed(() => this.screening().trans_union_income_insights_report?.html);
  /** The report itself says when it would help the landlord. */
  protected readonly canRequest = computed(
    () =>
      this.userService.isLandlordStack() &&
      /class="[^"]*\bicons-alert\b/.test(this.html() ?? '') &&
      this.screening().application.rules.update.allowed,
  );

  constructor() {
    // A required input can't be read yet while the constructor runs; by the first render it is
    // set. The callback runs once per component, so a later change of the input does not ask
    // again.
    afterNextRender(() => {
      const { id } = this.screening();
      // This asks isLandlord, whereas the link above asks isLandlordStack. They are separate
      // checks, so don't swap one for the other.
      if (!this.userService.isLandlord() || !this.screeningStorageService.isIncomeInsightsModalRequired(id)) return;
      // Not awaited, as nothing here depends on the answer. The service skips an id equal to the
      // one before: 139 and 139 open one dialog, 139, 140 and 139 open three.
      void this.transUnionActionService.showIncomeInsightsModal(id);
    });
  }

  protected request(): void {
    void this.applicationActionService.requestInfo(this.screening().application);
  }
}
