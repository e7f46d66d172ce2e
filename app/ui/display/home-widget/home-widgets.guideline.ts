/*
 * Feeds a guideline page of home widgets with fixed sample data. Nothing is loaded or injected:
 * the rows and colours never change, and the loading flag is the one piece of state that can.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { LinkDirective } from '../../buttons/link.directive';
import type { ChartRow } from '../chart/chart-data';
import { ChartTreemapComponent } from '../chart/chart-treemap.component';
import { ColorPalette } from '../chart/color-palette';
import { InfoIconDirective } from '../status/info-icon.directive';
import { TooltipDirective } from '../tooltip/tooltip.directive';
import { HomeWidgetModule } from './home-widget.module';

@Component({
  selector: 'guideline-home-widgets',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ChartTreemapComponent, HomeWidgetModule, InfoIconDirective, LinkDirective, TooltipDirective],
  templateUrl: './home-widgets.guideline.html',
})
export default class HomeWidgetsGuideline {
  protected readonly isLoading = signal(false);
  /**
   * The keys repeat the names in the rows below, so rename them in both places.
   */
  protected readonly colors = { Occupied: ColorPalette.Green600, Vacant: ColorPalette.Yellow600 };
  /**
   * Counts, not percentages: 73 and 37 add up to 110.
   */
  protected readonly units: ChartRow[] = [
    ['Occupied', 73],
    ['Vacant', 37],
  ];
  /**
   * The function itself, not a text: called with 73 it returns "73".
   */
  protected readonly label = String;
}
