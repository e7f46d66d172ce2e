import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { WidgetStatisticModule } from '../../display/statistic/widget-statistic.module';
import { MediaService } from '../../services/viewport/media.service';

export interface ListFigure {
  key: string;
  label: string;
  /** Nothing while it loads, null when it could not be loaded. */
  value?: number | string | null;
  /** Shows the rows that are counted. */
  show?: () => void;
  /** They are shown, and no others. */
  isShown?: boolean;
}

/** What there is to know about all rows of a list, in one line above them: `<list-figures listFigures [figures]="figures()" />`. */
@Component({
  selector: 'list-figures',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet, WidgetStatisticModule],
  template: `
    <widget-stats-list aria-label="Figures" i18n-aria-label role="group" [attr.tabindex]="isMobile() ? 0 : null">
      @for (figure of figures(); track figure.key) {
        @if (figure.show; as show) {
          <button type="button" widgetStatsItem [attr.aria-pressed]="!!figure.isShown" (click)="show()">
            <ng-container [ngTemplateOutlet]="content" [ngTemplateOutletContext]="{ $implicit: figure }" />
          </button>
        } @else {
          <div widgetStatsItem><ng-container [ngTemplateOutlet]="content" [ngTemplateOutletContext]="{ $implicit: figure }" /></div>
        }
      }
    </widget-stats-list>

    <ng-template #content let-figure>
      <widget-stats-title>{{ figure.label }}</widget-stats-title>
      <widget-stats-count [attr.data-test]="figure.key">
        @if (figure.value === undefined) {
          <span class="skeleton-animation"></span>
        } @else {
          {{ figure.value ?? '—' }}
        }
      </widget-stats-count>
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--space-4);
    }

    .skeleton-animation {
      width: 56px;
      height: 20px;
      margin: 3px 0;
      border-radius: var(--radius-sm);
    }

    /* One line, which goes on beyond the edge of the screen. */
    @media (max-width: 767.98px) {
      :host {
        margin: 0 calc(-1 * var(--gutter)) var(--space-3);
      }

      widget-stats-list {
        display: flex;
        gap: var(--space-2);
        padding: 3px var(--space-4);
        overflow-x: auto;
        scrollbar-width: none;
      }
    }
  `,
})
export class ListFiguresComponent {
  readonly figures = input.required<readonly ListFigure[]>();

  /** The line scrolls there, by keyboard too. */
  protected readonly isMobile = inject(MediaService).isMobile;
}
