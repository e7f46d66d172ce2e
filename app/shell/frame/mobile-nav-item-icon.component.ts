/*
 * Draws an icon from the class it is given, with a dot at its upper right while `badge` is true.
 * The host is positioned, so the dot is placed from the icon's edge.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/**
 * With `content-box` the borders add to the dot's 9px, which makes it 13px wide.
 */
@Component({
  selector: 'mobile-nav-item-icon, [mobileNavItemIcon]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <i [class]="['icon', 'd-grid', icon()]" aria-hidden="true"></i>
    @if (badge()) {
      <i class="mobile-count" data-test="mobile-count"></i>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: inline-block;
    }

    .icon {
      place-items: center;
      font-size: 22px;
      line-height: 1.15;
    }

    .mobile-count {
      position: absolute;
      top: 0;
      right: -3px;
      width: 9px;
      height: 9px;
      border: 2px solid var(--surface);
      border-radius: 50%;
      background: var(--danger);
      box-sizing: content-box;
    }
  `,
  host: { class: 'nav-item-icon' },
})
export class MobileNavItemIconComponent {
  readonly icon = input.required<string>();
  readonly badge = input(false);
}
