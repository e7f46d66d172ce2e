/*
 * Stacks an icon above a projected label and hands both inputs on to the icon component unchanged.
 * The colour changes when `active` is set on the host or on an element around it, so a link or its
 * list entry can carry the class.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { MobileNavItemIconComponent } from './mobile-nav-item-icon.component';

/** An entry of the bottom navigation on phones. */
@Component({
  selector: 'mobile-nav-item, [mobileNavItem]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MobileNavItemIconComponent],
  template: `
    <mobile-nav-item-icon [icon]="icon()" [badge]="badge()" />
    <span class="title text-xs lh-small fw-600"><ng-content /></span>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      gap: 2px;
      color: var(--muted);
    }

    :host(.active),
    :host-context(.active) {
      color: var(--brand-word);
    }
  `,
  host: { class: 'nav-item' },
})
export class MobileNavItemComponent {
  readonly icon = input.required<string>();
  readonly badge = input(false);
}
