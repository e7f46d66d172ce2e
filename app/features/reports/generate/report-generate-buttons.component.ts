/*
 * Shows the two buttons of a report's page and passes their clicks to ReportGenerateActionService.
 * The page gives the kind, a function that reads the current values, and flags for what is not
 * available. Those flags decide when a tooltip explains why, and the texts come from here or from
 * the action service.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { TooltipWrapperComponent } from '@app/ui/display/tooltip/tooltip-wrapper.component';
import type { ReportValues } from '../api/report-filters';
import type { ReportType } from '../api/report-type';
import { ReportGenerateActionService } from './report-generate-action.service';

/** At the foot of a report's page: a look at it, or a file. */
@Component({
  selector: 'report-generate-buttons',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, TooltipWrapperComponent],
  template: `
    <ng-template #preview>
      <button btn-default data-test="preview" i18n icon="ri-eye-line" type="button" (click)="look()">Preview</button>
    </ng-template>
    <ng-template #download>
      <button btn data-test="download" i18n icon="ri-download-2-line" type="button" (click)="save()">Download</button>
    </ng-template>
    <tooltip-wrapper [templateRef]="preview" [tooltip]="previewTooltip()" [tooltipDisabled]="!previewDisabled()" />
    <tooltip-wrapper [templateRef]="download" [tooltip]="nothing" [tooltipDisabled]="!downloadDisabled()" />
  `,
  styleUrl: './report-generate-buttons.component.css',
  host: { '[attr.aria-busy]': 'isLoading()' },
})
export class ReportGenerateButtonsComponent {
  readonly reportType = input.required<ReportType>();
  /** Read once a button is pressed: the filters may have changed by then. */
  readonly filter = input.required<() => ReportValues>();
  /**
   * Besides showing the tooltip on the download button, this changes the reason given on the
   * preview button.
   */
  readonly downloadDisabled = input(false);
  readonly previewDisabled = input(false);
  /**
   * Sets aria-busy on the host, so that assistive technology knows that the filters are being
   * renewed.
   */
  readonly isLoading = input(false);
  /**
   * Handed on to the modal, which then offers the switch for one file.
   */
  readonly showOneFile = input(false);

  private readonly reportGenerateActionService = inject(ReportGenerateActionService);
  protected readonly nothing = $localize`No information, try selecting other filter options.`;
  /**
   * With nothing to download there is nothing to preview either, so the general reason wins. Only
   * when there are rows is the kind's own reason given, such as that a tenant has to be chosen.
   */
  protected readonly previewTooltip = computed(() =>
    this.downloadDisabled() ? this.nothing : this.reportGenerateActionService.getPreviewTooltip(this.reportType()),
  );

  protected look(): Promise<void> {
    // The first call reads the input signal and the second runs the function in it, which gives
    // the values at the time of the click.
    return this.reportGenerateActionService.previewReport(this.reportType(), this.filter()());
  }

  protected save(): Promise<void> {
    return this.reportGenerateActionService.downloadReport(this.reportType(), this.filter()(), this.showOneFile());
  }
}
