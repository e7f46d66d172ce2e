import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';

/** A colour, what it stands for, and how much there is of it: in one row, or with the figure above its title. */
@Component({
  selector: 'home-widget-legend-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<i [style.background]="color()"></i><ng-content select="home-widget-title" /><ng-content />`,
  host: { '[class]': 'align()' },
  styles: `
    :host {
      display: grid;
      grid-template-columns: 16px minmax(0, 1fr) auto;
      gap: 0 var(--space-2);
      align-items: start;
    }

    :host(.column) {
      grid-template-columns: 16px minmax(0, 1fr);
    }

    i {
      width: 16px;
      height: 16px;
      margin-top: 3px;
      border-radius: 4px;
      box-shadow: inset 0 0 0 1px rgb(16 42 67 / 0.08);
    }
  `,
})
export class HomeWidgetLegendItemComponent {
  readonly color = input.required<string | undefined>();
  readonly align = input<`${AlignType}`>(AlignType.Horizontal);
}
