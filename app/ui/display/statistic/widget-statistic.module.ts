import { NgModule } from '@angular/core';
import {
  WidgetStatsActionDirective,
  WidgetStatsCountDirective,
  WidgetStatsDescriptionDirective,
  WidgetStatsIconDirective,
  WidgetStatsInfoDirective,
  WidgetStatsItemDirective,
  WidgetStatsLinkDirective,
  WidgetStatsSubtitleDirective,
  WidgetStatsTitleDirective,
} from './widget-stats-slots';
import {
  WidgetStatsMiniSkeletonComponent,
  WidgetStatsSectionSkeletonComponent,
  WidgetStatsSkeletonComponent,
} from './widget-stats-skeletons';
import {
  WidgetStatsBodyComponent,
  WidgetStatsComponent,
  WidgetStatsGroupComponent,
  WidgetStatsGroupListComponent,
  WidgetStatsListComponent,
  WidgetStatsMiniComponent,
  WidgetStatsSectionComponent,
} from './widget-stats.component';

/** The pieces of figure tiles, which screens put together in their templates. */
@NgModule({
  imports: [
    WidgetStatsActionDirective,
    WidgetStatsBodyComponent,
    WidgetStatsComponent,
    WidgetStatsCountDirective,
    WidgetStatsDescriptionDirective,
    WidgetStatsGroupComponent,
    WidgetStatsGroupListComponent,
    WidgetStatsIconDirective,
    WidgetStatsInfoDirective,
    WidgetStatsItemDirective,
    WidgetStatsLinkDirective,
    WidgetStatsListComponent,
    WidgetStatsMiniComponent,
    WidgetStatsMiniSkeletonComponent,
    WidgetStatsSectionComponent,
    WidgetStatsSectionSkeletonComponent,
    WidgetStatsSkeletonComponent,
    WidgetStatsSubtitleDirective,
    WidgetStatsTitleDirective,
  ],
  exports: [
    WidgetStatsActionDirective,
    WidgetStatsBodyComponent,
    WidgetStatsComponent,
    WidgetStatsCountDirective,
    WidgetStatsDescriptionDirective,
    WidgetStatsGroupComponent,
    WidgetStatsGroupListComponent,
    WidgetStatsIconDirective,
    WidgetStatsInfoDirective,
    WidgetStatsItemDirective,
    WidgetStatsLinkDirective,
    WidgetStatsListComponent,
    WidgetStatsMiniComponent,
    WidgetStatsMiniSkeletonComponent,
    WidgetStatsSectionComponent,
    WidgetStatsSectionSkeletonComponent,
    WidgetStatsSkeletonComponent,
    WidgetStatsSubtitleDirective,
    WidgetStatsTitleDirective,
  ],
})
export class WidgetStatisticModule {}
