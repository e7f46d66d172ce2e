import { Directive, booleanAttribute, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { of } from 'rxjs';
import { DISABLE_ITEM } from '../../permissions/disable-item';
import { MENU_ITEM } from './menu-item';

/** An entry of a menu, on a button or a link. It obeys a missing right around it as well. */
@Directive({
  selector: 'menu-item, [menuItem]',
  host: {
    role: 'menuitem',
    class: 'menu-item',
    '[class]': 'color()',
    '[class.disabled]': 'isDisabled()',
    '[attr.aria-disabled]': 'isDisabled()',
    '[attr.tabindex]': 'isDisabled() ? -1 : 0',
  },
  providers: [{ provide: MENU_ITEM, useExisting: MenuItemDirective }],
})
export class MenuItemDirective {
  readonly color = input<'default' | 'danger'>('default');
  readonly disabled = input(false, { transform: booleanAttribute });

  private readonly isForbidden = toSignal(inject(DISABLE_ITEM, { optional: true, host: true })?.disabled$ ?? of(false));
  protected readonly isDisabled = computed(() => this.disabled() || !!this.isForbidden());
}
