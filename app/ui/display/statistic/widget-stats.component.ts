/*
 * Arranges the parts of figure tiles by content projection. Several components pick their parts by
 * selector and set them in a fixed order, whatever order the screen wrote them in; what no
 * selector matches goes to the plain slot. Those that load the common stylesheet do so without
 * encapsulation, so its rules also reach projected content. A tile finds out by injection whether
 * it stands in a list.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, booleanAttribute, inject, input } from '@angular/core';

/** Tiles with figures, side by side; on a phone one sheet. */
@Component({
  selector: 'widget-stats-list, [widgetStatsList]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  template: `<ng-content />`,
  styleUrl: './widget-stats.css',
  host: { class: 'widget-stats-list', '[class.is-view-page]': 'isViewPage()' },
})
export class WidgetStatsListComponent {
  /**
   * Adds the class "is-view-page" to the host; the bare attribute is enough.
   */
  readonly isViewPage = input(false, { transform: booleanAttribute });
}

/**
 * The order is title, groups, group list, anything else, action, link. Selectors see only direct
 * children of the tile, so a title wrapped in another element lands in the plain slot.
 */
@Component({
  selector: 'widget-stats, [widgetStats]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  template: `
    <ng-content select="widget-stats-title, [widgetStatsTitle]" />
    <ng-content select="widget-stats-group, [widgetStatsGroup]" />
    <ng-content select="widget-stats-group-list, [widgetStatsGroupList]" />
    <ng-content />
    <ng-content select="widget-stats-action, [widgetStatsAction]" />
    <ng-content select="widget-stats-link, [widgetStatsLink]" />
  `,
  styleUrl: './widget-stats.css',
  host: { class: 'widget-stats lg', '[class]': 'shadow' },
})
export class WidgetStatsComponent {
  /**
   * Looked up once, when the tile is created: 'shadow-md' inside a list, 'shadow' when the
   * optional lookup gives null. The search starts above the tile, so a list on the very same
   * element doesn't count.
   */
  protected readonly shadow = inject(WidgetStatsListComponent, { optional: true, skipSelf: true }) ? 'shadow-md' : 'shadow';
}

/** The compact tile. */
@Component({
  selector: 'widget-stats-mini, [widgetStatsMini]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  template: `
    <ng-content select="widget-stats-title, [widgetStatsTitle]" />
    <ng-content />
    <ng-content select="widget-stats-action, [widgetStatsAction]" />
  `,
  styleUrl: './widget-stats.css',
  host: { class: 'widget-stats-mini' },
})
export class WidgetStatsMiniComponent {}

/**
 * Groups come before all other content, even when they are written after it.
 */
@Component({
  selector: 'widget-stats-group-list, [widgetStatsGroupList]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<ng-content select="widget-stats-group, [widgetStatsGroup]" /><ng-content />`,
  host: { class: 'widget-stats-group-list' },
})
export class WidgetStatsGroupListComponent {}

/** A figure over its label. */
@Component({
  selector: 'widget-stats-group, [widgetStatsGroup]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<ng-content /><ng-content select="widget-stats-subtitle, [widgetStatsSubtitle]" />`,
  host: { class: 'widget-stats-group' },
})
export class WidgetStatsGroupComponent {}

/**
 * Passes its content through as it is and adds only the class that the common styles need.
 */
@Component({
  selector: 'widget-stats-body, [widgetStatsBody]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  template: `<ng-content />`,
  styleUrl: './widget-stats.css',
  host: { class: 'widget-stats-body' },
})
export class WidgetStatsBodyComponent {}

/** An icon beside a figure and its label. */
@Component({
  selector: 'widget-stats-section, [widgetStatsSection]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  template: `
    <ng-content select="widget-stats-icon, [widgetStatsIcon]" />
    <ng-content />
    <ng-content select="widget-stats-subtitle, [widgetStatsSubtitle]" />
  `,
  styleUrl: './widget-stats.css',
  host: { class: 'widget-stats-section', role: 'group' },
})
export class WidgetStatsSectionComponent {}
