/*
 * Marks the parts of a tile with the classes that the styles go by, and some also with a colour or
 * an icon class. Actions and links share a base that reads the host's text once its content is
 * there and offers it as the hover title, unless a title was given. A link also insists on having
 * a text.
 */
import { type AfterContentInit, Directive, ElementRef, computed, inject, input, signal } from '@angular/core';

@Directive({ selector: 'widget-stats-title, [widgetStatsTitle]', host: { class: 'widget-stats-title' } })
export class WidgetStatsTitleDirective {}

/** The figure itself. */
@Directive({
  selector: 'widget-stats-description, [widgetStatsDescription]',
  host: { class: 'widget-stats-description', role: 'paragraph', '[class]': 'color()' },
})
export class WidgetStatsDescriptionDirective {
  /**
   * Ends up as a class beside the fixed one, so it is a class name and not a CSS colour.
   */
  readonly color = input('default');
}

@Directive({ selector: 'widget-stats-subtitle, [widgetStatsSubtitle]', host: { class: 'widget-stats-subtitle' } })
export class WidgetStatsSubtitleDirective {}

@Directive({ selector: 'widget-stats-count, [widgetStatsCount]', host: { class: 'widget-stats-count' } })
export class WidgetStatsCountDirective {}

@Directive({
  selector: 'widget-stats-icon, [widgetStatsIcon]',
  host: { class: 'widget-stats-icon', 'aria-hidden': 'true', '[class]': 'icon() + " " + color()' },
})
export class WidgetStatsIconDirective {
  readonly icon = input('ri-bank-line');
  readonly color = input('default');
}

/** What may be cut off where space is short, and so tells its whole text on hover. */
@Directive({ host: { '[attr.title]': 'hint()' } })
abstract class HintedDirective implements AfterContentInit {
  readonly title = input('');

  /**
   * A signal, so that the hint is worked out again once the text has been read.
   */
  protected readonly text = signal('');
  /**
   * A given title wins over the text: '' with the text "View" gives "View". When both are empty,
   * null removes the attribute.
   */
  protected readonly hint = computed(() => this.title() || this.text() || null);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  ngAfterContentInit(): void {
    // Read once, after the first pass over the content; a text that changes later doesn't reach
    // the hint.
    this.text.set(this.host.textContent.trim());
  }
}

@Directive({ selector: 'widget-stats-action, [widgetStatsAction]', host: { class: 'widget-stats-action' } })
export class WidgetStatsActionDirective extends HintedDirective {}

@Directive({ selector: 'widget-stats-link, [widgetStatsLink]', host: { class: 'widget-stats-link', '[class]': 'color()' } })
export class WidgetStatsLinkDirective extends HintedDirective {
  readonly color = input('default');

  override ngAfterContentInit(): void {
    // Must come first, as it fills the text that is checked next; without it every link would
    // throw.
    super.ngAfterContentInit();
    // The text is trimmed, so a link with only spaces or an icon throws too, even when it has a
    // title.
    if (!this.text()) throw new Error('[widgetStatsLink]: should have text content.');
  }
}

/** A tile of a list that is a link as a whole. */
@Directive({ selector: '[widgetStatsItem]', host: { class: 'widget-stats-item' } })
export class WidgetStatsItemDirective {}

/** A compact tile that informs rather than counts. */
@Directive({ selector: '[widgetStatsInfo]', host: { class: 'widget-stats-info' } })
export class WidgetStatsInfoDirective {}
