/*
 * Shows a title with its value, side by side in a row on screens narrower than 768 pixels. It
 * formats nothing itself, so the value has to come as finished text.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { WidgetStatisticModule } from '@app/ui/display/statistic/widget-statistic.module';

/** A figure of a tracker's summary. */
@Component({
  selector: 'report-calculator-summary-block',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WidgetStatisticModule],
  template: `
    <widget-stats>
      <widget-stats-title>{{ title() }}</widget-stats-title>
      <widget-stats-description>{{ value() || '&nbsp;' }}</widget-stats-description>
    </widget-stats>
  `,
  styles: `
    :host {
      display: grid;
    }

    widget-stats {
      justify-content: space-between;
    }

    widget-stats widget-stats-description.widget-stats-description {
      font-size: 22px;
    }

    @media (max-width: 767.98px) {
      widget-stats {
        flex-direction: row;
        gap: var(--space-4);
        align-items: center;
        padding-block: var(--space-3);
      }

      widget-stats widget-stats-description.widget-stats-description {
        flex: none;
        font-size: var(--text-lg);
        text-align: end;
      }
    }
  `,
})
export class ReportCalculatorSummaryBlockComponent {
  readonly title = input('');
  /**
   * An empty text gives way to a non-breaking space, which keeps the line from collapsing while
   * there is no figure. The text `0` isn't empty and is shown as it is.
   */
  readonly value = input('');
}
