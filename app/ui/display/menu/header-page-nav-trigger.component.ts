/*
 * Puts a menu button inside the main heading of a page, so the title stays a heading while the
 * button takes focus and clicks. The trigger directive sits on that inner button, not on the host,
 * which its selector leaves out. The arrow turns by half as soon as the button carries
 * aria-expanded="true".
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { MenuTriggerDirective } from './menu-trigger.directive';

/** The title of a page, which opens the menu to the pages beside it. */
@Component({
  selector: 'header-page-nav-trigger',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MenuTriggerDirective],
  host: { class: 'header-page-nav-trigger' },
  template: `
    <h1>
      <button menuTrigger type="button">{{ title() }} <i aria-hidden="true" class="ri-arrow-down-s-line"></i></button>
    </h1>
  `,
  styles: `
    button {
      display: inline-flex;
      gap: var(--space-1);
      align-items: center;
      border-radius: var(--radius-sm);
      letter-spacing: inherit;
      text-align: start;
    }

    i {
      color: var(--muted);
      font-size: 24px;
      font-weight: 400;
      transition: rotate 0.15s;
    }

    [aria-expanded='true'] > i {
      rotate: 180deg;
    }
  `,
})
export class HeaderPageNavTriggerComponent {
  readonly title = input.required<string>();
}
