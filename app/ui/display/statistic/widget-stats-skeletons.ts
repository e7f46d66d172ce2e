/*
 * Draws placeholders out of the same pieces as the real tiles, with loading bars where the text
 * would be. The mini placeholder extends the plain one and shares its template file, so both take
 * the same inputs and differ in their height value. The section placeholder stands apart, with a
 * short template of its own and no inputs.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { LoadingSkeletonComponent } from '../../forms/controls/loading-skeleton.component';
import {
  WidgetStatsDescriptionDirective,
  WidgetStatsIconDirective,
  WidgetStatsSubtitleDirective,
  WidgetStatsTitleDirective,
} from './widget-stats-slots';
import {
  WidgetStatsComponent,
  WidgetStatsGroupComponent,
  WidgetStatsGroupListComponent,
  WidgetStatsSectionComponent,
} from './widget-stats.component';

/** Stands in for a tile while its figures load. */
@Component({
  selector: 'widget-stats-skeleton',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LoadingSkeletonComponent,
    WidgetStatsComponent,
    WidgetStatsDescriptionDirective,
    WidgetStatsGroupComponent,
    WidgetStatsGroupListComponent,
    WidgetStatsSubtitleDirective,
    WidgetStatsTitleDirective,
  ],
  templateUrl: './widget-stats-skeleton.html',
  host: { class: 'widget-stats-skeleton' },
})
export class WidgetStatsSkeletonComponent {
  /**
   * The bare attribute counts as true, and so does any value but "false".
   */
  readonly isOneGroup = input(false, { alias: 'widgetStatsSkeletonOneGroup', transform: booleanAttribute });
  readonly isOnlyDescription = input(false, { alias: 'widgetStatsSkeletonOnlyDescription', transform: booleanAttribute });

  /**
   * Typed as string on purpose: a readonly field would otherwise have the type '40px', and the
   * subclass couldn't set '23px'.
   */
  protected readonly height: string = '40px';
}

/**
 * Inputs come from the base class, but imports and template don't, so they are given again. A
 * piece added to the shared template must be imported in both components.
 */
@Component({
  selector: 'widget-stats-mini-skeleton',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LoadingSkeletonComponent,
    WidgetStatsComponent,
    WidgetStatsDescriptionDirective,
    WidgetStatsGroupComponent,
    WidgetStatsGroupListComponent,
    WidgetStatsSubtitleDirective,
    WidgetStatsTitleDirective,
  ],
  templateUrl: './widget-stats-skeleton.html',
  host: { class: 'widget-stats-skeleton' },
})
export class WidgetStatsMiniSkeletonComponent extends WidgetStatsSkeletonComponent {
  protected override readonly height = '23px';
}

/**
 * The slot attributes on the bars decide where the section puts them: icon first, description in
 * the middle, subtitle last.
 */
@Component({
  selector: 'widget-stats-section-skeleton',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LoadingSkeletonComponent,
    WidgetStatsDescriptionDirective,
    WidgetStatsIconDirective,
    WidgetStatsSectionComponent,
    WidgetStatsSubtitleDirective,
  ],
  template: `
    <widget-stats-section>
      <loading-skeleton height="" width="" widgetStatsIcon />
      <loading-skeleton height="22px" widgetStatsDescription width="65%" />
      <loading-skeleton height="" widgetStatsSubtitle width="45%" />
    </widget-stats-section>
  `,
  styles: `
    :host {
      display: grid;
      min-height: 48px;
    }
  `,
})
export class WidgetStatsSectionSkeletonComponent {}
