/*
 * Draws a progress line for as long as ReportGeneratePreviewService has a percentage, and nothing
 * otherwise.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProgressLineComponent } from '@app/ui/display/small/progress-line.component';
import { ReportGeneratePreviewService } from './report-generate-preview.service';

/** How far a preview is that has no tab of its own. */
@Component({
  selector: 'report-generate-preview-loading-bar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ProgressLineComponent],
  template: `
    @if (percent(); as percent) {
      <p i18n>Your preview is being prepared</p>
      <progress-line data-test="preview-progress" [percent]="percent" />
    }
  `,
  styles: `
    :host:not(:empty) {
      display: flow-root;
      border-top: 1px solid var(--line);
    }

    p,
    progress-line {
      margin: var(--space-3) var(--space-4);
    }
  `,
})
export class ReportGeneratePreviewLoadingBarComponent {
  /**
   * Shared with the service and read-only here. Both undefined and 0 hide the line, as the
   * template tests for truthiness. The host then has no elements, and the :empty rule takes its
   * border away too.
   */
  protected readonly percent = inject(ReportGeneratePreviewService).previewPercent;
}
