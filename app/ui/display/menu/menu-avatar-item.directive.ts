import { Directive, booleanAttribute, input } from '@angular/core';
import { MENU_ITEM } from './menu-item';

/** A person or another record to choose. The menu stays open, for there may be more to choose. */
@Directive({
  selector: 'menu-avatar-item, [menuAvatarItem]',
  host: {
    role: 'menuitem',
    class: 'menu-avatar-item',
    // The choice of a group may stand on the same element, and then decides.
    '[class.active]': 'isActive() || undefined',
    '[class.disabled]': 'disabled()',
    '[attr.aria-current]': 'isActive() || null',
    '[attr.aria-disabled]': 'disabled()',
    '[attr.tabindex]': 'disabled() ? -1 : 0',
  },
  providers: [{ provide: MENU_ITEM, useExisting: MenuAvatarItemDirective }],
})
export class MenuAvatarItemDirective {
  readonly isActive = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
}

/** The name beside the avatar. */
@Directive({ selector: 'menu-avatar-text, [menuAvatarText]', host: { class: 'menu-avatar-text text-truncate' } })
export class MenuAvatarTextDirective {}
