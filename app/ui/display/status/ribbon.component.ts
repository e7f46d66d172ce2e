/*
 * Shows a short text on a coloured ground. The colour reaches the styles as a custom property and
 * is mixed with 20% black there, and an empty text hides the whole ribbon.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A word on a listing, on the side of its picture. */
@Component({
  selector: 'ribbon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '{{ text() }}',
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      max-width: 100%;
      min-height: 24px;
      padding: 2px 14px 2px 10px;
      border-radius: 4px 25px 25px 4px;
      /* White words can be read on every colour that can be chosen. */
      background: color-mix(in srgb, var(--background-color), #000 20%);
      box-shadow: var(--shadow-2);
      color: #fff;
      font-size: var(--text-xs);
      font-weight: 700;
    }

    :host(.md) {
      min-height: 34px;
      padding: 4px 20px 4px 14px;
      font-size: var(--text-lg);
    }

    :host(.is-empty) {
      display: none;
    }
  `,
  host: { class: 'ribbon-host', '[class]': 'size()', '[class.is-empty]': '!text()', '[style.--background-color]': 'color()' },
})
export class RibbonComponent {
  readonly text = input.required<string>();
  /**
   * Shown darker than given: #41A541 comes out as about #348434, each channel at 80%.
   */
  readonly color = input('#41A541');
  /**
   * 'sm' is the plain look; 'md' raises the least height from 24px to 34px.
   */
  readonly size = input<'sm' | 'md'>('sm');
}
