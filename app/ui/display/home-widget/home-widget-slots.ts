import { Directive, inject, input } from '@angular/core';
// Directives have no styles of their own.
import './home-widget.css';

/** The card of a statistic. */
@Directive({ selector: 'home-widget', host: { class: 'home-widget' } })
export class HomeWidgetDirective {}

@Directive({ selector: 'home-widget-header', host: { class: 'home-widget-header' } })
export class HomeWidgetHeaderDirective {}

/** Of the card, and of what a legend names. */
@Directive({
  selector: 'home-widget-title',
  host: { class: 'home-widget-title', '[attr.role]': 'header && "heading"', '[attr.aria-level]': 'header && 2' },
})
export class HomeWidgetTitleDirective {
  protected readonly header = inject(HomeWidgetHeaderDirective, { optional: true });
}

/** A total, a link, a choice of days, and last the explanation: `<info-icon homeWidgetHeaderIcon tooltip="…" />`. */
@Directive({ selector: 'home-widget-header-right', host: { class: 'home-widget-header-right' } })
export class HomeWidgetHeaderRightDirective {}

@Directive({ selector: '[homeWidgetHeaderIcon]', host: { class: 'home-widget-header-icon' } })
export class HomeWidgetHeaderIconDirective {}

@Directive({ selector: 'home-widget-body', host: { class: 'home-widget-body' } })
export class HomeWidgetBodyDirective {}

/** A body with a chart. */
@Directive({ selector: '[homeWidgetChartContainer]', host: { class: 'home-widget-chart-container' } })
export class HomeWidgetChartContainerDirective {}

@Directive({ selector: '[homeWidgetChart]', host: { class: 'home-widget-chart' } })
export class HomeWidgetChartDirective {}

/** A body with rows. */
@Directive({ selector: '[widgetList]', host: { class: 'widget-list' } })
export class WidgetListDirective {}

@Directive({ selector: '[widgetListItem]', host: { class: 'widget-list-item' } })
export class WidgetListItemDirective {}

@Directive({
  selector: 'home-widget-count, [homeWidgetCount]',
  host: { class: 'home-widget-count', 'data-test': 'count', '[class]': 'color()' },
})
export class HomeWidgetCountDirective {
  readonly color = input<'default' | 'primary' | 'danger'>('default');
}

/** Stands in a card that has nothing to show yet. */
@Directive({ selector: 'home-placeholder', host: { class: 'home-placeholder' } })
export class HomePlaceholderDirective {}

/** Fills a card with an invitation, below an image. */
@Directive({ selector: 'home-placeholder-promo', host: { class: 'home-placeholder is-promo' } })
export class HomePlaceholderPromoDirective {}

@Directive({ selector: '[homePlaceholderImage]', host: { class: 'home-placeholder-image' } })
export class HomePlaceholderImageDirective {}

@Directive({ selector: 'home-placeholder-title', host: { class: 'home-placeholder-title' } })
export class HomePlaceholderTitleDirective {}

@Directive({ selector: 'home-placeholder-description', host: { class: 'home-placeholder-description' } })
export class HomePlaceholderDescriptionDirective {}

@Directive({ selector: 'home-placeholder-actions', host: { class: 'home-placeholder-actions' } })
export class HomePlaceholderActionsDirective {}
