/*
 * Draws a donut of occupied and vacant units, with a legend and a link to the unit list filtered
 * by this property. Donut and legend are given the same computed rows, so their numbers cannot
 * differ. Encapsulation is switched off so that the styles reach the inside of the chart widget.
 * They then apply to the whole page, which is why the selectors start with property-chart-units; a
 * rule without that prefix would affect other charts.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import type { ChartRow } from '@app/ui/display/chart/chart-data';
import { ChartDonutComponent } from '@app/ui/display/chart/chart-donut.component';
import { ChartHeaderComponent } from '@app/ui/display/chart/chart-header.component';
import { ChartLegendComponent } from '@app/ui/display/chart/chart-legend.component';
import { ChartWidgetComponent } from '@app/ui/display/chart/chart-widget.component';
import type { Property } from '../../api/property';
import { OccupancyStatusLabels } from '../../api/property-labels';
import { PropertyUnitRoute } from '../../api/property-route';
import { OccupancyStatus } from '../../api/property-terms';

/** How many of the units are let. */
@Component({
  selector: 'property-chart-units',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ChartDonutComponent,
    ChartHeaderComponent,
    ChartLegendComponent,
    ChartWidgetComponent,
    BtnDefaultDirective,
    RouterLinkDirective,
  ],
  // The widget's own parts are laid out here.
  encapsulation: ViewEncapsulation.None,
  template: `
    <chart-widget [colors]="colors">
      <chart-header class="panel-main-header">
        <i aria-hidden="true" class="panel-main-icon ri-building-line"></i>
        <h2 class="panel-main-title" i18n>Units</h2>
        <ng-content />
      </chart-header>
      <chart-donut [config]="{ height: 160 }" [data]="data()" />
      <div>
        <chart-legend [data]="data()" />
        <a btn-default data-test="view-units" i18n size="sm" [queryParams]="{ property: property().id }" [routerLink]="unitsLink"
          >View units</a
        >
      </div>
    </chart-widget>
  `,
  styles: `
    property-chart-units .chart-widget-host {
      min-height: 0;
      background: none;
      box-shadow: none;

      > .panel-main-header {
        min-height: 40px;
        padding: 0;
        border: 0;
      }

      > .chart-content {
        flex-flow: row wrap;
        align-items: center;
        padding: 0;

        > chart-donut {
          flex: 0 1 160px;
        }

        > div {
          display: grid;
          gap: var(--space-3);
          justify-items: start;
        }
      }
    }

    @media (max-width: 767.98px) {
      property-chart-units {
        padding: var(--space-2) var(--space-4) var(--space-4);
        border-top: 1px solid var(--line);
      }
    }
  `,
})
export class PropertyChartUnitsComponent {
  /**
   * The counts come ready-made in meta, so this chart loads nothing itself; the id serves only the
   * link.
   */
  readonly property = input.required<Pick<Property, 'id' | 'meta'>>();

  /**
   * The template adds the id as the query parameter property, unlike the transactions link, which
   * uses property_id.
   */
  protected readonly unitsLink = PropertyUnitRoute.List;
  /**
   * One colour for each row of data, so the two lists should keep the same length and order when a
   * status is added.
   */
  protected readonly colors = [ChartColor.Primary, ChartColor.Progress];
  /**
   * Occupied comes first and vacant second, each as a pair of label and count. With 3 occupied and
   * 1 vacant unit the rows hold 3 and 1, and the donut shows three quarters against one quarter.
   * The labels come from the shared occupancy labels, so they match the wording used elsewhere for
   * the same status.
   */
  protected readonly data = computed((): ChartRow[] => {
    const { occupied_units_count, vacant_units_count } = this.property().meta;
    return [
      [OccupancyStatusLabels[OccupancyStatus.Occupied], occupied_units_count],
      [OccupancyStatusLabels[OccupancyStatus.Vacant], vacant_units_count],
    ];
  });
}
