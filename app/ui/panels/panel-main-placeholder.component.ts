/*
 * Switches between a turning loader and the projected content, driven by one input. The same input
 * sets aria-busy on the host, so assistive technology learns of the loading too. Projected content
 * is created by the parent even while the loader stands in its place; it is just not rendered.
 */
import { ChangeDetectionStrategy, Component, Directive, booleanAttribute, input } from '@angular/core';

/** What a panel shows while it loads, or in one line, without anything to show: "No loans added". */
@Component({
  selector: 'panel-main-placeholder',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (isLoading()) {
      <i role="img" class="loader ri-loader-4-line" i18n-aria-label aria-label="Loading..."></i>
    } @else {
      <ng-content />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      min-height: 46px;
      padding: var(--space-3) var(--space-4);
      /* Half the height of a single line. */
      border-radius: 23px;
      background: var(--surface-hover);
      color: var(--muted);
      text-align: center;
    }

    .loader {
      color: var(--brand);
      font-size: 35px;
      animation: turn 1s linear infinite;
    }

    @keyframes turn {
      to {
        rotate: 360deg;
      }
    }
  `,
  host: { class: 'panel-main-placeholder', 'data-test': 'placeholder-description', '[attr.aria-busy]': 'isLoading()' },
})
export class PanelMainPlaceholderComponent {
  /**
   * The transform lets the bare attribute count as true, while the string "false" counts as false.
   */
  readonly isLoading = input(false, { transform: booleanAttribute });
}

/**
 * Being no native heading, it gets its role and level 3 by attributes. It is part of the projected
 * content, so it is hidden while the placeholder loads.
 */
@Directive({
  selector: 'panel-main-placeholder-title, [panelMainPlaceholderTitle]',
  host: { class: 'panel-main-placeholder-title', role: 'heading', 'aria-level': '3', 'data-test': 'panel-main-placeholder-title' },
})
export class PanelMainPlaceholderTitleDirective {}
