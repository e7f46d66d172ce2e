/*
 * Frames a projected chart with a title above and a legend below. The legend is plain HTML outside
 * the chart's SVG, so a picture made of the SVG alone doesn't include it.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { TrackerChart } from '../api/tracker';

/** A chart with its title, and with the names of its colours. */
@Component({
  selector: 'tracker-chart',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h3>{{ chart().title }}</h3>
    <ng-content />
    <ul>
      @for (part of legend(); track part[0]) {
        <li><i [style.background]="part[1]"></i>{{ part[0] }}</li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
      padding: var(--space-5);
    }

    h3 {
      margin-bottom: var(--space-4);
    }

    ul {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-4);
      margin: var(--space-4) 0 0;
      padding: 0;
      color: var(--muted);
      font-size: var(--text-sm);
      list-style: none;
    }

    i {
      display: inline-block;
      width: 10px;
      height: 10px;
      margin-inline-end: 6px;
      border-radius: 3px;
    }
  `,
  host: { class: 'm-panel-main-shadow' },
})
export class TrackerChartComponent {
  readonly chart = input.required<TrackerChart>();
  /**
   * Pairs of a name and a CSS colour, in the order the legend object lists them: an entry Interest
   * with the value red becomes a red square followed by Interest. Names are unique as object keys,
   * which lets the template track by them.
   */
  protected readonly legend = computed(() => Object.entries(this.chart().legend));
}
