/*
 * Shows projected text with an optional icon before it. The colour and type words become classes
 * of the host, where the stylesheet can pick them up.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

export type BadgeColor = 'default' | 'info' | 'master' | 'warning' | 'alert' | 'primary' | 'danger';

/** A small label beside a name. */
@Component({
  selector: 'badge, [badge]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (icon(); as icon) {
      <i class="badge-icon" [class]="icon"></i>
    }
    <span class="text-truncate"><ng-content /></span>
  `,
  styleUrl: './badge.component.css',
  host: { '[class]': 'color() + " " + type()' },
})
export class BadgeComponent {
  readonly color = input<BadgeColor>('default');
  readonly type = input<'soft' | 'loud'>('soft');
  /**
   * A class of the icon font; without one no icon element is rendered.
   */
  readonly icon = input<string>();
}
