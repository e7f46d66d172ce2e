/*
 * Draws a thin bar filled to the given percentage and reports the same number to assistive
 * technology. The type becomes a class of the host, which picks the fill colour through a CSS
 * variable.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** How much of something is done, in percent. */
@Component({
  selector: 'progress-line',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    class: 'progress-line',
    role: 'progressbar',
    '[attr.aria-label]': 'label()',
    '[attr.aria-valuenow]': 'percent()',
    '[class]': 'type()',
  },
  template: `<span [style.width.%]="percent()"></span>`,
  styles: `
    :host {
      --fill: var(--brand);

      display: block;
      height: 4px;
      overflow: hidden;
      border-radius: 4px;
      background: var(--line);
    }

    :host(.info) {
      --fill: var(--info);
    }

    :host(.warning) {
      --fill: var(--warning);
    }

    :host(.danger) {
      --fill: var(--danger);
    }

    :host(.master) {
      --fill: var(--master);
    }

    span {
      display: block;
      max-width: 100%;
      height: 100%;
      border-radius: inherit;
      background: var(--fill);
      transition: width 0.3s;
    }
  `,
})
export class ProgressLineComponent {
  /**
   * Meant for 0 to 100, the default range of a progressbar; 40 fills two fifths. Above 100,
   * max-width holds the fill at full width.
   */
  readonly percent = input.required<number>();
  /**
   * primary has no rule of its own below and keeps the brand colour set on the host.
   */
  readonly type = input<'primary' | 'info' | 'warning' | 'danger' | 'master'>('primary');
  readonly label = input($localize`Progress`, { alias: 'aria-label' });
}
