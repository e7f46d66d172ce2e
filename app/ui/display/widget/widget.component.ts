/*
 * Frames a block of content as a card with a header row and a padded body. The frame holds the
 * styles for all three parts without encapsulation, and the header and body only put the matching
 * classes on their elements.
 */
import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation, input } from '@angular/core';

/** The frame of a small block of figures. */
@Component({
  selector: 'widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Header and body belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'm-widget' },
  template: `<ng-content />`,
  styles: `
    .m-widget {
      display: block;
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }

    .widget-header {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      justify-content: space-between;
      min-height: 48px;
      padding: var(--space-2) var(--space-4);
      border-bottom: 1px solid var(--line);

      > .heading-title {
        color: var(--ink);
        font-size: var(--text-md);
        font-weight: 620;
      }
    }

    .widget-body {
      display: block;
      padding: var(--space-4);
    }
  `,
})
export class WidgetComponent {}

/**
 * Has no styles of its own and looks right only where a widget has been rendered. Projected
 * content follows the title and is pushed to the far end of the row.
 */
@Component({
  selector: 'widget-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'widget-header' },
  template: `<h3 class="heading-title">{{ title() }}</h3>
    <ng-content />`,
})
export class WidgetHeaderComponent {
  readonly title = input.required<string>();
}

@Directive({ selector: 'widget-body', host: { class: 'widget-body' } })
export class WidgetBodyDirective {}
