/*
 * Draws a link's icon, hidden from screen readers, then an empty badge unless the counter is
 * missing or 0, and then the content it is given.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

@Component({
  selector: 'sidebar-link-icon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'icon' },
  template: `
    <i [class]="icon()" aria-hidden="true"></i>
    @if (counter()) {
      <i class="badges-clear s-animated bounceIn"></i>
    }
    <ng-content />
  `,
})
export class SidebarLinkIconComponent {
  readonly icon = input.required<string>();
  /** Shows that there is something new, not how much. */
  readonly counter = input<number>();
}
