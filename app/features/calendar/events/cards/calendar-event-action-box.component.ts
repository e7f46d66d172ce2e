/*
 * Draws one line with a label, a small avatar and a link that carries the name of a record. It
 * knows nothing of the event: the cards for notes and for maintenance work out the values and pass
 * them in. The avatar gets either an icon or a name, since the item is null when there is an icon,
 * and the icon is empty when there is none.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { Permission } from '@app/core/permissions/permission.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';

/** Names the record that an event is about, and leads to its page. */
@Component({
  selector: 'calendar-event-action-box',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PermissionTooltipDirective, RouterLinkDirective, ShortInfoAvatarComponent],
  template: `
    {{ label() }}
    <short-info-avatar size="xs" [icon]="icon() ?? ''" [item]="icon() ? null : { name: name() }" />
    <a *permissionTooltip="right()" link [attr.data-test]="test()" [routerLink]="link()">{{ name() }}</a>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      color: var(--muted);
    }
  `,
})
export class CalendarEventActionBoxComponent {
  readonly label = input.required<string>();
  readonly name = input.required<string>();
  readonly link = input.required<string>();
  /**
   * Goes to the tooltip directive on the link. Label and avatar do not depend on it.
   */
  readonly right = input.required<Permission>();
  /**
   * Becomes the data-test attribute of the link.
   */
  readonly test = input.required<string>();
  /** Without one, the initials of the name. */
  readonly icon = input<string>();
}
