/*
 * Backs a guideline page for the statistic tiles: its template gets the tile pieces, two button
 * directives and a loading flag that starts as false.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { LinkDirective } from '../../buttons/link.directive';
import { WidgetStatisticModule } from './widget-statistic.module';

@Component({
  selector: 'guideline-statistics',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, LinkDirective, WidgetStatisticModule],
  templateUrl: './statistics.guideline.html',
})
export default class StatisticsGuideline {
  protected readonly isLoading = signal(false);
}
